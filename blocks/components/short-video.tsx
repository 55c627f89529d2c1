import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import type { ShortVideoFeedItem } from '@/records/short-video';
import { Pager } from '@/toolkit/views/pager';

import { ShortVideoPage, type DisplayConfig, type Opening, type Reaction } from './short-video-page';
import { sampleVideos } from './short-video-samples';

interface ActionDetail<Item> {
  action: Opening | Reaction | `cancel_${Reaction}`;
  item: Item;
  /** Takes the press back on the page too: for one that the server refused. */
  undo: () => void;
}
export interface ShortVideoAction<
  Item extends ShortVideoFeedItem = ShortVideoFeedItem,
> extends ActionDetail<Item> {
  detail: ActionDetail<Item>;
}

interface Props {
  items?: ShortVideoFeedItem[];
  /** Pauses the feed, and only the video in sight stays loaded. */
  freeze?: boolean;
  displayConfig?: DisplayConfig;
  onAction?: (action: ShortVideoAction) => void;
}

/** Pages that are drawn to each side of the one in sight, with their videos loaded. */
const NEARBY = 3;

/** Videos on pages of their own, of which the one in sight plays. */
export function TolvanecShortVideo({ items = sampleVideos, freeze = false, displayConfig, onAction }: Props) {
  const isFocused = useIsFocused();
  const [current, setCurrent] = useState(0);
  const { has, react } = useReactions();

  const raise = (action: ActionDetail<unknown>['action'], item: ShortVideoFeedItem, undo = () => {}) => {
    console.log('handleAction:', action, item.id);
    const detail = { action, item, undo };
    onAction?.({ ...detail, detail });
  };
  const toggle = (reaction: Reaction, item: ShortVideoFeedItem) => {
    const on = !has(reaction, item);
    raise(on ? reaction : `cancel_${reaction}`, item, react(reaction, item, on));
  };

  return (
    <Pager vertical eager index={current} onChange={({ detail }) => setCurrent(detail.current)}>
      {items.map((item, index) => {
        const distance = Math.abs(index - current);
        if (distance > NEARBY) return null;
        return (
          <ShortVideoPage
            key={item.id}
            item={item}
            has={{ like: has('like', item), star: has('star', item), follow: has('follow', item) }}
            isWarm={distance === 0 || !freeze}
            isPaused={distance > 0 || freeze || !isFocused}
            displayConfig={displayConfig}
            onOpen={(what) => raise(what, item)}
            onReact={(reaction) => toggle(reaction, item)}
          />
        );
      })}
    </Pager>
  );
}

const atFirst: Record<Reaction, (item: ShortVideoFeedItem) => boolean> = {
  like: (item) => item._is_siteuser_like === true,
  star: (item) => item._is_siteuser_star === true,
  follow: (item) => item._follow_type !== 'follow',
};

interface Reacted {
  reaction: Reaction;
  id: number;
  on: boolean;
}

/** What the member did to the videos, oldest first: it shows at once, and outlasts the pages that come and go. */
function useReactions() {
  const [all, setAll] = useState<Reacted[]>([]);
  const has = (reaction: Reaction, item: ShortVideoFeedItem) =>
    all.findLast((made) => made.reaction === reaction && made.id === item.id)?.on ?? atFirst[reaction](item);

  /** Gives how to take this one back; what came after it stays. */
  const react = (reaction: Reaction, { id }: ShortVideoFeedItem, on: boolean) => {
    const made = { reaction, id, on };
    setAll((before) => [...before, made]);
    return () => setAll((before) => before.filter((other) => other !== made));
  };
  return { has, react };
}
