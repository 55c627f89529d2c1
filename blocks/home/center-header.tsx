/*
 * Draws the top of the member centre: a toolbar, the sign-in prompt or the member's identity with
 * the state of certification, and three figures about the member's works. The parts keep no state
 * and load nothing. `open` and `tell` are called while rendering and return the handler for a
 * later tap, so a handler carries the page or the sentence of the render that made it.
 */
import { Text, View } from 'react-native';

import { CountBadge } from '@/blocks/components/count-badge';
import { Avatar } from '@/blocks/shared/member/avatar';
import { memberKind } from '@/blocks/shared/member/member';
import { Card } from '@/blocks/shared/page/cards';
import type { PageName } from '@/config/pages';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { MemberRecord, MemberSummary } from '@/records/member';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

/** Gives what opens a page. */
export type Open = (page: PageName) => Handler;

/**
 * `messages` may be undefined and goes to the badge as it is. The background is the caller's, so
 * it is added to the static style here.
 */
export function Toolbar({ messages, color, open }: { messages?: number; color: string; open: Open }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={[s.toolbar, { backgroundColor: color }]}>
      <Press accessibilityLabel={t('消息')} onClick={open('zeluser_message')}>
        <Icon name="comment" size={pm(24)} />
        <View style={s.messages}>
          <CountBadge value={messages} fontSize={9} lineHeight={11} />
        </View>
      </Press>
      <Press accessibilityLabel={t('设置')} onClick={open('zelsts_settings')}>
        <Icon name="settings" size={pm(24)} />
      </Press>
    </View>
  );
}

/**
 * Uses the same row style and avatar size as `Identity`, so the header keeps its shape when a
 * visitor signs in.
 */
export function SignIn({ onClick }: { onClick: Handler }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.person} onClick={onClick}>
      <Avatar size={55} />
      <Txt style={s.name}>{t('注册/登录')}</Txt>
    </Press>
  );
}

export function Identity({ member, open }: { member: MemberRecord; open: Open }) {
  const { t } = usePage();
  const s = useStyles();
  // Two names are in play: `name` on the member record is shown as the code after 编码：, while the
  // nickname belongs to the linked site user. That user may be absent, hence the optional access
  // below.
  const { name, siteuser_id__toone: person } = member.data;
  return (
    <View style={s.identity}>
      <Press style={[s.person, s.known]} onClick={open('siteuser_setting')}>
        <Avatar source={person?._display_avatar} size={55} />
        <View style={s.words}>
          <Txt lines={1} style={s.name}>
            {t(person?.nickname)}
          </Txt>
          <Txt lines={1} style={s.quiet}>
            {t('编码：')}
            {t(name)}
          </Txt>
        </View>
      </Press>
      <Certification member={member} open={open} />
    </View>
  );
}

/** A badge for certified members; for others, the way to their application. */
function Certification({ member, open }: { member: MemberRecord; open: Open }) {
  const { pm, t } = usePage();
  const s = useStyles();
  const { enterprise, certified } = memberKind(member);
  // Asked before the kind of member, because the badge is the same for persons and enterprises. It
  // is a plain view and does not react to taps.
  if (certified)
    return (
      <View style={s.pill}>
        <Icon name="certified" size={pm(12)} color={theme.colors.accent} />
        <Txt style={s.pillText}>{t('已认证')}</Txt>
      </View>
    );
  // Whoever is not an enterprise goes to the personal form. Target and wording follow the same
  // flag and have to change together.
  return (
    <Press style={s.pill} onClick={open(enterprise ? 'enterpriseapply' : 'userapply')}>
      <Txt lines={1} style={s.pillText}>
        {t(enterprise ? '前往企业认证' : '前往个人认证')}
      </Txt>
      <Icon name="chevron-right" size={pm(12)} color={theme.colors.quiet} />
    </Press>
  );
}

interface FiguresProps {
  summary: MemberSummary | null;
  /** Gives what says a figure in full. */
  tell: (text: string) => Handler;
}

/** How often others did something with the member's works. */
export function Figures({ summary, tell }: FiguresProps) {
  const s = useStyles();
  // Tells "not known yet" from "none": without a summary the result is '', a summary that lacks
  // the field gives '0', and a count of 286 gives '286'.
  const count = (value?: number) => (summary ? String(value ?? 0) : '');
  const likes = count(summary?.like_count);
  const shares = count(summary?.share_count);
  const favorites = count(summary?.favorite_count);
  // The sentences are built even while the counts are ''. They then read 共获得个赞, with no number, so
  // the handler from `tell` must not show them before the summary is there.
  return (
    <View style={s.figures}>
      <Figure icon="like" size={20} label="点赞" count={likes} onClick={tell(`共获得${likes}个赞`)} />
      <Figure icon="share" size={20} label="分享" count={shares} onClick={tell(`共被分享${shares}次`)} />
      <Figure icon="star" size={24} label="收藏" count={favorites} onClick={tell(`共被收藏${favorites}次`)} />
    </View>
  );
}

/**
 * `count` is text, not a number, so that '' can stand for a count still unknown. `size` is set per
 * icon: the star is drawn at 24, the others at 20.
 */
interface FigureProps {
  icon: IconName;
  size: number;
  label: string;
  count: string;
  onClick: Handler;
}

function Figure({ icon, size, label, count, onClick }: FigureProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  // The label uses React Native's `Text` with font scaling off, so the system's font setting does
  // not enlarge it inside a card of fixed height. The count is not put through `t`, since it holds
  // digits or nothing.
  return (
    <Card style={s.figure} onClick={onClick}>
      <Icon name={icon} size={pm(size)} color={theme.colors.accent} />
      <View style={s.figureWords}>
        <Text allowFontScaling={false} style={s.quiet}>
          {t(label)}
        </Text>
        <Txt lines={1} style={s.count}>
          {count}
        </Txt>
      </View>
    </Card>
  );
}

/**
 * `messages` is positioned absolutely, so the badge lies over the icon's corner without widening
 * the press area's layout. The pill's radius of 11 is half its height of 22, which makes its ends
 * round. The count's `minWidth` holds its place while it is empty, so icon and label shift less
 * when the number arrives.
 */
const useStyles = partStyles((pm) => ({
  toolbar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: pm(16),
    height: pm(40),
    paddingRight: pm(16),
  },
  messages: { position: 'absolute', top: -pm(3), right: -pm(4) },

  identity: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  person: { flexDirection: 'row', alignItems: 'center', gap: pm(12) },
  known: { width: pm(200) },
  words: { flexShrink: 1, gap: pm(5) },
  name: { fontSize: pm(16), fontWeight: 'bold' },
  quiet: { fontSize: pm(11), color: theme.colors.quiet },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(2),
    height: pm(22),
    paddingHorizontal: pm(8),
    borderRadius: pm(11),
    backgroundColor: theme.colors.card,
  },
  pillText: { fontSize: pm(10) },

  figures: { flexDirection: 'row', justifyContent: 'space-between' },
  figure: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(8),
    width: pm(93),
    height: pm(50),
  },
  figureWords: { gap: pm(2) },
  count: { minWidth: pm(28), fontSize: pm(12), fontWeight: 'bold' },
}));
