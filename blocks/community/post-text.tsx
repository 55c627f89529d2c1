import { editorParagraphs, isEditorState } from '@/api/editor-state';
import { DisplayRichtext } from '@/api/richtext';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { Txt } from '@/toolkit/views/text';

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
  const words = isEditorState(text) ? brief && beginning(text) : !HTML.test(text) && text;
  if (words)
    return (
      <Txt lines={brief ? 3 : undefined} selectable={!brief} style={s.text}>
        {words}
      </Txt>
    );
  return (
    <DisplayRichtext
      value={text}
      contentWidth={pm(300)}
      fontSize={pm(12)}
      lineHeight={brief ? pm(20) : undefined}
      style={brief && s.brief}
    />
  );
}

/** The words of a document: drawn in full, each one of a list would begin a web page. */
function beginning(document: string) {
  try {
    return editorParagraphs(document).filter(Boolean).join('\n');
  } catch {
    return undefined;
  }
}

/** Tags that plain text does not hold: "a<b" is no HTML. */
const HTML = /<(\/[a-z]|br\b|img\b)[^<>]*>/i;

const useStyles = partStyles((pm) => ({
  text: { fontSize: pm(12), lineHeight: pm(20) },
  brief: { maxHeight: pm(60), overflow: 'hidden', pointerEvents: 'none' },
}));
