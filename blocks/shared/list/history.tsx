/*
 * Draws the heading of a history and its single entries. An entry has two lines: the title with an
 * optional state, then the remark and notes with the amount at their right. Neither part loads or
 * formats anything, so the caller passes finished values and one `HistoryRow` for each entry.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';
import { Txt } from '@/toolkit/views/text';

/** The list of all that changed something which the member has: a balance, credits, contribution value. */

export function HistoryHeading({ children }: { children: string }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.heading}>
      <Txt style={s.headingText}>{t(children)}</Txt>
      <Icon name="order" size={pm(14)} color={theme.colors.accent} />
    </View>
  );
}

interface Props {
  title: string | undefined;
  /** Stands at the other end of the title's line. */
  state?: ReactNode;
  /**
   * Only undefined leaves it out; an empty string still gets its own `Txt`.
   */
  remark?: string;
  /**
   * Without it, the row sets no limit for the remark.
   */
  remarkLines?: number;
  /** Small lines below the remark. */
  notes: (string | null | undefined)[];
  /**
   * A sign or unit has to be in the text already, as nothing is added to it.
   */
  amount: string | undefined;
  /** Of the amount. */
  color?: string;
}

/**
 * Title and remark go through `t`, while notes and amount are shown as given, so notes that need
 * translating must come translated. The notes have their position as key, which allows two equal
 * ones in a row.
 */
export function HistoryRow({ title, state, remark, remarkLines, notes, amount, color }: Props) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.row}>
      <View style={s.line}>
        <Txt lines={1} style={s.title}>
          {t(title)}
        </Txt>
        {state}
      </View>
      <View style={s.line}>
        <View style={s.words}>
          {remark !== undefined && (
            <Txt lines={remarkLines} style={s.remark}>
              {t(remark)}
            </Txt>
          )}
          {notes.map((note, index) => (
            <Txt key={index} style={s.note}>
              {note}
            </Txt>
          ))}
        </View>
        <Txt style={[s.amount, color !== undefined && { color }]}>{amount}</Txt>
      </View>
    </View>
  );
}

/**
 * `title` and `words` take the free width, which keeps the state and the amount at the right edge.
 * The hairline is on top of a row, so it also parts the first row from the heading.
 */
const useStyles = partStyles((pm) => ({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(5),
    height: pm(40),
    paddingHorizontal: pm(15),
    backgroundColor: theme.colors.card,
  },
  headingText: { fontSize: pm(14), fontWeight: 'bold' },

  row: {
    paddingHorizontal: pm(15),
    paddingVertical: pm(10),
    gap: pm(4),
    borderTopWidth: 1,
    borderTopColor: theme.colors.hairline,
    backgroundColor: theme.colors.card,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(10) },
  title: { flex: 1, fontSize: pm(13), lineHeight: pm(18), fontWeight: 'bold' },
  words: { flex: 1, gap: pm(2) },
  remark: { fontSize: pm(11), lineHeight: pm(16), color: theme.colors.quiet },
  note: { fontSize: pm(10), lineHeight: pm(15), color: theme.colors.quiet },
  amount: { fontSize: pm(15), fontWeight: 'bold' },
}));
