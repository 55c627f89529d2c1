/*
 * Draws the login page in two steps, told apart by `state.step`: first a form with a phone number
 * and a code or password, then the choice between signing in as a person or as an enterprise. The
 * screen sends no request itself: fields write to the state through `set`, and buttons start the
 * actions of loginStore through `on`. The parts below the screen get values and handlers as props,
 * so what the member enters has one home. WeChat can be chosen in either step, and its question
 * lies in a popup over the page.
 */
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { ImageCheckbox } from '@/blocks/components/image-checkbox';
import { TabStrip } from '@/blocks/components/tab-strip';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { APP_ICON_KEY, APP_NAME } from '@/config/build';
import { defineScreen } from '@/frame/define-screen';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import type { Handler, Reported } from '@/toolkit/views/handler';
import { Picture } from '@/toolkit/views/picture';
import { Popup } from '@/toolkit/views/popup';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Svg } from '@/toolkit/views/svg';
import { Txt } from '@/toolkit/views/text';

import { CodeField, Field } from './fields';
import { loginStore, tabOf, type State } from './zeluser_login.store';

/**
 * Later shapes cover earlier ones, so their order matters. The green ellipse of 8.3 by 6.9 lies
 * under a white one of 7.2 by 5.9, which leaves a rim of about 1 that parts the front bubble from
 * the one behind.
 */
const WECHAT_ICON = `<svg viewBox="0 0 36 36"><circle cx="18" cy="18" r="18" fill="#07c160"/>
<path d="M15 9c-4.7 0-8.5 3.1-8.5 7 0 2.2 1.2 4.1 3.1 5.4l-.8 2.6 3-1.6c1 .3 2.1.5 3.2.5" fill="#fff"/>
<ellipse cx="15" cy="16" rx="8.5" ry="7" fill="#fff"/>
<ellipse cx="22" cy="21" rx="8.3" ry="6.9" fill="#07c160"/>
<ellipse cx="22" cy="21" rx="7.2" ry="5.9" fill="#fff"/>
<path d="M24 26.5l3.6 1.7-.7-3z" fill="#fff"/>
<g fill="#07c160"><circle cx="12.2" cy="14" r="1.1"/><circle cx="17.6" cy="14" r="1.1"/><circle cx="19.7" cy="19.8" r=".9"/><circle cx="24.3" cy="19.8" r=".9"/></g></svg>`;

/**
 * The ids are what ends up in `state.activeTab`; `as const` keeps them as the literals 'code' and
 * 'login' instead of plain strings. The names are translated only while rendering, since `t` comes
 * from the page.
 */
const tabChoices = [
  { id: 'code', name: '验证码登录' },
  { id: 'login', name: '密码登录' },
] as const;

/**
 * The empty first call takes State by hand and leaves the types of the second to inference;
 * TypeScript cannot do both in one call.
 */
export const ScreenAppkelvorazeluserlogin = defineScreen<State>()({
  type: '563814',
  ground: theme.colors.card,
  needs: ['ready'],
  workflowStoreOptionsFactory: loginStore,

  // The content is 272 wide, the same number as the 下一步 button in the bar below, which keeps the
  // two in line. Whoever changes one has to change the other.
  createStyles: (pm) => ({
    content: { width: pm(272), alignSelf: 'center', paddingVertical: pm(30) },
    logo: { width: pm(100), height: pm(100), borderRadius: pm(24), alignSelf: 'center' },
    wechat: { alignSelf: 'center', alignItems: 'center', marginTop: pm(36), gap: pm(8) },
    wechatIcon: { width: pm(36), height: pm(36) },
    quiet: { color: theme.colors.quiet, fontSize: pm(11) },
    foot: { alignItems: 'center', gap: pm(10), paddingVertical: pm(4) },
  }),

  // The step is asked twice, once for the form and once for the bar, and the two have to agree.
  // Until the settings are there, `config?.is_charge` is undefined and the hint about new accounts
  // stays away. A change reported by the popup runs closeWxLogin, just as 取消 does, so both ways
  // out take the same path.
  render: ({ state, on, set, s, t }) => {
    // Shared by the three buttons of the bar, which differ in width: one of 272 in the first step,
    // or two of 131, which take 262 and leave 10 of that width between them.
    const brand = { height: 42, color: theme.colors.brand };
    return (
      <>
        <Scroll showScrollbar bounces contentStyle={s.content}>
          <Picture source={qiniu(APP_ICON_KEY, 'e,360,360')} style={s.logo} />
          {state.step === 1 && (
            <LoginForm
              state={state}
              onTab={set('activeTab')}
              onUsername={set('username')}
              onCode={set('code')}
              onPassword={set('password')}
              onSendCode={on('sendCode')}
            />
          )}
          <Press style={s.wechat} onClick={on('askWxLogin')}>
            <Svg xml={WECHAT_ICON} style={s.wechatIcon} />
            <Txt style={s.quiet}>{t('微信登录')}</Txt>
          </Press>
        </Scroll>
        <BottomBar ground={theme.colors.card}>
          {state.step === 1 ? (
            <View style={s.foot}>
              <Button {...brand} width={272} onClick={on('login')}>
                下一步
              </Button>
              {state.config?.is_charge && <Txt style={s.quiet}>{t('未注册的手机号将自动创建账户')}</Txt>}
              <Agreement
                agreed={state.agree}
                onChange={set('agree')}
                onMemberTerms={on('openTerms', 'member')}
                onPrivacyTerms={on('openTerms', 'privacy')}
              />
            </View>
          ) : (
            <>
              <Button {...brand} width={131} onClick={on('chooseRole', 'personal')}>
                个人登录
              </Button>
              <Button {...brand} width={131} look="outlined" onClick={on('chooseRole', 'enterprise')}>
                企业登录
              </Button>
            </>
          )}
        </BottomBar>
        <Popup position="center" value={state.showWxLoginConfirm} onValueChange={on('closeWxLogin')}>
          <WechatQuestion onCancel={on('closeWxLogin')} onConfirm={on('wxLogin')} />
        </Popup>
      </>
    );
  },
});

/**
 * One setter for each value instead of `set` itself, so the form can change these four and nothing
 * else. The fields hand on a Reported text, the tabs the bare id.
 */
interface FormProps {
  state: State;
  onTab: (tab: State['activeTab']) => void;
  onUsername: (text: Reported<string>) => void;
  onCode: (text: Reported<string>) => void;
  onPassword: (text: Reported<string>) => void;
  onSendCode: Handler;
}

/**
 * Which field stands here is asked of tabOf and not read from activeTab, because a tenant without
 * codes has no tabs to switch with and must still get the password form. The two fields have
 * different keys, so a switch builds a new one; the typed password outlives that, since it is kept
 * in the state.
 */
function LoginForm({ state, onTab, onUsername, onCode, onPassword, onSendCode }: FormProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.form}>
      {state.config?.is_charge && (
        <TabStrip
          tabs={tabChoices.map(({ id, name }) => ({ id, name: t(name) }))}
          value={state.activeTab}
          look={{ strip: s.tabs, tab: s.tab, text: s.tabText, activeText: s.activeTabText }}
          onChange={onTab}
        />
      )}
      <Field icon="user" placeholder="请输入您的手机号" value={state.username} onChange={onUsername} />
      {tabOf(state) === 'code' ? (
        <CodeField
          key="code"
          placeholder="请输入验证码"
          state={state}
          onChange={onCode}
          onSend={onSendCode}
        />
      ) : (
        <Field
          key="password"
          icon="shield"
          password
          placeholder="请输入您的密码"
          value={state.password}
          onChange={onPassword}
        />
      )}
    </View>
  );
}

/**
 * The caller owns `agreed`; onChange receives the new value and has to store it, or the box stays
 * as it was.
 */
interface AgreementProps {
  agreed: boolean;
  onChange: (agreed: boolean) => void;
  onMemberTerms: Handler;
  onPrivacyTerms: Handler;
}

/**
 * The box and the words beside it both change the consent. The words know no value of their own
 * and report the opposite of the present one: true when `agreed` is false. The names of the terms
 * are presses apart, so opening them to read does not count as agreeing.
 */
function Agreement({ agreed, onChange, onMemberTerms, onPrivacyTerms }: AgreementProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={[s.line, s.agreement]}>
      <ImageCheckbox
        accessibilityLabel={t('已阅读并同意')}
        value={agreed}
        color={theme.colors.brand}
        onChange={onChange}
      />
      <Press onClick={() => onChange(!agreed)}>
        <Txt style={s.small}>{t('已阅读并同意')}</Txt>
      </Press>
      <Press onClick={onMemberTerms}>
        <Txt style={[s.small, s.link]}>{t('《用户协议》')}</Txt>
      </Press>
      <Txt style={s.small}>{t('和')}</Txt>
      <Press onClick={onPrivacyTerms}>
        <Txt style={[s.small, s.link]}>{t('《隐私协议》')}</Txt>
      </Press>
    </View>
  );
}

/**
 * Only passes the answer on; whether the popup shows is up to the screen. Of the height of 130 the
 * buttons take 38, and the line with the app grows into what the question leaves above them.
 */
function WechatQuestion({ onCancel, onConfirm }: { onCancel: Handler; onConfirm: Handler }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.dialog}>
      <Txt style={s.question}>{t('确定使用微信身份登录以下应用？')}</Txt>
      <View style={[s.line, s.app]}>
        <Picture source={qiniu(APP_ICON_KEY, 'e,93,93')} style={s.appIcon} />
        <Txt lines={1}>{t(APP_NAME)}</Txt>
      </View>
      <View style={s.line}>
        <Press style={[s.half, s.no]} onClick={onCancel}>
          <Txt>{t('取消')}</Txt>
        </Press>
        <Press style={[s.half, s.yes]} onClick={onConfirm}>
          <Txt style={s.yesText}>{t('确定')}</Txt>
        </Press>
      </View>
    </View>
  );
}

/**
 * Serves the three parts above, while the screen has styles of its own. `line` is the base of the
 * consent, the app and the button rows, so a change to it moves all three. `overflow: 'hidden'` on
 * the dialog cuts the coloured buttons to its round corners.
 */
const useStyles = partStyles((pm) => ({
  form: { marginTop: pm(30), gap: pm(12) },
  tabs: { gap: pm(20) },
  tab: { flexGrow: 0 },
  tabText: { color: '#999999', fontSize: pm(12) },
  activeTabText: { color: '#444444', fontSize: pm(16), fontWeight: '600' },

  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  agreement: { flexWrap: 'wrap', columnGap: pm(3) },
  small: { fontSize: pm(10), lineHeight: pm(20) },
  link: { color: theme.colors.brand },

  dialog: {
    width: pm(230),
    height: pm(130),
    borderRadius: pm(theme.radius),
    overflow: 'hidden',
    backgroundColor: theme.colors.card,
  },
  question: { marginTop: pm(18), textAlign: 'center', fontWeight: 'bold', fontSize: pm(12) },
  app: { flex: 1, gap: pm(8) },
  appIcon: { width: pm(24), height: pm(24), borderRadius: pm(6) },
  half: { flex: 1, height: pm(38), alignItems: 'center', justifyContent: 'center' },
  no: { backgroundColor: theme.colors.page },
  yes: { backgroundColor: '#fdf0e2' },
  yesText: { color: '#8a5a2b' },
}));
