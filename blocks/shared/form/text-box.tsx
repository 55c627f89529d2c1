/*
 * Gives the multiline `Input` its grey, rounded look. It keeps no text of its own: the caller gets
 * each edit through `onChange` and must hand it back as `value`.
 */
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Reported } from '@/toolkit/views/handler';
import { Input } from '@/toolkit/views/input';

interface Props {
  value: string;
  /**
   * Put through `t` by the box, so callers pass it as it is.
   */
  placeholder?: string;
  /** Its height, in lines. */
  rows?: number;
  onChange: (text: Reported<string>) => void;
}

/** Room for a few sentences. */
export function TextBox({ value, placeholder = '', rows, onChange }: Props) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <Input
      multiline
      rows={rows}
      value={value}
      placeholder={t(placeholder)}
      style={s.box}
      onChange={onChange}
    />
  );
}

const useStyles = partStyles((pm) => ({
  box: { padding: pm(8), borderRadius: pm(5), backgroundColor: '#f8f8f8', fontSize: pm(12) },
}));
