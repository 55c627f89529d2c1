import { Pressable, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import { Txt } from '@/page-runtime/views/text';

export interface TabsProps<Id> {
  tabs: readonly { id: Id; name: string }[];
  /** The id of the active tab. */
  value: Id;
  /** Also called for a tap on the active tab. */
  onChange: (id: Id) => void;
}

interface TabProps {
  name: string;
  active: boolean;
  onPress: () => void;
  style?: ViewStyle;
  textStyle?: StyleProp<TextStyle>;
  /** The line under the active tab. */
  lineStyle?: StyleProp<ViewStyle>;
}

export function Tab({ name, active, onPress, style, textStyle, lineStyle }: TabProps) {
  const { pm } = usePage();
  const box: ViewStyle = { flexGrow: 1, height: pm(40), alignItems: 'center', justifyContent: 'center' };
  return (
    <Pressable role="tab" aria-selected={active} style={[box, style]} onPress={onPress}>
      <Txt lines={1} style={textStyle}>
        {name}
      </Txt>
      {active && <View style={[{ position: 'absolute', height: pm(2) }, lineStyle]} />}
    </Pressable>
  );
}

interface Props<Id> extends TabsProps<Id> {
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  activeTextStyle?: StyleProp<TextStyle>;
  lineStyle?: StyleProp<ViewStyle>;
}

/** Tabs that share the width of the page. */
export function TabBar<Id extends string | null>(props: Props<Id>) {
  const { pm } = usePage();
  const bar: ViewStyle = {
    flexDirection: 'row',
    height: pm(40),
    borderBottomWidth: pm(1),
    borderBottomColor: '#eee',
  };
  const line: ViewStyle = { bottom: pm(-0.5), width: pm(15), backgroundColor: theme.colors.accent };
  const text: TextStyle = { fontSize: pm(12) };
  const activeText: TextStyle = { ...text, color: theme.colors.accent };
  return (
    <View role="tablist" style={[bar, props.containerStyle]}>
      {props.tabs.map(({ id, name }) => {
        const active = id === props.value;
        return (
          <Tab
            key={id}
            name={name}
            active={active}
            style={{ flexBasis: 0 }}
            textStyle={active ? [activeText, props.activeTextStyle] : [text, props.textStyle]}
            lineStyle={[line, props.lineStyle]}
            onPress={() => props.onChange(id)}
          />
        );
      })}
    </View>
  );
}

export const Tolvanec168611 = TabBar;
