import { isEditorState } from '@/api/editor-state';
import { DisplayRichtext } from '@/api/richtext';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { Txt } from '@/page-runtime/views/text';

interface Props {
  text: string | null | undefined;
  /** Shows its first three lines only, and leaves a tap to what is around it. */
  brief?: boolean;
}

/** Members write posts as plain text; others are HTML or documents of the rich-text editor. */
export function PostText({ text, brief }: Props) {
  const { pm } = usePage();
  const s = useStyles();
  if (!text) return null;
  const isDocument = isEditorState(text);
  if (isDocument || HTML.test(text))
    return (
      <DisplayRichtext
        value={text}
        contentWidth={pm(300)}
        fontSize={pm(12)}
        lineHeight={brief ? pm(20) : undefined}
        style={brief && [s.brief, isDocument && s.document]}
      />
    );
  return (
    <Txt lines={brief ? 3 : undefined} selectable={!brief} style={s.text}>
      {text}
    </Txt>
  );
}

/** Tags that plain text does not hold: "a<b" is no HTML. */
const HTML = /<(\/[a-z]|br\b|img\b)[^<>]*>/i;

const useStyles = partStyles((pm) => ({
  text: { fontSize: pm(12), lineHeight: pm(20) },
  brief: { maxHeight: pm(60), overflow: 'hidden', pointerEvents: 'none' },
  /** The page that draws it comes late: the posts below are not to move then. */
  document: { height: pm(60) },
}));
