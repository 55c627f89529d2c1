/*
 * Shows the invitation as one poster whose card changes with whoever looks at it. The actions
 * merge the distributor part with the invitation part and fill the member, the distributor state
 * and the share image. From the first two, render picks a `Panel`, a small record of texts and an
 * optional target page, and `Invitation` draws it. A new state is therefore handled in the
 * `panels` table, not in the drawing code.
 */
import { View } from 'react-native';

import { Avatar } from '@/blocks/shared/member/avatar';
import { Button } from '@/blocks/shared/page/button';
import { Card } from '@/blocks/shared/page/cards';
import type { PageName } from '@/config/pages';
import { defineScreen } from '@/frame/define-screen';
import { NotLoaded } from '@/frame/not-loaded';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

import { pshopActions, pshopState, type PshopState, type PshopStateDisplay } from './distributor';
import { invitationActions, type InvitationState } from './invitation';

/**
 * Used for the status bar and for the top of the poster's gradient, so the two meet without an
 * edge.
 */
const SKY = '#C0E1F8';
/**
 * Ends the gradient and colours the ground under the poster, so scrolling past its lower end shows
 * no seam.
 */
const BLUSH = '#fdeef0';

/** The older look of the invitation: one poster, with a card for whoever looks at it. */
export const ScreenAppkelvorazelpspshareb = defineScreen<PshopState & InvitationState>()({
  navBar: { hiddenHeader: true, statusBarBackgroundColor: SKY },
  ground: BLUSH,

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // The invitation's picture starts as null, which `Invitation` takes as nothing to draw yet.
      onCreateState: () => ({ ...pshopState, shareImage: null }),
      ...pshopActions(p, 'loadShareImage'),
      ...invitationActions(p),
    },
  }),

  createStyles: (pm) => ({
    page: { flex: 1 },
    poster: {
      alignItems: 'center',
      justifyContent: 'center',
      height: pm(717),
      ...gradient('180deg', SKY, BLUSH),
    },
    card: {
      alignItems: 'center',
      justifyContent: 'center',
      gap: pm(18),
      padding: pm(20),
      width: pm(288),
      height: pm(408),
    },
  }),

  render: ({ state, on, s }) => {
    const { member, pshopStateDisplay, shareImage } = state;
    // Undefined and null differ here: undefined means the member is not known yet, null that
    // nobody is signed in. Testing for falsy values instead would keep visitors on the loading
    // view and hide the login card.
    if (member === undefined) return <NotLoaded />;
    // A member whose distributor state is still empty gets no panel, so the card shows the person
    // alone until the state arrives.
    const panel = member ? pshopStateDisplay && panels[pshopStateDisplay] : visitorPanel;
    return (
      <Scroll style={s.page} refreshing={state.refresherTriggered} onRefresh={on('handlePullRefresh')}>
        <View style={s.poster}>
          <Card style={s.card} onClick={member ? undefined : on('login')}>
            <Person member={member} />
            {panel && <Invitation {...panel} code={shareImage} onSave={on('savePhoto')} />}
          </Card>
        </View>
      </Scroll>
    );
  },
});

/**
 * A visitor gets the text 暂未登录 in place of a nickname, and no id line. The optional chaining also
 * covers a member without a linked user.
 */
function Person({ member }: { member: PshopState['member'] }) {
  const { t } = usePage();
  const s = useStyles();
  const siteuser = member?.data.siteuser_id__toone;
  return (
    <View style={s.person}>
      <Avatar source={siteuser?._display_avatar} size={50} />
      <Txt lines={1} style={s.name}>
        {member ? siteuser?.nickname : t('暂未登录')}
      </Txt>
      {member && <Txt style={s.quiet}>{member.data.siteuser_id}</Txt>}
    </View>
  );
}

/**
 * `veil` decides more than the look: with it the pill follows `page`, without it the pill saves
 * the picture.
 */
interface Panel {
  /** Stands over the code in place of which nothing can be scanned yet. */
  veil?: string;
  pill: string;
  hint?: string;
  /** Where the pill leads. */
  page?: PageName;
}

/**
 * It names no page, because signing in is handled by the card around it, which takes the `login`
 * handler when there is no member.
 */
const visitorPanel: Panel = { veil: '登录后显示', pill: '请登录' };

/**
 * The Record type demands a panel for each distributor state, so a state added to the union does
 * not compile until it has one here.
 */
const panels: Record<PshopStateDisplay, Panel> = {
  正常运行: { pill: '保存到相册', hint: '将二维码分享给好友，好友注册成功之后自动成为您的下级用户' },
  未申请: { veil: '未申请开通', pill: '前往申请开通', hint: '您尚未申请开通分销', page: 'pshopapply' },
  审核中: { veil: '审核中', pill: '等待审核……', hint: '您的分销申请审核中，请耐心等待' },
  禁用: {
    veil: '已禁用',
    pill: '联系客服',
    hint: '您的分销功能已被禁用，请联系客服处理',
    page: 'zelsts_support',
  },
};

/**
 * A veiled panel draws a grey icon, never the real code, even if `code` is already loaded. Take
 * 禁用: the veil 已禁用 covers the icon and the pill leads to `zelsts_support`.
 */
function Invitation({
  veil,
  pill,
  hint,
  page,
  code,
  onSave,
}: Panel & { code: string | null; onSave: Handler }) {
  const { p, pm, t } = usePage();
  const s = useStyles();
  // Stays undefined for a panel without a page, as with 审核中, whose pill then has no handler.
  const goOn = page && (() => p.app.goToPappUrl(page));
  return (
    <>
      {veil ? (
        <View style={[s.code, s.veiled]}>
          <Icon name="qr-code" size={pm(120)} color="#cccccc" />
          <View style={s.veil}>
            <Txt style={s.veilText}>{t(veil)}</Txt>
          </View>
        </View>
      ) : (
        code && <Picture source={code} style={s.code} />
      )}
      <Button look="outlined" width={160} color={theme.colors.accent} onClick={veil ? goOn : onSave}>
        {pill}
      </Button>
      {hint !== undefined && <Txt style={s.quiet}>{t(hint)}</Txt>}
    </>
  );
}

/**
 * The real code and the veiled icon share the 160 square, so the card keeps its layout when one
 * replaces the other. `overflow: 'hidden'` on the veil's text is needed for iOS to clip its
 * background to the rounded corners.
 */
const useStyles = partStyles((pm) => ({
  person: { alignItems: 'center', gap: pm(5) },
  name: { maxWidth: pm(90), fontSize: pm(14), fontWeight: 'bold' },
  quiet: { fontSize: pm(10), lineHeight: pm(15), textAlign: 'center', color: theme.colors.quiet },
  code: { width: pm(160), height: pm(160) },
  veiled: { alignItems: 'center', justifyContent: 'center' },
  veil: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pm(5),
    backgroundColor: 'rgba(0, 0, 0, 0.25)',
  },
  veilText: {
    paddingHorizontal: pm(8),
    paddingVertical: pm(3),
    borderRadius: pm(3),
    overflow: 'hidden',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
    fontSize: pm(11),
    color: '#ffffff',
  },
}));
