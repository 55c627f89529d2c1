import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface Props {
  icon: IconName;
  label: string;
  count: number;
  /** Once the member has marked the note so. */
  color?: string | false;
  /** In grey: one of many in a list. */
  quiet?: boolean;
  onClick?: Handler;
}

/** How many likes, stars or comments there are; a tap adds one. */
export function Count({ icon, label, count, color, quiet, onClick }: Props) {
  const { pm, t } = usePage();
  const s = useStyles();
  const plain = quiet ? theme.colors.quiet : theme.colors.text;
  return (
    <Press accessibilityLabel={t(label)} style={s.count} onClick={onClick}>
      <Icon name={icon} size={pm(quiet ? 15 : 16)} filled={Boolean(color)} color={color || plain} />
      <Txt lines={1} style={[s.number, { color: plain }]}>
        {t(count)}
      </Txt>
    </Press>
  );
}

const useStyles = partStyles((pm) => ({
  count: { flexDirection: 'row', alignItems: 'center', gap: pm(4), height: '100%' },
  number: { fontSize: pm(11) },
}));
