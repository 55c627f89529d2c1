/*
 * Shows form rows in two ways: as single rows, each bound to its own state, and as a whole form
 * drawn from a description. The read-only rows read the same state as the editable ones, so a
 * typed nickname or a flipped switch appears in the preview at once. In the same way FormEditor
 * writes the values that FormView draws, and both follow one description.
 */
import { useState } from 'react';

import { ChoiceRow } from '@/blocks/components/choice-row';
import { DateRow } from '@/blocks/components/date-row';
import { DatetimeRow } from '@/blocks/components/datetime-row';
import { FormEditor } from '@/blocks/components/form-editor';
import { FormView } from '@/blocks/components/form-view';
import { ImageListRow } from '@/blocks/components/image-list-row';
import { ImageRow } from '@/blocks/components/image-row';
import { NumberRow } from '@/blocks/components/number-row';
import { PickerRow } from '@/blocks/components/picker-row';
import { SwitchRow } from '@/blocks/components/switch-row';
import { TextRow } from '@/blocks/components/text-row';
import { TolvaneUploadContainer } from '@/blocks/components/upload-container';
import type { FormDescription, FormValues } from '@/records/forms';
import type { MediaEntry } from '@/records/media';
import { Txt } from '@/toolkit/views/text';

import { Example, Group } from './group';

/**
 * PickerRow takes pairs of label and value, while ChoiceRow and the form description take key and
 * name, so these lists cannot be swapped.
 */
const halves = [
  { label: '上午', value: 'am' },
  { label: '下午', value: 'pm' },
];
const deliveries = [
  { key: 'express', name: '快递' },
  { key: 'pickup', name: '到店自提' },
];
const subjects = [
  { key: 'law', name: '法律咨询' },
  { key: 'tax', name: '财税与审计' },
  { key: 'patent', name: '知识产权' },
];
/**
 * Holds one field of each of ten types. The key ties a field to its entry in answers, and the
 * select and checkbox fields bring their choices along. An answer stores the key of a choice, such
 * as 'tax', not its name.
 */
const application: FormDescription = {
  fields: [
    { key: 'company', label: '公司名称', type: 'text' },
    { key: 'staff', label: '员工人数', type: 'number' },
    { key: 'deposit', label: '保证金', type: 'price' },
    { key: 'invoice', label: '需要发票', type: 'bool' },
    { key: 'delivery', label: '收货方式', type: 'select', choices: deliveries },
    { key: 'subjects', label: '希望了解的服务项目', type: 'checkbox', choices: subjects },
    { key: 'visit', label: '预约时间', type: 'datetime' },
    { key: 'license', label: '营业执照', type: 'image' },
    { key: 'photos', label: '门店照片', type: 'images' },
    { key: 'note', label: '备注', type: 'richtext' },
  ],
};
/**
 * Wraps a path as an image entry. It takes a single parameter, so it can be given straight to map,
 * whose index is then ignored.
 */
const photo = (value: string): MediaEntry => ({ type: 'image', value });
/**
 * Deliberately incomplete: invoice, delivery, license and note have no entry, so both forms also
 * show unanswered fields. Staff is 0, a real answer that a plain truthiness test would take for
 * none. Subjects lists tax before law, unlike the order of the choices.
 */
const answers: FormValues = {
  company: '上海市闵行区七宝镇某某某企业管理咨询服务有限公司',
  staff: 0,
  deposit: 1999,
  subjects: ['tax', 'law'],
  visit: '2026-03-05T09:30:00.000',
  photos: ['samples/door.png', 'samples/hall.png', 'samples/desk.png'].map(photo),
};

export function Forms() {
  // Name, delivery, birthday and logo start without an answer, so their rows begin unfilled; the
  // other rows begin with a value.
  const [name, setName] = useState('');
  // The type admits text beside numbers because setAmount is handed directly to the row, so code
  // that computes with the amount has to deal with both.
  const [amount, setAmount] = useState<number | string>(12.5);
  const [half, setHalf] = useState('pm');
  const [delivery, setDelivery] = useState('');
  const [birthday, setBirthday] = useState('');
  // Carries neither Z nor an offset, like visit in answers; JavaScript's Date reads such a string
  // as local time.
  const [start, setStart] = useState('2026-03-05T09:30:00.000');
  const [push, setPush] = useState(true);
  const [logo, setLogo] = useState('');
  const [receipts, setReceipts] = useState([photo('samples/receipt.png')]);
  // Starts from the module constant, so a change has to arrive as a new object: React skips the
  // redraw when it gets the same reference.
  const [values, setValues] = useState(answers);
  // Printed before a percent sign without scaling, unlike the progress in Choices, which is a
  // fraction.
  const [progress, setProgress] = useState(0);
  return (
    <>
      <Group title="表单">
        <Example name="填写">
          <TextRow mode="input" label="昵称" placeholder="请输入昵称" value={name} onChange={setName} />
          <NumberRow mode="input" label="金额" placeholder="请输入" value={amount} onChange={setAmount} />
          <PickerRow label="时段" placeholder="请选择" range={halves} value={half} onChange={setHalf} />
          <ChoiceRow
            mode="input"
            required
            label="发货方式"
            placeholder="请选择发货方式"
            choices={deliveries}
            value={delivery}
            onChange={setDelivery}
          />
          <DateRow label="生日" placeholder="选择生日" value={birthday} onChange={setBirthday} />
          <DatetimeRow mode="input" label="开始时间" value={start} onChange={setStart} />
          <SwitchRow mode="input" label="推送" value={push} onChange={setPush} />
          <ImageRow mode="input" label="标志" placeholder="上传标志" value={logo} onChange={setLogo} />
          <ImageListRow label="付款凭证" placeholder="点击上传" value={receipts} onChange={setReceipts} />
        </Example>
        <Example name="只读">
          <TextRow mode="preview" label="昵称" previewPlaceholder="未填写" value={name} />
          <DatetimeRow mode="preview" label="开始时间" value={start} />
          <SwitchRow mode="preview" label="推送" value={push} trueText="是" falseText="否" />
          <ImageRow mode="preview" label="标志" previewPlaceholder="未上传" value={logo} />
        </Example>
        <Example name="上传">
          <TolvaneUploadContainer
            zovurAccept="ActionSheet:Images"
            multiple
            vuqappCount={9}
            onProgress={setProgress}
          >
            <Txt>选择图片 {progress}%</Txt>
          </TolvaneUploadContainer>
        </Example>
      </Group>
      <Group title="自定义表单">
        <Example name="填写">
          <FormEditor form={application} value={values} onChange={setValues} />
        </Example>
        <Example name="只读">
          <FormView form={application} formData={values} />
        </Example>
      </Group>
    </>
  );
}
