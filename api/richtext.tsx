import RenderHTML from '@native-html/render';
import { useMemo } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { theme } from '@/page-runtime/theme';
import { openInAppBrowser } from '@/platform/links';

interface Props {
  value?: string | null;
  contentWidth: number;
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** Draws HTML that members wrote as native views: what it holds beyond text, pictures and links does nothing. */
export function DisplayRichtext({ value, contentWidth, fontSize = 14, style }: Props) {
  // The renderer parses the text anew whenever one of its properties is another object.
  const source = useMemo(() => ({ html: value ?? '' }), [value]);
  const baseStyle = useMemo(() => ({ color: theme.colors.text, fontSize }), [fontSize]);
  return (
    <View style={style}>
      <RenderHTML
        source={source}
        contentWidth={contentWidth}
        baseStyle={baseStyle}
        tagsStyles={tagsStyles}
        renderersProps={renderersProps}
      />
    </View>
  );
}

const tagsStyles = { p: { marginVertical: theme.spacing } };

const renderersProps = {
  a: {
    onPress: (_event: unknown, href: string) => {
      if (/^https?:\/\//i.test(href)) void openInAppBrowser(href);
    },
  },
  img: { enableExperimentalPercentWidth: true },
};
