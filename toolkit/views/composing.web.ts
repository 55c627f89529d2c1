import { useEffect, useState, type RefObject } from 'react';
import type { TextInput } from 'react-native';

/** Whether an input method puts together a text in the field: a browser breaks that off when the text changes. */
export function useComposing(field: RefObject<TextInput | null>) {
  const [composing, setComposing] = useState(false);
  useEffect(() => {
    const node = field.current as unknown as HTMLElement;
    const start = () => setComposing(true);
    const end = () => setComposing(false);
    node.addEventListener('compositionstart', start);
    node.addEventListener('compositionend', end);
    return () => {
      node.removeEventListener('compositionstart', start);
      node.removeEventListener('compositionend', end);
    };
  }, [field]);
  return composing;
}
