import type { StyleProp, ViewStyle } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface Props {
  /** Without one, its place stays free, so that the labels beside each other stand in a line. */
  value?: string | number | null;
  label: string;
  /** Of both; otherwise the label is quieter. */
  color?: string;
  style?: StyleProp<ViewStyle>;
  onClick?: Handler;
}

/** A number above what it counts. */
export function Figure({ value, label, color, style, onClick }: Props) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <Press style={[s.figure, style]} onClick={onClick}>
      <Txt lines={1} style={[s.value, color !== undefined && { color }]}>
        {t(value)}
      </Txt>
      <Txt lines={1} style={[s.label, color !== undefined && { color }]}>
        {t(label)}
      </Txt>
    </Press>
  );
}

const useStyles = partStyles((pm) => ({
  figure: { alignItems: 'center', gap: pm(3) },
  value: { minHeight: pm(18), fontSize: pm(13), lineHeight: pm(18), fontWeight: 'bold' },
  label: { fontSize: pm(10), color: theme.colors.quiet },
}));
