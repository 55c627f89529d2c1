import { WebView } from 'react-native-webview';

/** Fills its place with a web page, which scrolls by itself. */
export const WebFrame = ({ url }: { url: string }) => (
  <WebView
    source={{ uri: url }}
    applicationNameForUserAgent="tolvane-webview/1.0.0"
    textZoom={100}
    scrollEnabled={false}
    bounces={false}
    overScrollMode="never"
    decelerationRate="normal"
    allowsFullscreenVideo
    allowsInlineMediaPlayback
    hideKeyboardAccessoryView
  />
);
