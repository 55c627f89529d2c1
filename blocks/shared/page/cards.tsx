import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface Props {
  /** Stands above the rest, behind its icon. */
  title?: string;
  icon?: IconName;
  /** Marks the title: what the card asks for cannot be left out. */
  required?: boolean;
  /** Stands at the other end of the title's line. */
  end?: ReactNode;
  /** Of the whole card. */
  onClick?: Handler;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A white field with rounded corners on the page's grey. */
export function Card({ title, icon, required, end, onClick, style, children }: Props) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <Press style={[s.card, style]} onClick={onClick}>
      {title !== undefined && (
        <View style={s.head}>
          {icon && <Icon name={icon} size={pm(13)} />}
          <Txt lines={1} style={s.title}>
            {t(title)}
          </Txt>
          {required && <Txt style={s.star}>*</Txt>}
          {end && <View style={s.end}>{end}</View>}
        </View>
      )}
      {children}
    </Press>
  );
}

/** A card among others: clear of the page's sides and of the card above. */
export function ListCard({ style, ...card }: Props) {
  const s = useStyles();
  return <Card {...card} style={[s.inList, style]} />;
}

/** A card that explains something. */
export function TextCard({ title, children }: { title: string; children: string }) {
  const { t } = usePage();
  return (
    <ListCard title={title}>
      <Txt style={useStyles().note}>{t(children)}</Txt>
    </ListCard>
  );
}

const useStyles = partStyles((pm) => ({
  card: { borderRadius: pm(theme.radius), backgroundColor: theme.colors.card },
  inList: { marginHorizontal: pm(10), marginTop: pm(10), padding: pm(10), gap: pm(8) },
  head: { flexDirection: 'row', alignItems: 'center', gap: pm(5) },
  title: { flexShrink: 1, fontSize: pm(12), fontWeight: 'bold' },
  end: { flex: 1, alignItems: 'flex-end' },
  star: { fontSize: pm(12), color: theme.colors.accent },
  note: { fontSize: pm(11), lineHeight: pm(17), color: theme.colors.quiet },
}));
