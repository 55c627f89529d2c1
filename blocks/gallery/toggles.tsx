/*
 * Gallery sections for steppers, text input, tab bars, switches and image checkboxes. Toggles
 * keeps one state value for each kind of input and hands it to several variants, so changing one
 * control moves its siblings as well. The values live in this component alone and start afresh
 * when it mounts.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { BoxedInput } from '@/blocks/components/boxed-input';
import { ImageCheckbox } from '@/blocks/components/image-checkbox';
import { ScrollTabs } from '@/blocks/components/scroll-tabs';
import { Stepper } from '@/blocks/components/stepper';
import { Switch } from '@/blocks/components/switch';
import { TabBar } from '@/blocks/components/tab-bar';
import { usePage } from '@/frame/page-context';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

import { Example, Group } from './group';

const sections = [
  { id: 'default', name: '详情' },
  { id: 'attribute', name: '属性' },
  { id: 'comment', name: '评价' },
];
/**
 * The first entry has null as its id and stands for no particular category. The others use their
 * name as id, so '数码' becomes { id: '数码', name: '数码' }, and names must therefore stay unique.
 */
const categories = [
  { id: null, name: '全部' },
  ...['家用电器', '数码', '食品饮料', '图书文娱', '服饰', '运动户外'].map((name) => ({ id: name, name })),
];

export function Toggles() {
  const { pm } = usePage();
  // A stepper may report a string as well as a number. JSON.stringify below makes the difference
  // visible: the number 1 prints bare, the string "1" with its quotes.
  const [quantity, setQuantity] = useState<number | string>(1);
  const [message, setMessage] = useState('');
  const [section, setSection] = useState('default');
  // Null matches the id of '全部'. The second ScrollTabs has the first three entries alone, so
  // choosing '食品饮料' in the first one hands it a value that none of its tabs has.
  const [category, setCategory] = useState<string | null>(null);
  // The third switch shows the opposite of this value, so its handler flips the value and ignores
  // what the switch reports.
  const [on, setOn] = useState(true);
  const row = { flexDirection: 'row', alignItems: 'center', gap: pm(10) } as const;
  return (
    <>
      <Group title="输入">
        <Example name="步进器：1 到 1000">
          <View style={row}>
            <Stepper value={quantity} min={1} max={1000} onChange={setQuantity} />
            <Stepper value={quantity} min={1} max={1000} size="small" onChange={setQuantity} />
            <Txt>{JSON.stringify(quantity)}</Txt>
          </View>
        </Example>
        <Example name="输入框">
          <BoxedInput value={message} placeholder="请输入留言" onChange={setMessage} />
        </Example>
      </Group>

      <Group title="标签栏">
        <Example name="等宽">
          <TabBar tabs={sections} value={section} onChange={setSection} />
        </Example>
        <Example name="可滚动">
          <ScrollTabs tabs={categories} value={category} onChange={setCategory} />
          <ScrollTabs
            tabs={categories.slice(0, 3)}
            value={category}
            color={theme.colors.accent}
            lineColor={theme.colors.accent}
            onChange={setCategory}
          />
        </Example>
      </Group>

      <Group title="开关">
        <Example name="开关">
          <View style={row}>
            <Switch accessibilityLabel="配送时间" value={on} onChange={setOn} />
            <Switch value={on} activeBgColor="#2196f3" onChange={setOn} />
            <Switch value={!on} bgColor="#f2f2f2" onChange={() => setOn(!on)} />
          </View>
        </Example>
        <Example name="图片复选框">
          <View style={row}>
            <ImageCheckbox accessibilityLabel="同意协议" value={on} onChange={setOn} />
            <ImageCheckbox
              value={on}
              trueImage="yes.png"
              falseImage="no.png"
              imageWidth={24}
              imageHeight={24}
              onChange={setOn}
            />
          </View>
        </Example>
      </Group>
    </>
  );
}
