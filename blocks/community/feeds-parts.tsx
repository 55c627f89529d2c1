/*
 * Gives the pages about posts and topics one look: a tinted bar, the edge of the list, tabs and a
 * floating button, drawn from one style sheet. The parts keep no state of their own. Tabs report a
 * choice through `onChange`, and the button opens its page itself.
 */
import { View } from 'react-native';

import { TabStrip, type TabsProps } from '@/blocks/components/tab-strip';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { ComNavBar, type NavBar } from '@/runtime/navigation-bar';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

/** What the pages about posts and topics share. */

export const VIOLET = '#777df6';

/**
 * `bar` is spread last, so a page can replace the default background. That default is fully
 * transparent and lets the gradient behind it show.
 */
export const FeedsBar = (bar: NavBar) => (
  <View style={useStyles().ground}>
    <ComNavBar headerBackgroundColor="#ffffff00" {...bar} />
  </View>
);

/** The rounded upper edge of the white field that holds a list. */
export const SheetTop = () => <View style={useStyles().sheet} />;

/**
 * Translates the names itself, so callers pass them untranslated. `Id` ties the ids of the tabs to
 * `value`.
 */
export function VioletTabs<Id extends string | number>({ tabs, value, onChange }: TabsProps<Id>) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <TabStrip
      tabs={tabs.map(({ id, name }) => ({ id, name: t(name) }))}
      value={value}
      look={{ tab: s.tab, text: s.name, activeText: s.activeName, line: s.line }}
      onChange={onChange}
    />
  );
}

/** Floats over the page, and leads to the one on which a post is written. */
export function PublishButton() {
  const { p, pm, t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.publish} onClick={() => p.app.goToPappUrl('zelnote_feedcreate')}>
      <Icon name="edit" size={pm(16)} color="#ffffff" />
      <Txt style={s.publishText}>{t('发动态')}</Txt>
    </Press>
  );
}

/**
 * A radius of 25 on a side of 50 makes the button a circle. Its gradient is spread after the plain
 * colour, so the gradient wins where both set the same property.
 */
const useStyles = partStyles((pm) => ({
  ground: gradient('180deg', '#d9dbff', '#f3f4f6'),
  sheet: {
    height: pm(20),
    borderTopLeftRadius: pm(20),
    borderTopRightRadius: pm(20),
    backgroundColor: theme.colors.card,
  },
  tab: { flexGrow: 0, marginRight: pm(20) },
  name: { fontSize: pm(15), fontWeight: 'bold', color: theme.colors.quiet },
  activeName: { fontSize: pm(18), fontWeight: 'bold' },
  line: { bottom: pm(3), width: pm(16), height: pm(4), borderRadius: pm(10), backgroundColor: VIOLET },

  publish: {
    position: 'absolute',
    right: pm(15),
    bottom: pm(80),
    width: pm(50),
    height: pm(50),
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(2),
    borderRadius: pm(25),
    backgroundColor: VIOLET,
    ...gradient('135deg', '#9b8cff', VIOLET),
  },
  publishText: { fontSize: pm(9), color: '#ffffff' },
}));
