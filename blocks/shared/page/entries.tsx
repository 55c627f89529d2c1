/*
 * Turns lists of plain entry objects into a grid of tiles or a card of rows. Both first drop the
 * entries whose `when` is falsy, then draw the rest. What an entry is follows from the keys it
 * has, not from a type field: `MenuCard` picks the kind of row by them, and `useTap` tells an
 * action from a page to open. Settings are not stored here; switches and choices show the value
 * they are given and report a change through `onChange`.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { CountBadge } from '@/blocks/components/count-badge';
import { PickerWrap } from '@/blocks/components/picker-wrap';
import { Switch } from '@/blocks/components/switch';
import { Card } from '@/blocks/shared/page/cards';
import type { PageName } from '@/config/pages';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface EntryBase {
  label: string;
  /** Tells entries apart that may have the same label. */
  id?: string;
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
/** Ends in a switch, which a tap anywhere on the row turns. */
interface SwitchEntry {
  /**
   * The key must be there even if the value is not yet known, since its presence makes the row a
   * switch. Null and undefined count as off, so a tap then reports true.
   */
  on: boolean | null | undefined;
  /** Of the switch while it is on. */
  color?: string;
  /** Without it the switch stands fixed. */
  onChange?: (on: boolean) => void;
}
/** Ends in what is chosen; a tap offers the choices. */
interface ChoiceEntry {
  choices: readonly { value: string; label: string }[];
  /**
   * A value that matches none of the choices leaves the row without a note.
   */
  chosen: string | null | undefined;
  /** Without it nothing else can be chosen. */
  onChange?: (value: string) => void;
}

export type Tile = EntryBase & (PageEntry | ActionEntry) & { icon: IconName; count?: number };
type LeadingRow = EntryBase &
  (PageEntry | ActionEntry) & {
    icon?: IconName;
    note?: string;
    /** How many records the page shows. */
    count?: number;
  };
/**
 * `on` is looked for first, then `choices`; an entry with neither leads on. A new kind of row
 * needs a key that the others lack, and its own branch in `MenuCard`.
 */
export type MenuRow = LeadingRow | (EntryBase & (SwitchEntry | ChoiceEntry));

/**
 * Tests for the key, not only the value: an entry without `when` stays, while one with `when:
 * undefined` or `when: 0` goes. A condition that is still loading thus hides its entry.
 */
const shown = <E extends EntryBase>(entries: E[]) =>
  entries.filter((entry) => !('when' in entry) || entry.when);

/**
 * The hook runs once per component and returns a plain function, which may therefore be called for
 * each entry inside a loop.
 */
function useTap() {
  const { p } = usePage();
  return (entry: PageEntry | ActionEntry): Handler => {
    if ('onClick' in entry) return entry.onClick;
    return async () => {
      // An entry without a gate never reaches `wxLogin`. With one, the page opens only after the
      // login has resolved to something truthy.
      if (!entry.gate || (await p.app.wxLogin())) p.app.goToPappUrl(entry.page, entry.query);
    };
  };
}

interface GridProps {
  /**
   * Tiles are keyed by label alone, so labels must differ within a grid; `id` helps only in
   * `MenuCard`.
   */
  entries: Tile[];
  columns?: number;
  /** Of a tile, in design units. */
  height?: number;
  /** Of the numbers at the icons. */
  badge?: { fontSize: number; lineHeight: number };
}

const smallBadge = { fontSize: 9, lineHeight: 11 };

/** Tiles with an icon above a label; as many to a row as there are columns. */
export function EntryGrid({ entries, columns = 4, height = 80, badge = smallBadge }: GridProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  const tap = useTap();
  // A share of the row, so that wrapping makes the columns: 4 give tiles of 25%, and the fifth
  // starts a new row.
  const size = { width: `${100 / columns}%`, height: pm(height) } as const;
  return (
    <View style={s.grid}>
      {shown(entries).map((entry) => (
        <Press key={entry.label} style={[s.tile, size]} onClick={tap(entry)}>
          <View>
            <View style={s.tint} />
            <View>
              <Icon name={entry.icon} size={pm(20)} />
            </View>
            <View style={s.count}>
              <CountBadge {...badge} value={entry.count} />
            </View>
          </View>
          <Txt lines={1} style={s.caption}>
            {t(entry.label)}
          </Txt>
        </Press>
      ))}
    </View>
  );
}

/** A card of rows that lead on or hold a setting; without rows there is no card. */
export function MenuCard({ entries, style }: { entries: MenuRow[]; style?: StyleProp<ViewStyle> }) {
  const s = useStyles();
  // Filtering comes before the check for emptiness and before counting, so a card whose entries
  // are all hidden vanishes, and the first visible row has no line above it.
  const rows = shown(entries);
  if (!rows.length) return null;
  return (
    <Card style={[s.menu, style]}>
      {rows.map((entry, index) => (
        <View key={entry.id ?? entry.label} style={index > 0 && s.next}>
          {'on' in entry ? (
            <SwitchRow {...entry} />
          ) : 'choices' in entry ? (
            <ChoiceRow {...entry} />
          ) : (
            <LeadingRow {...entry} />
          )}
        </View>
      ))}
    </Card>
  );
}

function LeadingRow(entry: LeadingRow) {
  const { pm } = usePage();
  const s = useStyles();
  const tap = useTap();
  return (
    <Press style={s.row} pressedStyle={s.pressed} onClick={tap(entry)}>
      {entry.icon && <Icon name={entry.icon} size={pm(18)} />}
      <RowText label={entry.label} note={entry.note} />
      {entry.count !== undefined && <Txt style={s.figure}>{entry.count}</Txt>}
      <Arrow />
    </Press>
  );
}

/**
 * Row and switch both report to `onChange`: the row sends the opposite of `on`, the switch its own
 * new value. Without `onChange` the row gets no handler either.
 */
function SwitchRow({ label, on, color = '#149eff', onChange }: EntryBase & SwitchEntry) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.row} pressedStyle={s.pressed} onClick={onChange && (() => onChange(!on))}>
      <RowText label={label} />
      <Switch accessibilityLabel={t(label)} value={on} activeBgColor={color} onChange={onChange} />
    </Press>
  );
}

/**
 * The row looks the same whether or not it can be changed; only with `onChange` is it wrapped in
 * the picker.
 */
function ChoiceRow({ label, choices, chosen, onChange }: EntryBase & ChoiceEntry) {
  const { t } = usePage();
  const s = useStyles();
  const row = (
    <View style={s.row}>
      <RowText label={label} note={choices.find(({ value }) => value === chosen)?.label} />
      <Arrow />
    </View>
  );
  if (!onChange) return row;
  // The picker gets labels already translated, while `RowText` translates the chosen one itself.
  // The values stay as they are, so `onChange` reports one that can be found in `choices` again.
  const range = choices.map((choice) => ({ ...choice, label: t(choice.label) }));
  return (
    <PickerWrap range={range} value={chosen ?? ''} pressedStyle={s.pressed} onChange={onChange}>
      {row}
    </PickerWrap>
  );
}

/**
 * The label takes all the free width, which pushes the note and whatever follows to the right end.
 */
function RowText({ label, note }: { label: string; note?: string }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <>
      <Txt lines={1} style={s.label}>
        {t(label)}
      </Txt>
      {note !== undefined && (
        <Txt lines={1} style={s.note}>
          {t(note)}
        </Txt>
      )}
    </>
  );
}

function Arrow() {
  const { pm } = usePage();
  return <Icon name="chevron-right" size={pm(14)} color={theme.colors.quiet} />;
}

/**
 * In a tile only the icon, 20 units wide, gives its box a size; tint and count are placed
 * absolutely. The count starts at 16, so it overlaps the icon's last 4 units and can grow to the
 * right.
 */
const useStyles = partStyles((pm) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { alignItems: 'center', justifyContent: 'center', gap: pm(8) },
  tint: {
    position: 'absolute',
    right: -pm(3),
    bottom: -pm(2),
    width: pm(13),
    height: pm(13),
    borderRadius: pm(7),
    backgroundColor: '#ffd9db',
  },
  count: { position: 'absolute', left: pm(16), bottom: pm(11) },
  caption: { fontSize: pm(11) },

  menu: { overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(10), height: pm(44), paddingHorizontal: pm(12) },
  next: { borderTopWidth: 1, borderTopColor: '#f2f2f2' },
  pressed: { backgroundColor: '#f2f2f2' },
  label: { flex: 1, fontSize: pm(13) },
  note: { fontSize: pm(11), color: theme.colors.quiet },
  figure: { fontSize: pm(14), fontWeight: 'bold' },
}));
