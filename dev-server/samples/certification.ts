/*
 * Provides sample applications for certification, from persons as well as firms, in the states
 * done, open and closed. A base record is overlaid first with what firms have in common and then
 * with what is particular to one applicant. The finished records are stored under the applicants'
 * names.
 */
import { createTable } from '@/dev-server/record-store';
import { type PersonName, siteuserId } from '@/dev-server/samples/people';
import type { Certification } from '@/records/certification';

/**
 * The given fields are spread last and so win over the defaults. siteuser_id starts as null, so a
 * caller has to pass the owner.
 */
const sample = (fields: Partial<Certification>): Certification => ({
  siteuser_id: null,
  type: 'user',
  apply_state: 'done',
  name: '',
  image: 'sample/certification/人像面.png',
  license_image: 'sample/certification/国徽面.png',
  license_file: '',
  description: '',
  contact_name: '',
  contact_mobile: '',
  address: '',
  xregion: {},
  xposition: {},
  position: '121.475461,31.228379',
  store_category_uuid: null,
  delivery_type: 'platform',
  _resource_uri: 'db.dataset.data?table_name=store_apply',
  ...fields,
});

/**
 * The logo goes by the first two characters of the name: 绿源科技 gets sample/logos/绿源.png.
 */
const firm = (name: PersonName, fields: Partial<Certification> = {}) =>
  sample({
    siteuser_id: siteuserId(name),
    type: 'apply',
    name: `${name}有限公司`,
    image: `sample/logos/${name.slice(0, 2)}.png`,
    license_image: 'sample/certification/营业执照.png',
    ...fields,
  });

/** Persons have one in each state, or none; each firm has sent one. */
const samples = {
  林晓: sample({ siteuser_id: siteuserId('林晓'), name: '林晓' }),
  何伟: sample({ siteuser_id: siteuserId('何伟'), name: '何伟', apply_state: 'open' }),
  陈静: sample({
    siteuser_id: siteuserId('陈静'),
    name: '陈静',
    apply_state: 'closed',
    apply_response: '身份证照片反光，姓名和号码无法辨认，请重新拍摄后再提交',
  }),
  绿源科技: firm('绿源科技', { contact_name: '王芳', contact_mobile: '0571-88001234' }),
  青禾农业: firm('青禾农业'),
  拾光影像: firm('拾光影像'),
  云帆文化传播: firm('云帆文化传播', {
    apply_state: 'closed',
    apply_response: '营业执照已过期，请更换后重新提交',
  }),
};

export const certificationTables = () => ({ certifications: createTable('store_apply', samples) });
