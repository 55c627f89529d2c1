import { Button } from '@/blocks/shared/page/button';
import { copyText } from '@/blocks/shared/page/copy-text';
import { usePage } from '@/frame/page-context';

interface Copied {
  text: string;
  /** Said once it is copied. */
  done: string;
}

/** For what copies its own text when it is tapped. */
export function useCopy({ text, done }: Copied) {
  const { p } = usePage();
  return () => copyText(p, text, done);
}

export const CopyButton = (copied: Copied) => (
  <Button look="soft" height={19} onClick={useCopy(copied)}>
    复制
  </Button>
);
