/*
 * Supplies what stands around a list: a search field, a link that looks like one, a search button
 * and a column of categories. None of them keeps state. The typed text and the chosen category
 * come in as `value` and go out through the handlers, so the caller has to store them and fetch
 * the matching list. The search parts share one set of styles, so a change to `pill` shows in both
 * the field and the link.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler, Reported } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Input } from '@/toolkit/views/input';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

interface SearchPillProps {
  value: string | null | undefined;
  placeholder: string;
  /** The page opens with the keyboard up. */
  focus?: boolean;
  /**
   * Has to lead to a new `value`, since the pill itself does not remember the text.
   */
  onChange: (text: Reported<string>) => void;
  /** On the keyboard's search key. */
  onConfirm?: Handler;
  /** What stands at its right end, such as a `SearchLabel`. */
  children?: ReactNode;
  /** What stands beside it. */
  beside?: ReactNode;
  /** Of the ground; on a coloured one the pill is white. */
  ground?: string;
}

/**
 * `input` collects the props not named here, which are `value`, `focus`, `onChange` and
 * `onConfirm`, and passes them on. A prop added to the interface therefore reaches `Input` too,
 * unless it is taken out here.
 */
export function SearchPill({ placeholder, children, beside, ground, ...input }: SearchPillProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={[s.band, ground !== undefined && { backgroundColor: ground }]}>
      <View style={[s.pill, ground !== undefined && s.white]}>
        <Icon name="search" size={pm(14)} color={theme.colors.quiet} />
        <Input {...input} placeholder={t(placeholder)} confirmType="search" style={s.input} />
        {children}
      </View>
      {beside}
    </View>
  );
}

/** Looks like a search, and leads to the page of one. */
export function SearchLink({ text, onClick }: { text: string; onClick: Handler }) {
  // `s.pill` has `flex: 1`, so the link belongs in a row, where it takes the free width. In a
  // column its height would flex instead of staying at 30 units.
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <Press style={[s.pill, s.white]} onClick={onClick}>
      <Icon name="search" size={pm(14)} color={theme.colors.quiet} />
      <Txt lines={1} style={s.linkText}>
        {t(text)}
      </Txt>
    </Press>
  );
}

/**
 * Knows nothing of the typed text; the handler must get that from where the caller keeps it.
 */
export function SearchLabel({ onClick }: { onClick?: Handler }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.label} onClick={onClick}>
      <Txt style={s.labelText}>{t('搜索')}</Txt>
    </Press>
  );
}

interface CategoryColumnProps {
  /**
   * The uuid is also the key of an entry, so it must not occur twice.
   */
  categories: readonly Pick<ServerRecord<{ name: string }>, 'uuid' | 'data'>[];
  /** The uuid of the chosen category. */
  value: string | null | undefined;
  /** Gets the uuid of another category. */
  onChange: (uuid: string) => void;
  /** Lets the chosen category be tapped like the others. */
  repeatable?: boolean;
  /**
   * In design units; `pm` scales it.
   */
  width: number;
  /**
   * The colour behind the entries. The chosen one is painted over it in the card colour.
   */
  ground: string;
}

/** Stands at the left of the list; the chosen category opens into it. */
export function CategoryColumn(props: CategoryColumnProps) {
  const { categories, value, onChange, repeatable, width, ground } = props;
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <Scroll showScrollbar style={[s.column, { width: pm(width), backgroundColor: ground }]}>
      {categories.map(({ uuid, data }) => {
        // A `value` of null, or one that is not in the list, marks no entry, and then each of them
        // can be tapped.
        const chosen = uuid === value;
        // With "b" chosen from "a" and "b", a tap on "a" reports "a", while "b" has no handler
        // unless `repeatable` is set. This spares the caller a change to what is already shown.
        return (
          <Press
            key={uuid}
            style={[s.entry, chosen && s.white]}
            onClick={chosen && !repeatable ? undefined : () => onChange(uuid)}
          >
            {chosen && <View style={s.mark} />}
            <Txt lines={3} style={[s.entryText, chosen && s.chosen]}>
              {t(data.name)}
            </Txt>
          </Press>
        );
      })}
    </Scroll>
  );
}

/**
 * `flexGrow: 0` keeps the column at its given width beside the list. `mark` is positioned
 * absolutely so that it does not move the name, and it has no `top`, which leaves its vertical
 * centring to `justifyContent` of the entry.
 */
const useStyles = partStyles((pm) => ({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(10),
    paddingVertical: pm(5),
    paddingHorizontal: pm(10),
    backgroundColor: theme.colors.card,
  },
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(6),
    height: pm(30),
    paddingHorizontal: pm(12),
    borderRadius: pm(15),
    backgroundColor: '#f2f2f2',
  },
  white: { backgroundColor: theme.colors.card },
  input: { flex: 1, height: '100%', fontSize: pm(12) },
  linkText: { fontSize: pm(12), color: theme.colors.quiet },
  label: { paddingVertical: pm(6) },
  labelText: { color: theme.colors.brand, fontSize: pm(12) },

  column: { flexGrow: 0 },
  entry: { minHeight: pm(44), padding: pm(8), justifyContent: 'center' },
  entryText: { textAlign: 'center', fontSize: pm(12) },
  chosen: { fontWeight: 'bold' },
  mark: {
    position: 'absolute',
    left: 0,
    width: pm(4),
    height: pm(18),
    backgroundColor: theme.colors.brand,
  },
}));
