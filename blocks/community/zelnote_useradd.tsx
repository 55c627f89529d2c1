/*
 * Helps a member find friends by searching, scanning a code or showing their own. When the page is
 * shown, it loads the member and then builds the text of their code. Search and scan each ask the
 * server and then open another page, provided this one is still in front when the reply comes.
 * Searching, scanning and the link to the notes work without the member's record.
 */
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { IconButton } from '@/blocks/shared/page/button';
import { Card } from '@/blocks/shared/page/cards';
import { TitleAndNote } from '@/blocks/shared/page/title-and-note';
import { templateSlug } from '@/blocks/shared/tenant/page-template';
import { labelled } from '@/blocks/shared/values/labelled';
import { publicName } from '@/blocks/shared/values/public-name';
import { qrUrl } from '@/blocks/shared/values/qr-url';
import { defineScreen } from '@/frame/define-screen';
import { refused, toast } from '@/frame/dialogs';
import { busyGuard, gatedShow } from '@/frame/guards';
import { NotLoaded } from '@/frame/not-loaded';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { ActionContext } from '@/frame/types';
import type { SiteUser } from '@/records/member';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Input } from '@/toolkit/views/input';
import { Picture } from '@/toolkit/views/picture';
import { Popup } from '@/toolkit/views/popup';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

import { openMember } from './actions';

/**
 * siteuser and qrcode arrive one after the other, so the member can be known while the code is
 * still empty. Whatever shows the code has to allow for that.
 */
interface State {
  searchText: string;
  /** Who is signed in. */
  siteuser: SiteUser | null;
  /** What the member's own code says; empty until it is known. */
  qrcode: string;
  showPopup: boolean;
}

/**
 * Shared by the navigation bar and the page, so that the two look like one surface.
 */
const GROUND = '#ededed';

export const ScreenAppkelvorazelnoteuseradd = defineScreen<State>()({
  navBar: {
    headerBackgroundColor: GROUND,
    systemBottomBarStyleType: 'translucent',
  },
  ground: GROUND,

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ searchText: '', siteuser: null, qrcode: '', showPopup: false }),

      onShow: gatedShow(p, ({ dispatch }: ActionContext<State>) => dispatch('loadMember')),

      // Commits twice because the slug is awaited in between: the name can show at once and the
      // code follows.
      async loadMember({ commit }) {
        const reply = await p.app.run('zeluser_member_web.get_create_member');
        // A refused or empty reply changes nothing. On a first load siteuser then stays null and
        // the page keeps showing NotLoaded.
        if (refused(p, reply) || !reply.object) return;
        // The default turns a missing member record into null, the empty value that State allows.
        // The code is built from siteuser_id and does not need that record.
        const { siteuser_id, siteuser_id__toone: siteuser = null } = reply.object.data;
        commit('setState', { 'state.siteuser': siteuser });
        const slug = await templateSlug(p);
        commit('setState', { 'state.qrcode': `velcani://app/${slug}/siteuser?id=${siteuser_id}` });
      },

      handleConfirm: busyGuard(async ({ state, commit }) => {
        const search_text = state.searchText;
        // Confirming an empty field does nothing: no request and no message.
        if (!search_text) return;
        const reply = await p.app.run('zeluser_userqrcode_web.search_siteuser', { search_text });
        // Focus is asked for after the reply, because the member may have gone back in the
        // meantime; opening the result would then pull them away from where they are. In that case
        // the typed text is left as it is too.
        if (refused(p, reply) || !reply.object || !p.isFocused()) return;
        toast(p, '搜索成功');
        // Cleared before the member's page opens, so the field is empty on return. After a refusal
        // this line is not reached and the text can be corrected.
        commit('setState', { 'state.searchText': '' });
        openMember(p, reply.object.id);
      }),

      async scan() {
        const { errMsg, result } = await p.scanCode();
        // Cancelling is the member's own choice and stays silent. It has to be tested before the
        // missing result, which would otherwise bring up the failure alert.
        if (errMsg === 'scanCode:fail cancel') return;
        if (!result) {
          p.alert('提示', '扫码失败');
          return;
        }
        const reply = await p.app.run('zeluser_userqrcode_web.parse_qrcode_result', {
          qrcode_result: result,
        });
        // refused comes first in the condition, so it sees the reply even when the page is no
        // longer in front.
        if (refused(p, reply) || !p.isFocused()) return;
        // Both the type and a non-empty target are needed to go on. A scanned 6901234567892, for
        // example, ends in the toast.
        if (reply.parse_type === 'vuqhref' && reply.parse_result) p.goToHref(reply.parse_result);
        else toast(p, '解析失败');
      },
    },
  }),

  // The name row is kept at pm(32), its pm(14) of top padding plus pm(18), the size given to the
  // icon. It holds that height while empty, so the entries below do not jump when the member
  // arrives.
  createStyles: (pm) => ({
    search: {
      width: pm(304),
      height: pm(30),
      marginTop: pm(8),
      alignSelf: 'center',
      borderRadius: pm(6),
      backgroundColor: theme.colors.card,
      textAlign: 'center',
      fontSize: pm(12),
    },
    name: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: pm(8),
      minHeight: pm(32),
      paddingTop: pm(14),
    },
    nameText: { fontSize: pm(12) },
    entries: { marginTop: pm(14) },
    ruled: { borderTopWidth: 1, borderTopColor: theme.colors.hairline },
  }),

  render: ({ state, p, t, on, set, s }) => {
    // Until the member is known, the name row stays empty and with it the button that opens the
    // card; NotLoaded is added below the entries. The popup's content has its own check, because
    // the popup is mounted from the start.
    const { siteuser } = state;
    return (
      <>
        <Scroll>
          <Input
            value={state.searchText}
            placeholder={t('搜索用户名和手机号')}
            placeholderColor="#B2B2B2"
            confirmType="search"
            style={s.search}
            onChange={set('searchText')}
            onConfirm={on('handleConfirm')}
          />
          <View style={s.name}>
            {siteuser && (
              <>
                <Txt lines={1} style={s.nameText}>
                  {labelled(t('我的用户名：'), siteuser.username)}
                </Txt>
                <IconButton
                  icon="qr-code"
                  label="我的二维码"
                  size={18}
                  onClick={() => set('showPopup')(true)}
                />
              </>
            )}
          </View>
          <View style={s.entries}>
            <Entry icon="scan" title="扫一扫" note="扫描二维码名片" onClick={on('scan')} />
            <View style={s.ruled} />
            <Entry
              icon="users"
              title="社区找朋友"
              note="添加社区的朋友"
              onClick={() => p.app.goToPappUrl('zelnote_noteslist')}
            />
          </View>
          {!siteuser && <NotLoaded />}
        </Scroll>
        <Popup position="center" value={state.showPopup} onValueChange={set('showPopup')}>
          {siteuser && <OwnCard siteuser={siteuser} code={state.qrcode} />}
        </Popup>
      </>
    );
  },
});

interface EntryProps {
  icon: IconName;
  title: string;
  note: string;
  onClick: Handler;
}

/**
 * Text and icons share one press target of fixed height. Title and note are passed on as they are,
 * without translation here.
 */
function Entry({ icon, title, note, onClick }: EntryProps) {
  const { pm } = usePage();
  const s = useStyles();
  return (
    <Press style={s.entry} pressedStyle={s.pressed} onClick={onClick}>
      <Icon name={icon} size={pm(18)} />
      <TitleAndNote title={title} note={note} />
      <Icon name="chevron-right" size={pm(16)} color={theme.colors.quiet} />
    </Press>
  );
}

/** What others scan to find the member. */
function OwnCard({ siteuser, code }: { siteuser: SiteUser; code: string }) {
  // The square for the code keeps its size while code is empty, so the card does not grow when the
  // text arrives. The image is asked for without a border, in black on white.
  const { t } = usePage();
  const s = useStyles();
  return (
    <Card style={s.card}>
      <View style={s.person}>
        <Picture source={qiniu(siteuser._display_avatar, 'g,144,144')} style={s.avatar} />
        <Txt lines={1} style={s.owner}>
          {t(publicName(siteuser))}
        </Txt>
      </View>
      <View style={s.code}>
        {Boolean(code) && (
          <Picture
            source={qrUrl({ data: code, border: 0, width: 600, color: '#000000', bgcolor: '#FFFFFF' })}
            style={s.code}
          />
        )}
      </View>
      <Txt style={s.hint}>{t('扫一扫上面的二维码图案，加我为朋友。')}</Txt>
    </Card>
  );
}

/**
 * The code style serves both the square and the picture in it, which keeps the two the same size.
 * owner may shrink, so a long name is cut beside the avatar instead of widening the card.
 */
const useStyles = partStyles((pm) => ({
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(12),
    height: pm(55),
    paddingHorizontal: pm(14),
    backgroundColor: theme.colors.card,
  },
  pressed: { backgroundColor: '#E8E6E9' },

  card: { alignItems: 'center', gap: pm(18), width: pm(290), padding: pm(20) },
  person: { flexDirection: 'row', alignItems: 'center', gap: pm(10), width: '100%' },
  avatar: { width: pm(36), height: pm(36), borderRadius: pm(4) },
  owner: { flexShrink: 1, fontSize: pm(13) },
  code: { width: pm(190), height: pm(190) },
  hint: { fontSize: pm(10), color: theme.colors.quiet },
}));
