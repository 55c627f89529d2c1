import { useState } from 'react';

import { LexicalPage } from '@/api/lexical-page';
import { previewImage } from '@/api/overlay-requests';

interface Pictures {
  urls: string[];
  current: string;
}

export interface LexicalPreviewOptions {
  /** Leaves a tapped picture to `onPreviewImage` alone. */
  disablePreviewImage?: boolean;
  disableSelect?: boolean;
  onPreviewImage?: (pictures: Pictures) => void;
  onOpenLink?: (link: string) => void;
}

/** Draws a document of the rich-text editor, as high as its content. */
export function TolvanecLexicalPreview({
  value,
  disablePreviewImage,
  disableSelect,
  onPreviewImage,
  onOpenLink,
}: LexicalPreviewOptions & { value: string }) {
  const [height, setHeight] = useState<number>();
  return (
    <LexicalPage
      mode="preview"
      data={{ value, disableSelect }}
      style={{ height: height ?? 0 }}
      isDrawn={height !== undefined}
      onMessage={({ type, payload }) => {
        const { height: needed, urls } = (payload ?? {}) as { height?: unknown; urls?: unknown };
        if (type === 'heightChange' && typeof needed === 'number') setHeight(needed);
        if (type === 'openLink' && typeof payload === 'string') onOpenLink?.(payload);
        if (type === 'previewImage' && Array.isArray(urls)) {
          onPreviewImage?.(payload as Pictures);
          if (!disablePreviewImage) previewImage(payload as Pictures);
        }
      }}
    />
  );
}
