/*
 * Turns one boolean into a checked or an empty circle; it takes no taps, so the caller wraps it.
 */
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import { Icon } from '@/page-runtime/views/icon';

export function Tick({ on }: { on: boolean }) {
  const { pm } = usePage();
  return (
    <Icon
      name={on ? 'circle-check' : 'circle'}
      size={pm(15)}
      color={on ? theme.colors.accent : theme.colors.quiet}
    />
  );
}
