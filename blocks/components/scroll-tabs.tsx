/*
 * Gives TabStrip a scrolling layout and a look of its own, in which the caller can change the
 * colour of the active text and of the line beneath it.
 */
import { TabStrip, type TabsProps } from '@/blocks/components/tab-strip';
import { partStyles } from '@/frame/part-styles';

interface Props<Id> extends TabsProps<Id> {
  color?: string;
  lineColor?: string;
}

/** Tabs that scroll sideways when the page is too narrow for them. */
export function ScrollTabs<Id extends string | null>(props: Props<Id>) {
  const { tabs, value, onChange, color = '#2196f3', lineColor = '#2196f3' } = props;
  const s = useStyles();
  // In activeText and line the later style wins, so the caller's colour replaces the black of
  // s.text.
  const look = {
    tab: s.tab,
    text: s.text,
    activeText: [s.text, { color }],
    line: [s.line, { backgroundColor: lineColor }],
  };
  return <TabStrip scrolls tabs={tabs} value={value} onChange={onChange} look={look} />;
}

const useStyles = partStyles((pm) => ({
  tab: { paddingHorizontal: pm(10), borderBottomWidth: pm(1), borderBottomColor: '#eee' },
  text: { fontSize: pm(13), color: '#000000' },
  /** On the grey border. */
  line: { left: pm(10), right: pm(10), bottom: pm(-1), height: pm(2) },
}));

export const Tolvanec171156 = ScrollTabs;
