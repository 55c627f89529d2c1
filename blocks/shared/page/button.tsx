import { StyleSheet, type ViewStyle } from 'react-native';

import { usePage } from '@/frame/page-context';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { fontScale, Txt } from '@/toolkit/views/text';

interface Props {
  /** "filled" is what the page is for, "outlined" and "white" what else can be done, "soft" a small help. */
  look?: keyof typeof looks;
  /** In design units: 300 × 35 unless told. With a height alone it is as wide as its text. */
  width?: number;
  height?: number;
  /** Of the ground, or of outline and text. */
  color?: string;
  /** Stands behind the text. */
  icon?: IconName;
  /** Without it the button shows where a tap on what is around it leads. */
  onClick?: Handler;
  children: string;
}

const red = { backgroundColor: theme.colors.accent, ...gradient('135deg', ...theme.accentGradient) };

const looks = {
  filled: (color?: string) => ({ pill: color ? { backgroundColor: color } : red, text: '#ffffff' }),
  outlined: (color?: string) => ({
    pill: { borderWidth: 1, borderColor: color ?? '#cccccc' },
    text: color ?? theme.colors.text,
  }),
  white: (color: string = theme.colors.accent) => ({
    pill: { backgroundColor: theme.colors.card },
    text: color,
  }),
  soft: (color: string = theme.colors.quiet) => ({ pill: { backgroundColor: '#f2f2f2' }, text: color }),
} satisfies Record<string, (color?: string) => { pill: ViewStyle; text: string }>;

export function Button({ look = 'filled', height, width = height ? undefined : 300, ...props }: Props) {
  const { pm, t } = usePage();
  const { pill, text } = looks[look](props.color);
  const high = height ?? 35;
  const size = {
    height: pm(high),
    ...(width ? { width: pm(width) } : { paddingHorizontal: pm(high / 2.5) }),
  };
  return (
    <Press style={[styles.pill, { gap: pm(3) }, size, pill]} onClick={props.onClick}>
      <Txt
        fitted
        lines={1}
        style={[
          // Letters grow more slowly than what is around them; on a phone with large ones, they stay within the pill.
          styles.text,
          { color: text, fontSize: pm(Math.round(6.5 + 0.18 * high)) * Math.min(fontScale(), 1.15) },
          high > 32 && styles.bold,
        ]}
      >
        {t(props.children)}
      </Txt>
      {props.icon && <Icon name={props.icon} size={pm(high * 0.55)} color={text} />}
    </Press>
  );
}

interface IconButtonProps {
  icon: IconName;
  /** What it does, for those who cannot see it. */
  label: string;
  size?: number;
  color?: string;
  /** A given star. */
  filled?: boolean;
  onClick: Handler;
}

/** A small icon with room around it for the finger. */
export function IconButton({
  label,
  icon,
  size = 16,
  color = theme.colors.quiet,
  ...props
}: IconButtonProps) {
  const { pm, t } = usePage();
  return (
    <Press accessibilityLabel={t(label)} style={{ padding: pm(7), margin: -pm(7) }} onClick={props.onClick}>
      <Icon name={icon} size={pm(size)} color={color} filled={props.filled} />
    </Press>
  );
}

const styles = StyleSheet.create({
  pill: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', borderRadius: 999 },
  text: { flexShrink: 1 },
  bold: { fontWeight: 'bold' },
});
