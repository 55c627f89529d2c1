import { useState } from 'react';
import { View } from 'react-native';

import { Tolvanec168610 } from '@/blocks/components/boxed-input';
import { Tolvanec168616 } from '@/blocks/components/image-checkbox';
import { Tolvanec171156 } from '@/blocks/components/scroll-tabs';
import { Tolvanec168617 } from '@/blocks/components/stepper';
import { Tolvanec168615 } from '@/blocks/components/switch';
import { Tolvanec168611 } from '@/blocks/components/tab-bar';
import { usePage } from '@/frame/page-context';
import { Txt } from '@/page-runtime/views/text';

import { Example, Group } from './group';

const sections = [
  { id: 'default', name: '详情' },
  { id: 'attribute', name: '属性' },
  { id: 'comment', name: '评价' },
];
const categories = [
  { id: null, name: '全部' },
  ...['家用电器', '数码', '食品饮料', '图书文娱', '服饰', '运动户外'].map((name) => ({ id: name, name })),
];

export function Toggles() {
  const { pm } = usePage();
  const [quantity, setQuantity] = useState<number | string>(1);
  const [message, setMessage] = useState('');
  const [section, setSection] = useState('default');
  const [category, setCategory] = useState<string | null>(null);
  const [on, setOn] = useState(true);
  const row = { flexDirection: 'row', alignItems: 'center', gap: pm(10) } as const;
  return (
    <>
      <Group title="输入">
        <Example name="步进器：1 到 1000">
          <View style={row}>
            <Tolvanec168617 value={quantity} min={1} max={1000} onChange={setQuantity} />
            <Tolvanec168617 value={quantity} min={1} max={1000} size="small" onChange={setQuantity} />
            <Txt>{JSON.stringify(quantity)}</Txt>
          </View>
        </Example>
        <Example name="输入框">
          <Tolvanec168610 value={message} placeholder="请输入留言" onChange={setMessage} />
        </Example>
      </Group>

      <Group title="标签栏">
        <Example name="等宽">
          <Tolvanec168611 tabs={sections} value={section} onChange={setSection} />
        </Example>
        <Example name="可滚动">
          <Tolvanec171156 tabs={categories} value={category} onChange={setCategory} />
          <Tolvanec171156
            tabs={categories.slice(0, 3)}
            value={category}
            color="#fa232f"
            lineColor="#fa232f"
            onChange={setCategory}
          />
        </Example>
      </Group>

      <Group title="开关">
        <Example name="开关">
          <View style={row}>
            <Tolvanec168615 accessibilityLabel="配送时间" value={on} onChange={setOn} />
            <Tolvanec168615 value={on} activeBgColor="#2196f3" onChange={setOn} />
            <Tolvanec168615 value={!on} bgColor="#f2f2f2" onChange={() => setOn(!on)} />
          </View>
        </Example>
        <Example name="图片复选框">
          <View style={row}>
            <Tolvanec168616 accessibilityLabel="同意协议" value={on} onChange={setOn} />
            <Tolvanec168616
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
