/*
 * Draws the top of an account page for two kinds of people. A visitor gets a whole page that
 * invites to sign in; a member gets a taller field with avatar, nickname, badges, a message button
 * and a row of figures. Both stand on the same red field. The data comes in by props and nothing
 * is loaded or kept here, so the caller decides which of the two to show and when to refresh. Taps
 * either run the handler that was passed in or open another page through `p.app.goToPappUrl`.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { priceformat } from '@/api/filters';
import { StatusSpacer } from '@/blocks/components/status-spacer';
import { Avatar } from '@/blocks/shared/member/avatar';
import { Button, IconButton } from '@/blocks/shared/page/button';
import { Figure } from '@/blocks/shared/page/figure';
import { Tag } from '@/blocks/shared/page/tag';
import type { PageName } from '@/config/pages';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { AccountSummary } from '@/records/account';
import type { Customer, SiteUser } from '@/records/member';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

/** A red field from the top edge of the screen on; its height is in design units. */
export function Header({ height, children }: { height: number; children?: ReactNode }) {
  // The height is fixed, so the status spacer and the children share it. It is scaled here, which
  // is why callers pass bare numbers such as 150 or 200; a caller that scaled its number too would
  // scale it twice.
  const { pm } = usePage();
  const s = useStyles();
  return (
    <View style={[s.header, { height: pm(height) }]}>
      <StatusSpacer />
      {children}
    </View>
  );
}

/**
 * The top row and the button in the middle run the same `onLogin`, so both ways in behave alike.
 * The avatar gets no source here, as there is nobody to show yet.
 */
export function Visitor({ onLogin }: { onLogin: Handler }) {
  const { p, pm, t } = usePage();
  const s = useStyles();
  // A plain function that returns elements, not a component: a component defined inside another
  // would be a new type at each render, and React would mount its views afresh each time. `label`
  // is the untranslated text.
  const link = (label: string, page: PageName) => (
    <Press onClick={() => p.app.goToPappUrl(page)}>
      <Txt style={s.link}>{t(label)}</Txt>
    </Press>
  );
  return (
    <View style={s.page}>
      <Header height={150}>
        <Press style={[s.top, s.grow]} onClick={onLogin}>
          <Avatar size={45} />
          <Txt lines={1} style={s.name}>
            {t('点击登录')}
          </Txt>
        </Press>
      </Header>
      <View style={s.invitation}>
        <Icon name="user" size={pm(68)} color="#dddddd" />
        <Txt style={s.quiet}>{t('您尚未登录，点击前往登录')}</Txt>
        <Button width={140} onClick={onLogin}>
          点击登录
        </Button>
        <View style={s.links}>
          {link('应用设置', 'zelsts_settings')}
          {link('关于信息', 'zelsts_about')}
        </View>
      </View>
    </View>
  );
}

/** Who is signed in, and what they have. */
export function MemberHeader({ member, summary }: { member: Customer; summary: AccountSummary }) {
  // The person hangs below the customer record and may be missing. Hence the `?.` at each reading:
  // without a person the name stays empty and the distributor tag is left out, while the rest of
  // the header still shows.
  const { p, t } = usePage();
  const s = useStyles();
  const person = member.siteuser_id__toone;
  // Zero and a missing count take the same way: 3 unread give "消息(3)", while 0 or undefined give
  // the plain "消息中心".
  const unread = summary.message_unread_count;
  const openProfile = () => p.app.goToPappUrl('zelaccount_settings');
  // The extra 50 units over the visitor's 150 make room for the wallet, which sits at the lower
  // end of this field.
  return (
    <Header height={200}>
      <View style={s.top}>
        <Press accessibilityLabel={t('账号设置')} onClick={openProfile}>
          <Avatar source={person?._display_avatar} size={45} />
        </Press>
        <View style={s.grow}>
          <View style={s.line}>
            <Press style={s.nickname} onClick={openProfile}>
              <Txt lines={1} style={s.name}>
                {person?.nickname}
              </Txt>
            </Press>
            {isDistributor(person) && <Tag color="#ffffff">分销员</Tag>}
            <IconButton
              icon="settings"
              label="设置"
              color="#ffffff"
              onClick={() => p.app.goToPappUrl('zelsts_settings')}
            />
          </View>
          <Vip cards={summary.member_card_count} />
        </View>
        <Press style={s.messages} onClick={() => p.app.goToPappUrl('zeluser_message')}>
          <Txt lines={1} style={s.messagesText}>
            {unread ? `${t('消息')}(${unread})` : t('消息中心')}
          </Txt>
        </Press>
      </View>
      <Wallet member={member} summary={summary} />
    </Header>
  );
}

/**
 * Both conditions must hold: a shop with `pshop_open` set but a state other than 'open' does not
 * count. `Boolean` matters where the result stands before `&&` in JSX, since React Native throws
 * on a bare 0 or other text outside a text view.
 */
export const isDistributor = (person: SiteUser | null | undefined) =>
  Boolean(person?.pshop_open && person.pshop_state === 'open');

/**
 * One count decides the icon's colour, the label and its style together, so the three cannot
 * disagree. No cards and an unknown count look the same.
 */
function Vip({ cards }: { cards?: number }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.line}>
      <Icon name="vip" size={pm(14)} color={cards ? '#FAE7C3' : '#EDEDED'} />
      <Txt style={[s.vip, cards ? s.isVip : s.isNotVip]}>{t(cards ? '尊贵VIP' : '未开通VIP')}</Txt>
    </View>
  );
}

function Wallet({ member, summary }: { member: Customer; summary: AccountSummary }) {
  const { p } = usePage();
  const s = useStyles();
  // Called as a function for the same reason as `link` above. An undefined value is handed on as
  // it is; what stands for it is up to `Figure`.
  const figure = (label: string, value: string | number | undefined, page: PageName) => (
    <Figure
      style={s.figure}
      color="#ffffff"
      label={label}
      value={value}
      onClick={() => p.app.goToPappUrl(page)}
    />
  );
  // Two figures, or four when `zelcard` is set for the account. Each takes a quarter of the width,
  // so with two the right half stays empty. The `!!` keeps a falsy value such as 0 from being
  // rendered itself, and a missing card count is shown as 0.
  return (
    <View style={s.wallet}>
      {figure('余额', priceformat(member.siteuser_id__toone?.pshop_money, 'int'), 'zelcharge_walletitem')}
      {figure('积分', member.credit, 'zelcredit_history')}
      {!!summary.brellixs?.zelcard && (
        <>
          {figure('会员卡', summary.member_card_count ?? 0, 'zelcard_list')}
          {figure('成长值', member.growth, 'zelcard_growthhistory')}
        </>
      )}
    </View>
  );
}

/**
 * Some values depend on each other. The negative right margin of `messages` cancels the padding of
 * `top`, so the button touches the edge of the screen, and only its left corners are round; change
 * both together. The automatic top margin of `wallet` pushes it down within the fixed height of
 * the header. `nickname` may shrink and has a maximum width, so a long name is cut before it can
 * push the tag and the settings button away.
 */
const useStyles = partStyles((pm) => ({
  header: { backgroundColor: theme.colors.accent, ...gradient('135deg', ...theme.accentGradient) },
  top: { flexDirection: 'row', alignItems: 'center', gap: pm(10), padding: pm(15) },
  grow: { flex: 1, gap: pm(6) },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
  nickname: { flexShrink: 1, maxWidth: pm(90) },
  name: { fontSize: pm(15), fontWeight: 'bold', color: '#ffffff' },
  vip: {
    paddingHorizontal: pm(7),
    borderRadius: pm(8),
    overflow: 'hidden',
    fontSize: pm(9),
    paddingVertical: pm(1),
  },
  isVip: { color: '#8a5a2b', backgroundColor: '#EDBD88', ...gradient('90deg', '#FAE7C3', '#EDBD88') },
  isNotVip: { color: '#666666', backgroundColor: '#EDEDED', ...gradient('90deg', '#EDEDED', '#CFCFCF') },
  messages: {
    marginRight: -pm(15),
    paddingLeft: pm(12),
    paddingRight: pm(10),
    paddingVertical: pm(5),
    borderTopLeftRadius: pm(14),
    borderBottomLeftRadius: pm(14),
    backgroundColor: 'rgba(255, 255, 255, 0.25)',
  },
  messagesText: { fontSize: pm(11), color: '#ffffff' },

  /** A card lies over what is below it. */
  wallet: { flexDirection: 'row', marginTop: 'auto', marginBottom: pm(38) },
  figure: { width: '25%', paddingVertical: pm(5) },

  page: { flex: 1, backgroundColor: theme.colors.page },
  invitation: { flex: 1, alignItems: 'center', gap: pm(20), paddingTop: pm(70) },
  quiet: { fontSize: pm(12), color: theme.colors.quiet },
  links: { flexDirection: 'row', gap: pm(24) },
  link: { padding: pm(5), fontSize: pm(11), color: theme.colors.quiet },
}));
