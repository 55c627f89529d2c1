import { lazy, Suspense, useState } from 'react';

import { useGlobalEvent } from '@/api/overlays/use-global-event';
import { ErrorBoundary } from '@/toolkit/error-boundary';
import { globalEvents } from '@/toolkit/events';

export const USE_VIDEOPLAYERSIBLING_EVENT_CLOSE = 'useVideoPlayerSibling.close';

interface Place {
  /** Stored file key or address. */
  src: string;
  /** Milliseconds from the start of the video. */
  currentPosition: number;
  visible: boolean;
  /** Plays, also while it is out of sight. */
  warm: boolean;
}
export interface VideoRequest extends Place {
  /** When `currentPosition` was true. */
  timestamp: number;
}

declare module '@/toolkit/events' {
  interface GlobalEvents {
    'useVideoPlayerSibling.show': [request: VideoRequest];
    [USE_VIDEOPLAYERSIBLING_EVENT_CLOSE]: [left: Place];
  }
}

/** Pages may also send the event themselves. */
export function showVideoPlayerSibling(request: VideoRequest) {
  globalEvents.emit('useVideoPlayerSibling.show', request);
}

function useVideoPlayerSibling() {
  const [request, setRequest] = useState<VideoRequest>();
  useGlobalEvent('useVideoPlayerSibling.show', setRequest);
  return { request, hide: () => setRequest((shown) => shown && { ...shown, visible: false }) };
}

const LandscapePlayer = lazy(() => import('@/api/overlays/landscape-player'));

/** A video across the whole screen. It can start out of sight, and is then where it should be when it is shown. */
export function VideoPlayerSibling() {
  const { request, hide } = useVideoPlayerSibling();
  if (!request?.warm) return null;
  return (
    <ErrorBoundary fallback={() => null}>
      <Suspense fallback={null}>
        <LandscapePlayer request={request} onHide={hide} />
      </Suspense>
    </ErrorBoundary>
  );
}
