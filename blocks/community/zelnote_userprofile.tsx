/*
 * Draws a member's profile from the state of profileStore and sends taps back to its actions. The
 * head with menu and tab bar is there in every case. Below it stands one of three things: a
 * placeholder while there is no profile, a lock notice if one side has blocked the other, or the
 * four tab pages.
 */
import { wholeNumber } from '@/blocks/shared/values/whole-number';
import { defineScreen } from '@/frame/define-screen';
import { NotLoaded } from '@/frame/not-loaded';
import { Notice, NothingHere } from '@/frame/notices';
import { partStyles } from '@/frame/part-styles';
import type { NoteRecord } from '@/records/community';
import type { Handler } from '@/toolkit/views/handler';

import { ArticleRow, NoteCard } from './cards';
import { PagerTabs, TabPages } from './pager-tabs';
import { MemberFigures, ProfileHead } from './profile-head';
import { WholeList } from './whole-list';
import { barrierTo, profileStore, type ProfileState } from './zelnote_userprofile.store';

export const ScreenAppkelvorazelnoteuserprofile = defineScreen<ProfileState>()({
  navBar: null,
  workflowStoreOptionsFactory: profileStore,

  render: ({ state, p, on }) => {
    // The first tab draws its notes from the profile, the other three from more, which is null
    // until one of them has been opened.
    const { profile, more } = state;
    const barrier = barrierTo(profile);
    // Shared by the tab bar and the pages, so both show the same index and both report to openTab.
    // The pages must stand in the order of the names: index 2 is 收藏 and gets stars_notes.
    const tabs = { value: state.activeTab, onChange: on('openTab') };
    const list = { refreshing: state.refresherTriggered, onRefresh: on('handlePullRefresh') };
    // Makes a handler bound to one note, so that the grid needs to know nothing of the store's
    // actions.
    const onNote = (uuid: string) => on('clickNote', uuid);
    return (
      <>
        <ProfileHead
          onMore={on('openActions')}
          tabs={<PagerTabs {...tabs} names={['笔记', '文章', '收藏', '点赞']} />}
        >
          {profile && (
            <MemberFigures
              member={profile.member.data}
              relation={profile.follow_type}
              onList={(tab) => on('gotoRelations', tab)}
              onChat={on('gotoChat')}
              onFollow={on('addFollows')}
            />
          )}
        </ProfileHead>
        {!profile && (wholeNumber(p.query.id) ? <NotLoaded /> : <NothingHere />)}
        {barrier && <Notice icon="lock" text={barrier.notice} />}
        {profile && !barrier && (
          <TabPages {...tabs}>
            <NoteGrid {...list} lockable notes={profile.notes} onNote={onNote} empty="暂无作品" />
            <WholeList
              {...list}
              rows={more?.articles}
              row={({ uuid, data }) => <ArticleRow article={data} onClick={on('clickArticle', uuid)} />}
              empty="暂无作品"
              endFrom={2}
            />
            <NoteGrid {...list} notes={more?.stars_notes} onNote={onNote} empty="暂无收藏" />
            <NoteGrid {...list} notes={more?.likes_notes} onNote={onNote} empty="暂无点赞" />
          </TabPages>
        )}
      </>
    );
  },
});

interface GridProps {
  /**
   * Undefined as long as the list has not been loaded, whereas an empty array means there are no
   * notes.
   */
  notes: NoteRecord[] | undefined;
  /** Shows which of them only their author sees. */
  lockable?: boolean;
  empty: string;
  onNote: (uuid: string) => Handler;
  refreshing: boolean;
  onRefresh: Handler;
}

/**
 * What is not named here, the empty text and the refresh props, passes on to WholeList. It is
 * spread first, so the grid's own settings win over anything of the same name.
 */
function NoteGrid({ notes, lockable, onNote, ...list }: GridProps) {
  const s = useStyles();
  return (
    <WholeList
      {...list}
      masonry
      columns={2}
      contentStyle={s.columns}
      rows={notes}
      row={({ uuid, data }) => (
        <NoteCard note={data} cover="f,300,300" lockable={lockable} onClick={onNote(uuid)} />
      )}
      endFrom={5}
    />
  );
}

const useStyles = partStyles((pm) => ({ columns: { paddingTop: pm(6), paddingLeft: pm(6) } }));
