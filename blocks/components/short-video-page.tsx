/*
 * Draws one page of the video feed in layers: the clip, a shade, the layer that hears taps, and on
 * top the caption and the buttons. What the member does goes up through onReact and onOpen, and
 * the new marks come back down in has, so the page stores no reactions itself. Its own state is
 * the member's pause and whether it has been drawn once. A clip exists only while the feed keeps
 * the page warm, and it plays when neither the feed, the member nor a move away from the screen
 * pauses it.
 */
import { useVideoPlayer, VideoView, type VideoContentFit } from 'expo-video';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { dateformat, qiniu } from '@/api/filters';
import { publicName } from '@/blocks/shared/values/public-name';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { playVideo } from '@/platform/play-video';
import type { ShortVideoFeedItem } from '@/records/short-video';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';
import { useIsAway } from '@/toolkit/views/use-is-away';

import { TapLayer } from './short-video-taps';

/**
 * These can be taken back by a second press, except follow, whose button disappears once it is on.
 */
export type Reaction = 'like' | 'star' | 'follow';
export type Opening = 'comment' | 'share' | 'avatar' | 'nickname';

/**
 * Without a config the avatar, like, star and comment buttons show and the share button does not.
 */
export interface DisplayConfig {
  hideAvatar?: boolean;
  hideLike?: boolean;
  hideStar?: boolean;
  hideComment?: boolean;
  showShare?: boolean;
}

interface Props {
  item: ShortVideoFeedItem;
  /** What the member did to the video. */
  has: Record<Reaction, boolean>;
  /** Its video is loaded. */
  isWarm: boolean;
  /**
   * The feed's pause alone; usePause joins it with the member's own.
   */
  isPaused: boolean;
  displayConfig?: DisplayConfig;
  onOpen: (what: Opening) => void;
  onReact: (reaction: Reaction) => void;
}

/** One video over the whole page, its author and text, and what a member can do with it. */
export function ShortVideoPage(props: Props) {
  const { item, has, isWarm, onReact } = props;
  const { pm } = usePage();
  const { isPaused, turnOver } = usePause(props.isPaused);
  const isDrawn = useDrawn();
  const s = useStyles();
  // Later layers lie above earlier ones. The caption and the buttons must follow TapLayer, or it
  // would take their presses. A double tap reacts only while the video is not liked, so it never
  // takes a like back.
  return (
    <View style={s.page}>
      {isWarm && isDrawn && item.video !== '' && (
        <Clip
          url={qiniu(item.video)}
          fit={item._resize_mode === 'contain' ? 'contain' : 'cover'}
          isPaused={isPaused}
        />
      )}
      <View style={s.shade} />
      {isPaused && (
        <View style={s.paused}>
          <Icon name="play" filled size={pm(60)} color="#ffffff" />
        </View>
      )}
      <TapLayer onTap={turnOver} onDoubleTap={() => !has.like && onReact('like')} />
      <Caption {...props} />
      <Buttons {...props} />
    </View>
  );
}

/** The member's own pause lasts until the feed pauses the page or plays it. */
function usePause(byFeed: boolean) {
  const [lastByFeed, setLastByFeed] = useState(byFeed);
  const [byMember, setByMember] = useState(false);
  // State is set during render, so the page is not shown with a stale pause. If the member pauses
  // video 0 and turns to video 1, byFeed becomes true and clears the member's pause; on the way
  // back video 0 plays.
  if (byFeed !== lastByFeed) {
    setLastByFeed(byFeed);
    setByMember(false);
  }
  // While the feed pauses the page, turnOver changes byMember but isPaused stays true.
  return { isPaused: byFeed || byMember, turnOver: () => setByMember((paused) => !paused) };
}

/** Lets a page appear before its player is made, which takes its time. */
function useDrawn() {
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => {
    // Without a delay the timer still fires after the first render is done. Clearing it keeps a
    // page that goes at once from setting state.
    const timer = setTimeout(() => setDrawn(true));
    return () => clearTimeout(timer);
  }, []);
  return isDrawn;
}

function Clip({ url, fit, isPaused }: { url: string; fit: VideoContentFit; isPaused: boolean }) {
  // The setup runs when the player is made for a url, before the effect below first plays or
  // pauses it.
  const player = useVideoPlayer(url, (player) => {
    player.loop = true;
    // Seven are loaded at once. Without a limit, each takes up to 144 MB.
    player.bufferOptions = { maxBufferBytes: 12_000_000 };
  });
  const isAway = useIsAway();
  useEffect(() => {
    // isAway is kept apart from the member's pause: coming back plays the video again only if
    // isPaused is false.
    if (isPaused || isAway) player.pause();
    else playVideo(player);
  }, [player, isPaused, isAway]);
  return (
    <VideoView
      player={player}
      nativeControls={false}
      contentFit={fit}
      // The other kind of surface lags behind the page that moves.
      surfaceType="textureView"
      style={useStyles().clip}
    />
  );
}

function Caption({ item, onOpen }: Props) {
  const s = useStyles();
  // A feed item may have no author; the caption then leaves out the name and keeps the text and
  // the time.
  const author = item.siteuser_id__toone;
  return (
    <View style={s.caption}>
      {author && (
        <Press onClick={() => onOpen('nickname')}>
          <Txt lines={1} style={s.nickname}>
            @{publicName(author)}
          </Txt>
        </Press>
      )}
      {item.summary !== '' && (
        <Txt lines={2} style={s.summary}>
          {item.summary}
        </Txt>
      )}
      <Txt lines={2} style={s.time}>
        {dateformat(item.created, 'recent')}
      </Txt>
    </View>
  );
}

function Buttons({ item, has, displayConfig = {}, onOpen, onReact }: Props) {
  const s = useStyles();
  // The column reaches from the top inset to the bottom of the page and is filled from below, so
  // in a low window it does not start under the status bar.
  const { top } = useSafeAreaInsets();
  const { hideAvatar, hideLike, hideStar, hideComment, showShare } = displayConfig;
  // The stored count already holds the member's stored like, so that is taken off before the
  // present one is added. With 1000 likes and none stored, a new like gives 1000 + 1 - 0 = 1001.
  // With 70 stars and one stored, taking it back gives 70 + 0 - 1 = 69. A missing mark counts as
  // 0.
  const likes = item.likes_count + Number(has.like) - Number(item._is_siteuser_like ?? false);
  const stars = item.stars_count + Number(has.star) - Number(item._is_siteuser_star ?? false);
  return (
    <View style={[s.buttons, { top }]}>
      {!hideAvatar && <Author item={item} has={has} onOpen={onOpen} onReact={onReact} />}
      {!hideLike && (
        <CountButton
          name="赞"
          icon="heart"
          color={has.like ? theme.colors.accent : '#ffffff'}
          count={likes}
          onClick={() => onReact('like')}
        />
      )}
      {!hideStar && (
        <CountButton
          name="收藏"
          icon="star"
          color={has.star ? '#ffc933' : '#ffffff'}
          count={stars}
          onClick={() => onReact('star')}
        />
      )}
      {!hideComment && (
        <CountButton
          name="评论"
          icon="comment"
          count={item.comments_count}
          onClick={() => onOpen('comment')}
        />
      )}
      {showShare && (
        <CountButton name="分享" icon="share" count={item.share_count ?? 0} onClick={() => onOpen('share')} />
      )}
      <View style={s.below} />
    </View>
  );
}

interface ButtonProps {
  name: string;
  icon: IconName;
  color?: string;
  count: number;
  onClick: () => void;
}

/**
 * The visible text is just a number, so the name is what a screen reader, and the tests, find the
 * button by.
 */
function CountButton({ name, icon, color = '#ffffff', count, onClick }: ButtonProps) {
  const { pm } = usePage();
  const s = useStyles();
  return (
    <Press accessibilityLabel={name} style={s.button} onClick={onClick}>
      <Icon name={icon} filled size={pm(30)} color={color} />
      <Txt style={s.count}>{count}</Txt>
    </Press>
  );
}

/**
 * The disc opens the author, and the badge on its lower edge follows them. The badge goes once
 * has.follow is true and returns if the feed undoes the follow.
 */
function Author({ item, has, onOpen, onReact }: Pick<Props, 'item' | 'has' | 'onOpen' | 'onReact'>) {
  const { pm } = usePage();
  const avatar = item.siteuser_id__toone?._display_avatar;
  const s = useStyles();
  return (
    <View style={s.author}>
      <Press accessibilityLabel="作者" style={s.disc} onClick={() => onOpen('avatar')}>
        {avatar ? (
          <Picture source={qiniu(avatar, 'e,100,100')} style={s.avatar} />
        ) : (
          <Icon name="user" size={pm(24)} color={theme.colors.quiet} />
        )}
      </Press>
      {!has.follow && (
        <Press accessibilityLabel="关注" style={s.badge} onClick={() => onReact('follow')}>
          <Icon name="plus" size={pm(13)} color="#ffffff" />
        </Press>
      )}
    </View>
  );
}

/**
 * The const assertion keeps the literal types; as plain strings the values would not fit the style
 * types where they are spread.
 */
const centered = { alignItems: 'center', justifyContent: 'center' } as const;
/**
 * The caption and the buttons use box-none, so touches in the gaps between their children fall
 * through to TapLayer. The badge is centred on the disc by (44 - 18) / 2 = 13, and hangs half its
 * height, 9, below it. The avatar of 41 in the disc of 44 leaves a white ring of 1.5.
 */
const useStyles = partStyles((pm) => ({
  page: { flex: 1, overflow: 'hidden', backgroundColor: '#000000' },
  clip: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  shade: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: '40%',
    pointerEvents: 'none',
    ...gradient('to top', 'rgba(0, 0, 0, 0.5)', 'rgba(0, 0, 0, 0)'),
  },
  paused: { ...StyleSheet.absoluteFill, ...centered, opacity: 0.6, pointerEvents: 'none' },

  caption: {
    position: 'absolute',
    left: pm(12),
    bottom: pm(20),
    alignItems: 'flex-start',
    gap: pm(6),
    pointerEvents: 'box-none',
  },
  nickname: { maxWidth: pm(220), color: '#ffffff', fontSize: pm(14), fontWeight: 'bold' },
  summary: { width: pm(220), color: '#ffffff', fontSize: pm(12), lineHeight: pm(18) },
  time: { color: '#d8d8d8', fontSize: pm(10) },

  buttons: {
    position: 'absolute',
    right: pm(8),
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: pm(16),
    pointerEvents: 'box-none',
  },
  /** Gives way in a low window. */
  below: { flexShrink: 1, height: pm(149) },
  button: { alignItems: 'center' },
  count: { marginTop: pm(3), color: '#ffffff', fontSize: pm(11) },

  author: { marginBottom: pm(6) },
  disc: { ...centered, width: pm(44), height: pm(44), borderRadius: pm(22), backgroundColor: '#ffffff' },
  avatar: { width: pm(41), height: pm(41), borderRadius: pm(20.5) },
  badge: {
    ...centered,
    position: 'absolute',
    bottom: pm(-9),
    left: pm(13),
    width: pm(18),
    height: pm(18),
    borderRadius: pm(9),
    backgroundColor: theme.colors.accent,
  },
}));
