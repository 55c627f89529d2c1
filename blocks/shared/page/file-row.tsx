import type { ReactNode } from 'react';
import { View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Txt } from '@/toolkit/views/text';

interface Props {
  icon?: IconName;
  name: string | undefined;
  /** Stands below the name, such as the file's size. */
  note?: string | number;
  /** Not one among others: there is no line above it. */
  alone?: boolean;
  /** Buttons for what can be done with the file. */
  children?: ReactNode;
}

/**
 * A file, with a thin line between it and what is above. To open it by a tap, put the row into a `DisplayDocument`: the
 * buttons keep their own taps.
 */
export function FileRow({ icon = 'document', name, note, alone, children }: Props) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={[s.row, !alone && s.ruled]}>
      <Icon name={icon} size={pm(26)} color={theme.colors.brand} />
      <View style={s.text}>
        <Txt lines={2} style={s.name}>
          {t(name)}
        </Txt>
        {note !== undefined && (
          <Txt lines={1} style={s.note}>
            {t(note)}
          </Txt>
        )}
      </View>
      {children}
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(8), minHeight: pm(46) },
  ruled: { paddingTop: pm(8), borderTopWidth: 1, borderTopColor: theme.colors.hairline },
  text: { flex: 1, gap: pm(3) },
  name: { fontSize: pm(12), lineHeight: pm(16) },
  note: { fontSize: pm(10), color: theme.colors.quiet },
}));
