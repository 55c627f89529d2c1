/*
 * Shows the account settings: links to other pages, topics for feedback, a switch for personalised
 * push messages, and signing out. Each show loads the member and the topics side by side. The
 * switch moves at once and is saved through a queue, which also takes the loading of the member.
 * What the server last confirmed is kept beside the state, so a failed save can put the switch
 * back.
 */
import { loadMember } from '@/blocks/shared/member/member';
import { signOut } from '@/blocks/shared/member/sign-out';
import { Button } from '@/blocks/shared/page/button';
import { MenuCard } from '@/blocks/shared/page/entries';
import { MenuPage } from '@/blocks/shared/page/menu-page';
import { defineScreen } from '@/frame/define-screen';
import { leaveAfter, refused, toast } from '@/frame/dialogs';
import { busyGuard, loadInto } from '@/frame/guards';
import { SaveQueue } from '@/frame/save-queue';
import type { Tap } from '@/frame/types';
import type { FeedbackTopic } from '@/records/account';
import type { MemberRecord } from '@/records/member';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';

/**
 * `ready` is needed beside `member`, because null is a valid answer there and could not be told
 * from a load that is still to come.
 */
interface State {
  /** Null for a visitor. */
  member: MemberRecord | null;
  topics: ServerRecord<FeedbackTopic>[];
  /** The server has said who asks. */
  ready: boolean;
}

export const ScreenAppkelvoraconfigsetting = defineScreen<State>()({
  type: '184566',
  navBar: { title: '账户设置' },
  needs: ['ready'],

  workflowStoreOptionsFactory: (p) => {
    // The queue and the confirmed position live in this closure and not in the state: they must
    // outlast single actions, but nothing is drawn from them.
    const queue = new SaveQueue();
    /** What the server has last confirmed. */
    let isPushOn = false;

    return {
      actions: {
        onCreateState: () => ({ member: null, topics: [], ready: false }),

        onShow: ({ dispatch }) => Promise.all([dispatch('loadMember'), dispatch('loadTopics')]),

        async loadMember({ commit }) {
          // Undefined means that there is no answer to show, so the page keeps what it has and
          // `ready` is not set. Null goes on, as that is a visitor.
          const member = await queue.load(() => loadMember(p, 'member_web'));
          if (member === undefined) return;
          isPushOn = Boolean(member?.data.is_activegexing);
          commit('setState', { 'state.member': member, 'state.ready': true });
        },

        loadTopics: loadInto<State>()('topics', async () => {
          // Asks for ten topics at most; there is no loading of further ones.
          const query = { limit: 10, offset: 0, filters: {}, order_by: ['data__order__float'] };
          return (await p.app.run('feedback_item.get_list', query)).objects;
        }),

        /** The server takes only the whole record, which others change meanwhile: so it is read anew. */
        savePush({ commit }, { data: wanted }: Tap<undefined, boolean>) {
          // Writes the very field from which the switch is drawn. Say it is on and gets tapped:
          // `show(false)` moves it at once, while `isPushOn` is still true. If the server refuses,
          // `show(true)` brings it back.
          const show = (on: boolean) => commit('setState', { 'state.member.data.is_activegexing': on });
          show(wanted);
          return queue.save(async (isNewest) => {
            try {
              // Read inside the queued job and not at the tap, so the record is as fresh as it can
              // be when it goes back whole. Without a member nothing is sent, and the made-up
              // error takes the same way as a refusal.
              const member = await loadMember(p, 'member_web');
              const reply = member
                ? await p.app.run('auto_group_member.update', {
                    id: member.id,
                    formData: { ...member.data, is_activegexing: wanted },
                  })
                : { status: 'error' };
              if (!refused(p, reply)) isPushOn = wanted;
            } finally {
              // Runs after a success, a refusal and a throw alike. An older save must leave the
              // switch alone, or it would jump back under a later tap; the newest one settles it
              // for all.
              if (isNewest()) show(isPushOn);
            }
          });
        },

        logout: busyGuard(async () => {
          // Unless signing out succeeded, the member stays on the page and no success is
          // announced.
          if (!(await signOut(p))) return;
          toast(p, '注销成功');
          await leaveAfter(p, 300, () => p.app.wxGotoLogin());
        }),
      },
    };
  },

  // A visitor sees the button alone: the topics are loaded in any case, but they are shown only
  // along with a member. Each topic opens the same form and is told apart by its `uuid` in the
  // query.
  render: ({ state: { member, topics }, on }) => (
    <MenuPage>
      {member && (
        <>
          <MenuCard
            entries={[
              { label: '修改个人信息', page: 'siteuser_setting' },
              { label: '我的地址', page: 'addressbooklist' },
            ]}
          />
          <MenuCard
            entries={topics.map(({ uuid, data }) => ({
              label: data.name,
              page: 'feedbackform',
              query: { uuid },
            }))}
          />
          <MenuCard
            entries={[
              {
                label: '个性化推送',
                on: member.data.is_activegexing,
                color: theme.colors.brand,
                onChange: on('savePush'),
              },
              { label: '修改密码', page: 'siteuser_password' },
              { label: '关于我们', page: 'about' },
              { label: '注销账号', page: 'logout' },
            ]}
          />
        </>
      )}
      <Button color={theme.colors.brand} onClick={on('logout')}>
        退出登录
      </Button>
    </MenuPage>
  ),
});
