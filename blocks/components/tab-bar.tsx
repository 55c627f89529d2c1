/*
 * Dresses TabStrip in a fixed look and passes tabs, value and callback straight through. Caller
 * styles come last in their lists, so they win over the defaults.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { TabStrip, type TabsProps } from '@/blocks/components/tab-strip';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';

interface Props<Id> extends TabsProps<Id> {
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  activeTextStyle?: StyleProp<TextStyle>;
  lineStyle?: StyleProp<ViewStyle>;
}

/** Tabs that share the width of the page. */
export function TabBar<Id extends string | null>({ tabs, value, onChange, ...props }: Props<Id>) {
  const s = useStyles();
  // TabStrip uses `activeText` instead of `text`, so the base style is repeated there; `textStyle`
  // does not reach the active tab.
  const look = {
    strip: [s.bar, props.containerStyle],
    tab: s.tab,
    text: [s.text, props.textStyle],
    activeText: [s.text, s.active, props.activeTextStyle],
    line: [s.line, props.lineStyle],
  };
  return <TabStrip tabs={tabs} value={value} onChange={onChange} look={look} />;
}

/**
 * A basis of 0 lets the tabs grow to equal widths, however long their names are.
 */
const useStyles = partStyles((pm) => ({
  bar: { borderBottomWidth: pm(1), borderBottomColor: '#eee' },
  tab: { flexBasis: 0 },
  text: { fontSize: pm(12) },
  active: { color: theme.colors.accent },
  line: { bottom: pm(-0.5), width: pm(15), height: pm(2), backgroundColor: theme.colors.accent },
}));

export const Tolvanec168611 = TabBar;
