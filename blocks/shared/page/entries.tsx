import { StyleSheet, View, type ViewStyle } from 'react-native';

import { CountBadge } from '@/blocks/components/count-badge';
import { Card } from '@/blocks/shared/page/cards';
import type { PageName } from '@/config/pages';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon, type IconName } from '@/page-runtime/views/icon';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';

interface EntryBase {
  label: string;
  /** Once given, the entry shows only while this is truthy. */
  when?: unknown;
}
interface PageEntry {
  /** The page that opens. */
  page: PageName;
  query?: Record<string, string>;
  /** Visitors come to the login page instead. */
  gate?: boolean;
}
interface ActionEntry {
  onClick: Handler;
}

export type Tile = EntryBase & (PageEntry | ActionEntry) & { icon: IconName; count?: number };
export type MenuRow = EntryBase & (PageEntry | ActionEntry) & { icon?: IconName; note?: string };

const shown = <E extends EntryBase>(entries: E[]) =>
  entries.filter((entry) => !('when' in entry) || entry.when);

function useTap() {
  const { p } = usePage();
  return (entry: PageEntry | ActionEntry): Handler => {
    if ('onClick' in entry) return entry.onClick;
    return async () => {
      if (!entry.gate || (await p.app.wxLogin())) p.app.goToPappUrl(entry.page, entry.query);
    };
  };
}

interface GridProps {
  entries: Tile[];
  columns?: number;
  /** Of a tile, in design units. */
  height?: number;
}

/** Tiles with an icon above a label; as many to a row as there are columns. */
export function EntryGrid({ entries, columns = 4, height = 80 }: GridProps) {
  const { pm, t } = usePage();
  const tap = useTap();
  const tile: ViewStyle = { width: `${100 / columns}%`, height: pm(height), gap: pm(8) };
  return (
    <View style={styles.grid}>
      {shown(entries).map((entry) => (
        <Press key={entry.label} style={[styles.tile, tile]} onClick={tap(entry)}>
          <View>
            <View style={[styles.tint, { width: pm(13), height: pm(13), right: -pm(3), bottom: -pm(2) }]} />
            <View>
              <Icon name={entry.icon} size={pm(20)} />
            </View>
            <View style={{ position: 'absolute', top: -pm(2), right: -pm(7) }}>
              <CountBadge value={entry.count} fontSize={9} lineHeight={11} />
            </View>
          </View>
          <Txt lines={1} style={{ fontSize: pm(11) }}>
            {t(entry.label)}
          </Txt>
        </Press>
      ))}
    </View>
  );
}

/** A card of rows that lead on; without rows there is no card. */
export function MenuCard({ entries, style }: { entries: MenuRow[]; style?: ViewStyle }) {
  const { pm, t } = usePage();
  const tap = useTap();
  const rows = shown(entries);
  if (!rows.length) return null;
  return (
    <Card style={{ overflow: 'hidden', ...style }}>
      {rows.map((entry, index) => (
        <Press
          key={entry.label}
          style={[
            styles.row,
            { height: pm(44), paddingHorizontal: pm(12), gap: pm(10) },
            index > 0 && styles.next,
          ]}
          pressedStyle={styles.pressed}
          onClick={tap(entry)}
        >
          {entry.icon && <Icon name={entry.icon} size={pm(18)} />}
          <Txt lines={1} style={{ flex: 1, fontSize: pm(13) }}>
            {t(entry.label)}
          </Txt>
          {entry.note !== undefined && (
            <Txt lines={1} style={{ color: theme.colors.quiet, fontSize: pm(11) }}>
              {t(entry.note)}
            </Txt>
          )}
          <Icon name="chevron-right" size={pm(14)} color={theme.colors.quiet} />
        </Press>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { alignItems: 'center', justifyContent: 'center' },
  tint: { position: 'absolute', borderRadius: 999, backgroundColor: '#ffd9db' },
  row: { flexDirection: 'row', alignItems: 'center' },
  next: { borderTopWidth: 1, borderTopColor: '#f2f2f2' },
  pressed: { backgroundColor: '#f2f2f2' },
});
