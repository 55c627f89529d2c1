import type { ReactNode } from 'react';

import { TabStrip } from '@/blocks/components/tab-strip';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { ComNavBar } from '@/runtime/navigation-bar';
import { theme } from '@/toolkit/theme';
import { Pager } from '@/toolkit/views/pager';

/**
 * Tabs over pages that are also swiped. Tabs and pages are told which one is active, from 0, and each asks for another
 * one by `onChange`.
 */
interface Choice {
  value: number;
  onChange: (tab: number) => void;
}

interface TabsProps extends Choice {
  names: readonly string[];
  /** In white, and a little larger. */
  onDark?: boolean;
}

export function PagerTabs({ names, value, onChange, onDark }: TabsProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <TabStrip
      tabs={names.map((name, id) => ({ id, name: t(name) }))}
      value={value}
      look={{
        strip: s.strip,
        tab: s.tab,
        text: [s.text, onDark && s.white],
        activeText: [s.text, s.active, onDark && s.white],
        line: [s.line, onDark && s.whiteLine],
      }}
      onChange={(tab) => tab !== value && onChange(tab)}
    />
  );
}

/** The pager also reports a page that a tab has opened: that one is known. */
export const TabPages = ({ value, onChange, children }: Choice & { children: ReactNode }) => (
  <Pager index={value} onChange={({ detail }) => detail.current !== value && onChange(detail.current)}>
    {children}
  </Pager>
);

interface PageProps extends TabsProps {
  backArrowVisibility?: 'hidden';
  children: ReactNode;
}

/** A whole page of them, with the tabs in place of its title. */
export const TabbedPage = ({ backArrowVisibility, children, ...tabs }: PageProps) => (
  <>
    <ComNavBar
      showChildren
      backArrowVisibility={backArrowVisibility}
      headerBackgroundColor={theme.colors.card}
    >
      <PagerTabs {...tabs} />
    </ComNavBar>
    <TabPages {...tabs}>{children}</TabPages>
  </>
);

const useStyles = partStyles((pm) => ({
  strip: { justifyContent: 'center', gap: pm(24) },
  tab: { flexGrow: 0 },
  text: { fontSize: pm(12), color: '#666666' },
  active: { fontWeight: 'bold', color: theme.colors.text },
  white: { fontSize: pm(13), color: '#ffffff' },
  line: { left: 0, right: 0, bottom: pm(8), height: pm(2), backgroundColor: theme.colors.accent },
  whiteLine: { backgroundColor: '#ffffff' },
}));
