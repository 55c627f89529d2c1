/*
 * Puts a distribution page under a head that shows the member, and decides whether the page's own
 * content may appear. Both parts read the same state, in which a null member is a visitor and an
 * undefined one has not been told yet. The content is drawn only when the member's distributor
 * state equals shownWhen; otherwise a panel tells why not and, where there is a way on, offers a
 * button. The page has to bring the login and handlePullRefresh actions, as pshopActions does.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { StatusSpacer } from '@/blocks/components/status-spacer';
import { Avatar } from '@/blocks/shared/member/avatar';
import { Button } from '@/blocks/shared/page/button';
import type { PageName } from '@/config/pages';
import { NotLoaded } from '@/frame/not-loaded';
import { Notice } from '@/frame/notices';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { NavBar } from '@/runtime/navigation-bar';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

import type { PshopState, PshopStateDisplay } from './distributor';

/** The head reaches up to the top edge. */
export const noBar: NavBar = {
  theme: 'dark',
  statusBarBackgroundColor: 'rgba(255,255,255,0)',
  hiddenStatusBar: true,
  hiddenHeader: true,
};

interface Props {
  /**
   * Asks only for the two actions used here, so any view whose state extends PshopState and that
   * knows both will fit.
   */
  view: { state: PshopState; on: (action: 'login' | 'handlePullRefresh') => Handler };
  /** What the page itself is for; everybody else reads why it is not for them. */
  shownWhen: PshopStateDisplay;
  /** Stands over the lower edge of the head. */
  figures?: ReactNode;
  /**
   * Lies inside the scrolling area and moves with a pull, whereas figures stays fixed above it.
   */
  children: ReactNode;
}

/** Who the member is as a distributor, above what that person can do here. */
export const PshopStateFrame = (props: Props) => (
  <>
    <Head {...props.view} />
    <View style={useStyles().body}>
      <Content {...props} />
    </View>
  </>
);

/**
 * The comparison with null is strict on purpose: while member is undefined the head stays empty
 * and does not offer a login to somebody who may be signed in.
 */
function Head({ state: { member, pshopStateDisplay }, on }: Props['view']) {
  const { t } = usePage();
  const siteuser = member?.data.siteuser_id__toone;
  return (
    <View style={useStyles().head}>
      <StatusSpacer />
      {member === null && <Person name={t('点击登录')} onClick={on('login')} />}
      {siteuser && (
        <Person avatar={siteuser._display_avatar} name={siteuser.nickname} note={t(pshopStateDisplay)} />
      )}
    </View>
  );
}

interface PersonProps {
  avatar?: string | null;
  name: string;
  note?: string;
  onClick?: Handler;
}

function Person({ avatar, name, note, onClick }: PersonProps) {
  const s = useStyles();
  return (
    <Press style={s.person} onClick={onClick}>
      <View style={s.ring}>
        <Avatar source={avatar} size={45} />
      </View>
      <View style={s.words}>
        <Txt lines={1} style={s.name}>
          {name}
        </Txt>
        {Boolean(note) && <Txt style={s.note}>{note}</Txt>}
      </View>
    </Press>
  );
}

/**
 * The visitor has to be checked first, since init sets no pshopStateDisplay without a member and
 * the next check would then show NotLoaded for good.
 */
function Content({ view: { state, on }, shownWhen, figures, children }: Props) {
  const s = useStyles();
  const { member, pshopStateDisplay: display } = state;
  if (member === null)
    return <StatePanel text="您尚未登录，点击前往登录" button="前往登录" width={100} onClick={on('login')} />;
  if (display === undefined) return <NotLoaded />;
  // An empty display has no entry in panels, so && stops before the lookup. A member in state 审核中
  // on a page shown when 正常运行 gets the waiting panel here.
  if (display !== shownWhen) return display && <StatePanel {...panels[display]} />;
  return (
    <>
      {figures}
      <Scroll contentStyle={s.end} refreshing={state.refresherTriggered} onRefresh={on('handlePullRefresh')}>
        {children}
      </Scroll>
    </>
  );
}

interface Panel {
  text: string;
  /** The way on, if there is one. */
  button?: string;
  page?: PageName;
}

/**
 * Both extras serve the visitor's panel, whose button signs in and does not lead to a page.
 */
interface PanelProps extends Panel {
  width?: number;
  onClick?: Handler;
}

/**
 * The Record type demands a panel for each state, so a new state will not compile without one. The
 * entry that equals a page's own shownWhen is not reached on that page: 未申请 leads to zelpsp_apply,
 * which shows its form for that very state.
 */
const panels: Record<PshopStateDisplay, Panel> = {
  正常运行: { text: '您已开通分销功能', button: '前往分销中心', page: 'zelpsp_pshop' },
  未申请: { text: '您尚未申请开通分销', button: '前往申请开通', page: 'zelpsp_apply' },
  审核中: { text: '您的分销申请审核中，请耐心等待' },
  禁用: { text: '您的分销功能已被禁用', button: '联系客服', page: 'zelsts_support' },
};

function StatePanel({ text, button, page, width = 180, onClick }: PanelProps) {
  const { p } = usePage();
  const s = useStyles();
  // Stays undefined for a panel without a page. A passed onClick takes precedence over it.
  const goOn = page && (() => p.app.goToPappUrl(page));
  return (
    <Notice icon="share" text={text}>
      {button !== undefined && (
        <View style={s.way}>
          <Button width={width} height={36} onClick={onClick ?? goOn}>
            {button}
          </Button>
        </View>
      )}
    </Notice>
  );
}

const useStyles = partStyles((pm) => ({
  body: { flex: 1, backgroundColor: '#f2f2f2' },
  end: { paddingBottom: pm(20) },
  way: { marginTop: pm(10) },
  head: { height: pm(160), ...gradient('135deg', ...theme.accentGradient) },
  person: { flexDirection: 'row', alignItems: 'center', gap: pm(8), marginTop: pm(24), marginLeft: pm(12) },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: pm(60),
    height: pm(60),
  },
  words: { gap: pm(5) },
  name: { maxWidth: pm(90), fontSize: pm(14), fontWeight: 'bold', color: '#ffffff' },
  note: { fontSize: pm(11), color: '#ffffff' },
}));
