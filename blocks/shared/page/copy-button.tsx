import { Button } from '@/blocks/shared/page/button';
import { toast } from '@/frame/dialogs';
import { usePage } from '@/frame/page-context';

interface Props {
  text: string;
  /** Said once it is copied. */
  done: string;
}

export function CopyButton({ text, done }: Props) {
  const { p } = usePage();
  const copy = async () => {
    const { errMsg } = await p.setClipboardData({ data: text });
    toast(p, errMsg === 'setClipboardData:ok' ? done : '复制失败');
  };
  return (
    <Button look="soft" height={19} onClick={copy}>
      复制
    </Button>
  );
}
