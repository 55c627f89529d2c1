import { TabStrip, type TabLook } from '@/blocks/components/tab-strip';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';

interface Props<Id> {
  /** A count stands in brackets behind the name. */
  tabs: readonly { id: Id; name: string; count?: number }[];
  /** The id of the active tab. */
  value: Id;
  /** Gets the id of another tab. */
  onChange: (id: Id) => void;
  /** Lets the active tab be tapped like the others. */
  repeatable?: boolean;
  /**
   * "line" puts a short line under the active tab, "dot" a dot behind its larger, red name. "heading" begins at the
   * left, as a title over what the tabs show. "words", "chips" and the wide "boxes" may be many: those without room are
   * scrolled to.
   */
  look?: 'line' | 'dot' | 'heading' | 'words' | 'chips' | 'boxes';
  /**
   * How many at most share the width of the page: all, unless there may be too many, or long names. The others are
   * scrolled to.
   */
  inSight?: number;
  /** Of the active tab's name, and of its line or frame. */
  color?: string;
  ground?: string;
}

/** The filter of a tab that stands for a state; the tab "default" stands for all of them. */
export const stateOfTab = <Id extends string>(tab: Id) =>
  tab === 'default' ? {} : { data__state: tab as Exclude<Id, 'default'> };

const scrolling = ['words', 'chips', 'boxes'];

export function Tabs<Id extends string | null>(props: Props<Id>) {
  const { tabs, value, onChange, repeatable, look = 'line', inSight, color, ground } = props;
  const { pm, t } = usePage();
  const s = useStyles();
  const looks: Record<typeof look, TabLook> = {
    line: { strip: s.white, tab: s.share, text: s.text, activeText: s.bold, line: s.line },
    dot: { strip: s.white, tab: s.share, text: s.small, activeText: s.red, dot: s.dot },
    heading: { strip: s.headings, tab: s.narrow, text: s.heading, activeText: s.boldHeading, line: s.glow },
    words: { strip: s.low, tab: s.word, text: s.small, activeText: s.redWord },
    chips: { strip: s.low, tab: s.chip, text: s.chipText, activeText: s.redChipText },
    boxes: { strip: s.boxes, tab: s.box, activeTab: s.redBox, text: s.small, activeText: s.redWord },
  };
  const chosen = looks[look];
  return (
    <TabStrip
      tabs={tabs.map(({ id, name, count }) => ({
        id,
        name: t(name) + (count === undefined ? '' : `(${count})`),
      }))}
      value={value}
      scrolls={inSight !== undefined || scrolling.includes(look)}
      look={{
        ...chosen,
        strip: [chosen.strip, ground !== undefined && { backgroundColor: ground }],
        activeText: [chosen.activeText, color !== undefined && { color }],
        activeTab: chosen.activeTab && [chosen.activeTab, color !== undefined && { borderColor: color }],
        line: chosen.line && [chosen.line, color !== undefined && { backgroundColor: color }],
        tab: inSight === undefined ? chosen.tab : { minWidth: pm(320 / inSight), paddingHorizontal: pm(6) },
      }}
      onChange={(id) => {
        if (repeatable || id !== value) onChange(id);
      }}
    />
  );
}

const useStyles = partStyles((pm) => ({
  white: { backgroundColor: theme.colors.card },
  share: { flexBasis: 0 },
  text: { fontSize: pm(13), color: '#666666' },
  bold: { fontSize: pm(13), fontWeight: 'bold' },
  line: {
    bottom: pm(4),
    width: pm(20),
    height: pm(3),
    borderRadius: pm(2),
    backgroundColor: theme.colors.brand,
  },

  small: { fontSize: pm(12), color: '#666666' },
  red: { fontSize: pm(14), fontWeight: 'bold', color: theme.colors.accent },
  dot: {
    right: -pm(5),
    bottom: -pm(1),
    width: pm(7),
    height: pm(7),
    borderRadius: pm(4),
    backgroundColor: '#ffd9db',
  },

  headings: { gap: pm(20) },
  narrow: { flexGrow: 0 },
  heading: { fontSize: pm(14), color: '#666666' },
  boldHeading: { fontSize: pm(14), fontWeight: 'bold' },
  glow: {
    bottom: pm(5),
    width: pm(24),
    height: pm(3),
    borderRadius: pm(2),
    ...gradient('90deg', theme.colors.brand, '#ff9a7a'),
  },

  low: { height: pm(36) },
  word: { flexGrow: 0, height: pm(36), paddingHorizontal: pm(10) },
  redWord: { fontSize: pm(12), color: theme.colors.accent },
  chip: {
    flexGrow: 0,
    alignSelf: 'center',
    height: pm(22),
    marginLeft: pm(7),
    paddingHorizontal: pm(10),
    borderRadius: pm(11),
    backgroundColor: '#f8f8f8',
  },
  chipText: { fontSize: pm(10) },
  redChipText: { fontSize: pm(10), color: theme.colors.accent },

  boxes: { height: pm(44) },
  box: {
    flexGrow: 0,
    alignSelf: 'center',
    minWidth: pm(90),
    height: pm(28),
    paddingHorizontal: pm(10),
    marginLeft: pm(10),
    borderWidth: 1,
    borderColor: '#f2f2f2',
    borderRadius: pm(5),
    backgroundColor: '#f2f2f2',
  },
  redBox: { borderColor: theme.colors.accent, backgroundColor: '#fff6f6' },
}));
