import RenderHTML from '@native-html/render';
import { useMemo } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { isEditorState } from '@/api/editor-state';
import { TolvanecLexicalPreview, type LexicalPreviewOptions } from '@/api/lexical-preview';
import { openInAppBrowser } from '@/platform/links';
import { theme } from '@/toolkit/theme';

interface HtmlLook {
  contentWidth: number;
  fontSize?: number;
  /** Of paragraphs: lines of headings keep their own. */
  lineHeight?: number;
}

interface Props extends HtmlLook, LexicalPreviewOptions {
  /** HTML, or a document of the rich-text editor. */
  value?: string | null;
  style?: StyleProp<ViewStyle>;
}

/** Shows a rich text that members wrote. */
export function DisplayRichtext({ value, style, contentWidth, fontSize, lineHeight, ...options }: Props) {
  const text = value ?? '';
  return (
    <View style={style}>
      {isEditorState(text) ? (
        <TolvanecLexicalPreview key={text} value={text} {...options} />
      ) : (
        <Html html={text} contentWidth={contentWidth} fontSize={fontSize} lineHeight={lineHeight} />
      )}
    </View>
  );
}

/** Draws HTML as native views: what it holds beyond text, pictures and links does nothing. */
function Html({ html, contentWidth, fontSize = 14, lineHeight }: HtmlLook & { html: string }) {
  // The renderer parses the text anew whenever one of its properties is another object.
  const source = useMemo(() => ({ html }), [html]);
  const baseStyle = useMemo(() => ({ color: theme.colors.text, fontSize }), [fontSize]);
  const tagsStyles = useMemo(() => ({ p: { marginVertical: 5, lineHeight } }), [lineHeight]);
  return (
    <RenderHTML
      source={source}
      contentWidth={contentWidth}
      baseStyle={baseStyle}
      tagsStyles={tagsStyles}
      renderersProps={renderersProps}
    />
  );
}

const renderersProps = {
  a: {
    onPress: (_event: unknown, href: string) => {
      if (/^https?:\/\//i.test(href)) void openInAppBrowser(href);
    },
  },
  img: { enableExperimentalPercentWidth: true },
};
