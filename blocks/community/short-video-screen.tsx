/*
 * Puts two pages of short videos behind a tab bar, with a popup over them for the comments on one
 * video. What is drawn comes from the store's state. Taps and the player's actions go back to the
 * store as actions called by name, while a change of tab and the typed comment are set in the
 * state directly. `TabPages` and `PagerTabs` read and write the same `activeTab`, so the pages and
 * the bar cannot drift apart.
 */
import { View } from 'react-native';

import { StatusSpacer } from '@/blocks/components/status-spacer';
import { TolvanecShortVideo } from '@/blocks/components/short-video';
import { IconButton } from '@/blocks/shared/page/button';
import { defineScreen } from '@/frame/define-screen';
import { NotLoaded } from '@/frame/not-loaded';
import { Popup } from '@/toolkit/views/popup';
import { Sheet } from '@/toolkit/views/sheet';
import { Txt } from '@/toolkit/views/text';

import { CommentCount, CommentInput, CommentThread } from './comments';
import { PagerTabs, TabPages } from './pager-tabs';
import { isSingle, shortVideoStore, type ShortVideoState } from './short-video.store';

/**
 * What one such screen is made from: `type` goes to the screen definition as it stands, and
 * `personalised` goes to the store alone, so drawing does not depend on it.
 */
interface Design {
  type: string;
  /** Mixes the videos of all for members who want that. */
  personalised?: boolean;
}

/** Short videos over the whole screen, with the comments on each. */
export const shortVideoScreen = ({ type, personalised }: Design) =>
  defineScreen<ShortVideoState>()({
    type,
    navBar: {
      theme: 'dark',
      hiddenStatusBar: true,
      hiddenHeader: true,
      statusBarBackgroundColor: 'transparent',
      systemBottomBarStyleType: 'translucent',
    },
    ground: '#000000',

    workflowStoreOptionsFactory: shortVideoStore({ personalised }),

    // `tabs` is absolute, so it takes no room from the pages and the videos reach the top edge
    // beneath it. `none` begins far enough down to clear that bar, and is white because the ground
    // is black.
    createStyles: (pm) => ({
      page: { flex: 1 },
      tabs: { position: 'absolute', top: 0, left: 0, right: 0 },
      none: { marginTop: pm(200), textAlign: 'center', fontSize: pm(12), color: '#ffffff' },
      head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: pm(12) },
      count: { fontSize: pm(12), fontWeight: 'bold' },
      input: { alignItems: 'center' },
      comments: { height: pm(400) },
    }),

    // Page 0 holds the followed members' videos, page 1 those of all, and `names` must keep that
    // order. A list that is null has not come yet and shows `NotLoaded`; an empty one has come,
    // which page 0 says in words. `freeze` holds the player of the page that is not in front: with
    // `activeTab` 1, the first is frozen and the second is not. Closing the popup changes only
    // `showPopupComment`, so `item` stays and the count does not drop to 0 on the way out; the 0
    // serves until a first video is chosen.
    render: ({ state, p, on, set, s, t }) => {
      const { activeTab, items, followsItems, item } = state;
      return (
        <>
          <TabPages value={activeTab} onChange={set('activeTab')}>
            <View style={s.page}>
              {!followsItems && <NotLoaded onRetry={on('loadFollowsItems')} />}
              {followsItems?.length === 0 && (
                <Txt lines={1} style={s.none}>
                  {t('暂无关注的人发的视频')}
                </Txt>
              )}
              {Boolean(followsItems?.length) && (
                <TolvanecShortVideo
                  items={followsItems!}
                  freeze={activeTab !== 0}
                  onAction={on('handleAction')}
                />
              )}
            </View>
            <View style={s.page}>
              {!items && <NotLoaded />}
              {Boolean(items?.length) && (
                <TolvanecShortVideo items={items!} freeze={activeTab !== 1} onAction={on('handleAction')} />
              )}
            </View>
          </TabPages>
          <View style={s.tabs}>
            <StatusSpacer />
            <PagerTabs
              onDark
              names={['关注', isSingle(p) ? '详情' : '推荐']}
              value={activeTab}
              onChange={set('activeTab')}
            />
          </View>
          <Popup value={state.showPopupComment} onValueChange={on('hidePopupComment')}>
            <Sheet>
              <View style={s.head}>
                <CommentCount count={item?.comments_count ?? 0} style={s.count} />
                <IconButton icon="close" label="关闭" onClick={on('hidePopupComment')} />
              </View>
              <View style={s.input}>
                <CommentInput
                  focus={state.showInput}
                  draft={state.draft}
                  onChange={set('draft.comment')}
                  onConfirm={on('handleConfirm')}
                  onPicture={on('handleImageUpdate')}
                  onLeave={on('handleHideInput')}
                />
              </View>
              <View style={s.comments}>
                <CommentThread
                  comments={state.comments}
                  onRetry={on('loadComments')}
                  onReply={(comment, parent_uuid) => on('reply', comment, parent_uuid)}
                  onLike={(comment) => on('toggleCommentLike', comment)}
                  onPicture={(image) => on('clickCommentImage', image)}
                />
              </View>
            </Sheet>
          </Popup>
        </>
      );
    },
  });
