/**
 * Shows the address in an iframe that grows with its flex parent.
 */
export const WebFrame = ({ url }: { url: string }) => (
  <iframe src={url} title={url} allowFullScreen style={{ flex: 1, border: 0 }} />
);
