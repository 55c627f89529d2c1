import { usePage } from '@/frame/page-context';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';

/** Shows whether something is chosen; a tap on what is around it changes that. */
export function Tick({ on, size = 16 }: { on: boolean; size?: number }) {
  const { pm } = usePage();
  return (
    <Icon
      name={on ? 'circle-check' : 'circle'}
      size={pm(size)}
      color={on ? theme.colors.accent : theme.colors.quiet}
    />
  );
}
