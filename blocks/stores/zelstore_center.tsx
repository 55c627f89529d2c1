/*
 * Draws the member's own page: a header with the member, a retry prompt or a login prompt, then
 * shortcuts to the store and the favourites, then a menu. Showing the page dispatches init, which
 * runs three loads side by side, one per state field, and afterwards works out isMemberLost and
 * sets load. render reads these fields and ties taps back to the actions. Prompt and Profile are
 * the two faces of the header and share the styles at the end.
 */
import { View } from 'react-native';

import { StatusSpacer } from '@/blocks/components/status-spacer';
import { Avatar } from '@/blocks/shared/member/avatar';
import { loadMember } from '@/blocks/shared/member/member';
import { signOut } from '@/blocks/shared/member/sign-out';
import { MenuCard } from '@/blocks/shared/page/entries';
import { Shortcut } from '@/blocks/shared/page/shortcut';
import { defineScreen } from '@/frame/define-screen';
import { busyGuard, loadInto, loginGate } from '@/frame/guards';
import { pullRefresh } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Customer } from '@/records/member';
import type { ServerRecord } from '@/records/reply';
import type { Store, StoreConfig } from '@/records/store';
import { gradient } from '@/toolkit/gradient';
import { LOAD_FAILED } from '@/toolkit/retries';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

interface State {
  /**
   * Null both when nobody is signed in and when the record did not come; isMemberLost tells the
   * two apart.
   */
  member: ServerRecord<Customer> | null;
  /** Somebody is signed in, but their record has not come. */
  isMemberLost: boolean;
  /**
   * While null, the store shortcut stays hidden, as render asks for is_open_apply first.
   */
  config: StoreConfig | null;
  /** The member's own. */
  storeObject: ServerRecord<Store> | null;
  /**
   * Turns true once the loads of init are over, even if one of them brought nothing.
   */
  load: boolean;
  /**
   * Feeds the refreshing flag of Scroll. No action written out below sets it, so look into
   * pullRefresh before renaming it.
   */
  refresherTriggered: boolean;
}

/**
 * Binds the helper to State once for the three loaders. It is unrelated to the state field of the
 * same name.
 */
const load = loadInto<State>();

export const ScreenAppkelvorazelstorecenter = defineScreen<State>()({
  type: '538554',
  navBar: null,
  needs: ['load'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({
        member: null,
        isMemberLost: false,
        config: null,
        storeObject: null,
        load: false,
        refresherTriggered: false,
      }),

      onShow: ({ dispatch }) => dispatch('init'),

      /** Whatever fails, the rest is of use. */
      async init({ state, commit, dispatch }) {
        // Promise.all rejects on the first rejection, which would skip the commit below and leave
        // state.load unset. A loader added to this list therefore has to settle without throwing.
        await Promise.all(['loadMember', 'loadStore', 'loadDetail'].map((name) => dispatch(name)));
        // Must come after the await and read state.member afresh: before the first load member is
        // still null, and a signed-in person would be taken for lost.
        const isMemberLost = !state.member && Boolean(p.getLoginSiteuserId());
        commit('setState', { 'state.load': true, 'state.isMemberLost': isMemberLost });
      },

      handlePullRefresh: pullRefresh('init'),

      loadMember: load('member', () => loadMember(p, 'zeluser_member_web')),
      loadStore: load(
        'storeObject',
        async () => (await p.app.run('zelstore_store_admin.get_store_info')).object ?? null,
      ),
      loadDetail: load(
        'config',
        async ({ config }) => (await p.app.run('zelstore_config.get')).data ?? config,
      ),

      login: () => p.app.wxLogin(),
      // Needs no loginGate, since render offers it only through Profile, which is drawn when
      // state.member is there.
      openProfile: () => p.app.goToPappUrl('siteuser_setting'),
      openStore: loginGate(p, ({ state }) =>
        p.app.goToPappUrl(state.storeObject ? 'zelstore_storecenter' : 'zelstore_apply'),
      ),
      openFavourites: loginGate(p, () => p.app.goToPappUrl('zelstar_list')),
      call: ({ state }) => p.makePhoneCall({ phoneNumber: state.config?.contact_mobile }),

      logout: busyGuard(async () => {
        // The login page opens only on a truthy result of signOut; otherwise the member stays
        // here.
        if (await signOut(p)) p.app.wxGotoLogin();
      }),
    },
  }),

  createStyles: (pm) => ({
    page: { flex: 1 },
    header: {
      justifyContent: 'center',
      minHeight: pm(110),
      paddingHorizontal: pm(15),
      ...gradient('180deg', '#ffd9db', theme.colors.page),
    },
    cards: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: pm(10) },
    menu: { margin: pm(10) },
  }),

  // The order of the header's tests matters: a member wins, then a lost record offers a reload,
  // and only then comes the login prompt. The store shortcut follows storeObject in its wording
  // just as openStore does in its target: with null it reads 商家入驻 and leads to zelstore_apply.
  render: ({ state: { member, isMemberLost, config, storeObject, refresherTriggered }, on, s }) => (
    <Scroll showScrollbar style={s.page} refreshing={refresherTriggered} onRefresh={on('handlePullRefresh')}>
      <View style={s.header}>
        <StatusSpacer />
        {member ? (
          <Profile member={member.data} onClick={on('openProfile')} />
        ) : isMemberLost ? (
          <Prompt title={LOAD_FAILED} onClick={on('handlePullRefresh')} />
        ) : (
          <Prompt title="立即登录" note="登录查看更多内容" onClick={on('login')} />
        )}
      </View>
      <View style={s.cards}>
        {config?.is_open_apply && (
          <Shortcut
            title={storeObject ? '商家中心' : '商家入驻'}
            note={storeObject ? '点进进入商家中心' : '前往申请入驻'}
            icon="store"
            color={theme.colors.accent}
            onClick={on('openStore')}
          />
        )}
        <Shortcut
          title="我的收藏"
          note="查看我的收藏"
          icon="star"
          color={theme.colors.accent}
          onClick={on('openFavourites')}
        />
      </View>
      <MenuCard
        style={s.menu}
        entries={[
          { label: '账号设置', icon: 'settings', page: 'zelaccount_settings', gate: true },
          { label: '联系客服', icon: 'headset', onClick: on('call') },
          { label: '退出登录', icon: 'sign-out', onClick: on('logout'), when: member },
        ]}
      />
    </Scroll>
  ),
});

interface PromptProps {
  /**
   * Handed over as plain text, like note; Prompt passes both through t itself.
   */
  title: string;
  note?: string;
  onClick: Handler;
}

/** In place of the member. */
function Prompt({ title, note, onClick }: PromptProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.person} onClick={onClick}>
      <Avatar size={40} />
      <View style={s.words}>
        <Txt style={s.name}>{t(title)}</Txt>
        {note && <Txt style={s.note}>{t(note)}</Txt>}
      </View>
      <Icon name="chevron-right" size={pm(12)} color={theme.colors.quiet} />
    </Press>
  );
}

function Profile({ member, onClick }: { member: Customer; onClick: Handler }) {
  const { pm } = usePage();
  const s = useStyles();
  // The linked person may be absent. The avatar source and nickname are then undefined, while the
  // id below still shows, as it is read from member directly.
  const person = member.siteuser_id__toone;
  return (
    <View style={s.person}>
      <Avatar source={person?._display_avatar} size={40} />
      <Press style={s.words} onClick={onClick}>
        <Txt lines={1} style={s.name}>
          {person?.nickname}
        </Txt>
        <Txt lines={1} style={s.id}>
          {member.siteuser_id}
        </Txt>
      </Press>
      <Icon name="chevron-right" size={pm(12)} color={theme.colors.quiet} />
    </View>
  );
}

/**
 * person, words and name serve both Prompt and Profile, so a change shows in both headers. The id
 * badge gets its round ends from a radius of 9, half its line height of 18.
 */
const useStyles = partStyles((pm) => ({
  person: { flexDirection: 'row', alignItems: 'center', gap: pm(10) },
  words: { flexShrink: 1, alignItems: 'flex-start', gap: pm(5) },
  name: { fontSize: pm(15), fontWeight: 'bold' },
  note: { fontSize: pm(11), color: theme.colors.quiet },
  id: {
    minWidth: pm(60),
    paddingHorizontal: pm(8),
    borderRadius: pm(9),
    textAlign: 'center',
    fontSize: pm(10),
    lineHeight: pm(18),
    color: '#ffffff',
    backgroundColor: theme.colors.accent,
  },
}));
