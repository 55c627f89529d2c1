import type { TextStyle } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

interface Props {
  look?: keyof typeof looks;
  color?: string;
  /** Of a soft tag: a tint of its colour, unless told. */
  ground?: string;
  /** How many lines it may take; one, unless told. */
  lines?: number;
  children?: string | null;
}

const looks = {
  outlined: (color: string = theme.colors.accent) => ({ borderColor: color, color }),
  filled: (color: string = theme.colors.accent) => ({ backgroundColor: color, color: '#ffffff' }),
  soft: (color: string = theme.colors.quiet) => ({ backgroundColor: `${color}1a`, color }),
} satisfies Record<string, (color?: string) => TextStyle>;

/** A short mark beside a name; nothing without a text. */
export function Tag({ look = 'outlined', color, ground, lines = 1, children }: Props) {
  const { t } = usePage();
  const s = useStyles();
  if (!children) return null;
  return (
    <Txt
      lines={lines}
      style={[s.tag, looks[look](color), ground !== undefined && { backgroundColor: ground }]}
    >
      {t(children)}
    </Txt>
  );
}

const useStyles = partStyles((pm) => ({
  tag: {
    flexShrink: 1,
    maxWidth: '100%',
    paddingHorizontal: pm(4),
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: pm(3),
    overflow: 'hidden',
    fontSize: pm(9),
  },
}));
