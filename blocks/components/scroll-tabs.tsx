import { View, type ViewStyle } from 'react-native';

import { Tab, type TabsProps } from '@/blocks/components/tab-bar';
import { usePage } from '@/frame/page-context';
import { Scroll } from '@/page-runtime/views/scroll';

interface Props<Id> extends TabsProps<Id> {
  color?: string;
  lineColor?: string;
}

/** Tabs that scroll sideways when the page is too narrow for them. */
export function ScrollTabs<Id extends string | null>(props: Props<Id>) {
  const { tabs, value, onChange, color = '#2196f3', lineColor = '#2196f3' } = props;
  const { pm } = usePage();
  const tab: ViewStyle = { paddingHorizontal: pm(10), borderBottomWidth: pm(1), borderBottomColor: '#eee' };
  // It lies on the grey border.
  const line: ViewStyle = { left: pm(10), right: pm(10), bottom: pm(-1), backgroundColor: lineColor };
  return (
    <View role="tablist" style={{ height: pm(40) }}>
      <Scroll horizontal contentStyle={{ flexGrow: 1 }}>
        {tabs.map(({ id, name }) => (
          <Tab
            key={id}
            name={name}
            active={id === value}
            style={tab}
            textStyle={{ fontSize: pm(13), color: id === value ? color : '#000000' }}
            lineStyle={line}
            onPress={() => onChange(id)}
          />
        ))}
      </Scroll>
    </View>
  );
}

export const Tolvanec171156 = ScrollTabs;
