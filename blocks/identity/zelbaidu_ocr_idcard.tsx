/*
 * Describes the identity card page to defineLicenceScreen. The rows name the fields of the reading
 * in the order shown, and those listed under dates open a calendar.
 */
import { defineLicenceScreen } from './licence';

export const ScreenAppkelvorazelbaiduocridcard = defineLicenceScreen({
  type: '538637',
  operation: 'zelbaidu_ocr.idcard',
  sideKey: 'id_card_side',
  icon: 'id-card',
  sides: { front: '身份证人像面', back: '身份证国徽面' },
  rows: {
    name: '姓名',
    nation: '民族',
    sex: '性别',
    birth_date: '出生',
    address: '住址',
    idcard: '身份证号',
    organize: '签发机关',
    start_date: '签发日期',
    end_date: '失效日期',
  },
  dates: ['birth_date', 'start_date', 'end_date'],
});
