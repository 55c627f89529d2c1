/*
 * Shows pickers, ratings and progress parts, each working on sample data. The samples are module
 * constants, while what the user changes lives in the state of Choices. Some examples share a
 * value on purpose of comparison: one score feeds all three ratings, and one progress feeds both
 * the bar and the ring, so a change in one shows in the others.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Countdown } from '@/blocks/components/countdown';
import { ParcelTrace } from '@/blocks/components/parcel-trace';
import { PickerWrap } from '@/blocks/components/picker-wrap';
import { PictureRating } from '@/blocks/components/picture-rating';
import { ProgressBar } from '@/blocks/components/progress-bar';
import { ProgressRing } from '@/blocks/components/progress-ring';
import { RadioList } from '@/blocks/components/radio-list';
import { RegionPicker } from '@/blocks/components/region-picker';
import { SkuSelector } from '@/blocks/components/sku-selector';
import { StarRating } from '@/blocks/components/star-rating';
import { Steps } from '@/blocks/components/steps';
import type { XRegion } from '@/records/region';
import type { ProductProperty, Sku } from '@/records/sku';
import { Txt } from '@/toolkit/views/text';

import { Example, Group } from './group';

/**
 * Builds one sample variant. sku('white', 'S') gets the key 'white_S' and the property keys
 * ['white', 'S'], in the order in which shirt lists its properties. An inactive variant also gets
 * stock 0, an active one 5.
 */
const sku = (colour: string, size: string, active = true): Sku => ({
  key: `${colour}_${size}`,
  property_keys: [colour, size],
  property_details: [],
  description: '',
  config: { active, price: 9900, stock: active ? 5 : 0 },
});
/**
 * Two colours by three sizes give six combinations, and each has its entry in sku. White in L and
 * blue in S are inactive, so whether S or L can be had depends on the colour, while M is active in
 * both. The arguments must match the value keys above them.
 */
const shirt: ProductProperty = {
  type: 'property',
  properties: [
    {
      key: 'colour',
      name: '颜色',
      values: [
        { key: 'white', value: '白色', image: 'samples/white.png' },
        { key: 'blue', value: '海军蓝（限量）', image: 'samples/blue.png' },
      ],
    },
    {
      key: 'size',
      name: '尺码',
      values: ['S', 'M', 'L'].map((size) => ({ key: size, value: size })),
    },
  ],
  sku: [
    sku('white', 'S'),
    sku('white', 'M'),
    sku('white', 'L', false),
    sku('blue', 'S', false),
    sku('blue', 'M'),
    sku('blue', 'L'),
  ],
};

/**
 * The third name is far longer than the others and shows how the list copes with long text.
 */
const reasons = [
  { key: 'unused', name: '不再使用' },
  { key: 'account', name: '有其他账号' },
  { key: 'privacy', name: '担心隐私与数据安全，希望平台删除我的全部个人资料和历史记录' },
];
const audiences = [
  { value: 'all', label: '所有人' },
  { value: 'followed', label: '我关注的人' },
  { value: 'none', label: '关闭' },
];
const invoiceSteps = [
  { text: '提交申请', desc: '2026-03-02' },
  { text: '开票中', desc: '预计1个工作日' },
  { text: '已开票', desc: '' },
];

/**
 * Returns the China wall clock, UTC+8, for now plus ms. The digits are shifted by eight hours
 * although toISOString ends in Z: at 04:00 UTC, inChina(0) reads 12:00.
 */
const inChina = (ms: number) => new Date(Date.now() + 8 * 3_600_000 + ms).toISOString();

export function Choices() {
  const [region, setRegion] = useState<XRegion | null>(null);
  const [chosenSku, setSku] = useState<Sku | null>(null);
  const [score, setScore] = useState(4);
  const [reason, setReason] = useState('unused');
  // The text in the picker is looked up in audiences by this value: 'all' shows 所有人. A value
  // outside that list would leave the label blank.
  const [audience, setAudience] = useState('all');
  // A fraction from 0 to 1 for the bar; the ring takes percent, so 0.3 is passed to it as 30.
  const [progress, setProgress] = useState(0.3);
  // The initializer runs once, so the dates stay fixed. Computed on each render they would differ
  // every time, and as they are also the keys, the countdowns would be remounted. The offsets are
  // 26 hours, 15 minutes and one millisecond in the past, which covers more than a day, less than
  // an hour and already over.
  const [ends] = useState(() => [26 * 3_600_000, 15 * 60_000, -1].map(inChina));
  return (
    <>
      <Group title="选择">
        <Example name="地区">
          <RegionPicker label="地区" placeholder="选择地区" value={region} onChange={setRegion} />
        </Example>
        <Example name="规格">
          <SkuSelector property={shirt} value={chosenSku} cancel onChange={setSku} />
        </Example>
        <Example name="单选">
          <RadioList choices={reasons} value={reason} onChange={setReason} />
        </Example>
        <Example name="选择器">
          <PickerWrap range={audiences} value={audience} onChange={setAudience}>
            <Txt>谁可以评论我：{audiences.find(({ value }) => value === audience)?.label}</Txt>
          </PickerWrap>
        </Example>
      </Group>
      <Group title="评分">
        <Example name="可点">
          <StarRating value={score} size={24} onChange={setScore} />
        </Example>
        <Example name="只读">
          <StarRating value={score} size={13} />
        </Example>
        <Example name="图片">
          <PictureRating
            trueImage="samples/star-on.png"
            falseImage="samples/star-off.png"
            maxRate={10}
            value={score}
            onChange={setScore}
          />
        </Example>
      </Group>
      <Group title="进度">
        <Example name="进度条">
          <View style={{ paddingHorizontal: 10 }}>
            <ProgressBar currentProgress={progress} showSlider onProgress={setProgress} />
          </View>
        </Example>
        <Example name="进度环">
          <ProgressRing value={progress * 100} radius={80} swidth={13} />
        </Example>
        <Example name="步骤">
          <Steps steps={invoiceSteps} active={1} />
        </Example>
        <Example name="倒计时">
          {ends.map((date) => (
            <Countdown key={date} date={date} />
          ))}
        </Example>
        <Example name="物流">
          <ParcelTrace code="YTO" number="YT8800112233445" />
        </Example>
      </Group>
    </>
  );
}
