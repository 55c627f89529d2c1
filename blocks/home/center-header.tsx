import { StyleSheet, Text, View } from 'react-native';

import { CountBadge } from '@/blocks/components/count-badge';
import { Avatar } from '@/blocks/shared/member/avatar';
import { memberKind } from '@/blocks/shared/member/member';
import type { PageName } from '@/config/pages';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon, type IconName } from '@/page-runtime/views/icon';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';
import type { MemberRecord, MemberSummary } from '@/records/member';

/** Gives what opens a page. */
export type Open = (page: PageName) => Handler;

export function Toolbar({ messages, color, open }: { messages?: number; color: string; open: Open }) {
  const { pm, t } = usePage();
  return (
    <View
      style={[styles.toolbar, { backgroundColor: color, height: pm(40), paddingRight: pm(16), gap: pm(16) }]}
    >
      <Press accessibilityLabel={t('消息')} onClick={open('zeluser_message')}>
        <Icon name="comment" size={pm(24)} />
        <View style={{ position: 'absolute', top: -pm(3), right: -pm(4) }}>
          <CountBadge value={messages} fontSize={9} lineHeight={11} />
        </View>
      </Press>
      <Press accessibilityLabel={t('设置')} onClick={open('zelsts_settings')}>
        <Icon name="settings" size={pm(24)} />
      </Press>
    </View>
  );
}

export function SignIn({ onClick }: { onClick: Handler }) {
  const { pm, t } = usePage();
  return (
    <Press style={[styles.line, { gap: pm(12) }]} onClick={onClick}>
      <Avatar size={55} />
      <Txt style={{ fontSize: pm(16), fontWeight: 'bold' }}>{t('注册/登录')}</Txt>
    </Press>
  );
}

export function Identity({ member, open }: { member: MemberRecord; open: Open }) {
  const { pm, t } = usePage();
  const { name, siteuser_id__toone: person } = member.data;
  return (
    <View style={[styles.line, { justifyContent: 'space-between' }]}>
      <Press style={[styles.line, { width: pm(200), gap: pm(12) }]} onClick={open('siteuser_setting')}>
        <Avatar source={person?._display_avatar} size={55} />
        <View style={{ flexShrink: 1, gap: pm(5) }}>
          <Txt lines={1} style={{ fontSize: pm(16), fontWeight: 'bold' }}>
            {t(person?.nickname)}
          </Txt>
          <Txt lines={1} style={{ fontSize: pm(11), color: theme.colors.quiet }}>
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
  const { enterprise, certified } = memberKind(member);
  const pill = [styles.line, styles.pill, { height: pm(22), paddingHorizontal: pm(8), gap: pm(2) }];
  const text = { fontSize: pm(10) };
  if (certified)
    return (
      <View style={pill}>
        <Icon name="certified" size={pm(12)} color={theme.colors.accent} />
        <Txt style={text}>{t('已认证')}</Txt>
      </View>
    );
  return (
    <Press style={pill} onClick={open(enterprise ? 'enterpriseapply' : 'userapply')}>
      <Txt lines={1} style={text}>
        {t(enterprise ? '前往企业认证' : '前往个人认证')}
      </Txt>
      <Icon name="chevron-right" size={pm(12)} color={theme.colors.quiet} />
    </Press>
  );
}

/** How often others did something with the member's works; `tell` gives what says it in full. */
export function Figures({
  summary,
  tell,
}: {
  summary: MemberSummary | null;
  tell: (text: string) => Handler;
}) {
  const count = (value?: number) => (summary ? String(value ?? 0) : '');
  const likes = count(summary?.like_count);
  const shares = count(summary?.share_count);
  const favorites = count(summary?.favorite_count);
  return (
    <View style={styles.figures}>
      <Figure icon="like" size={20} label="点赞" count={likes} onClick={tell(`共获得${likes}个赞`)} />
      <Figure icon="share" size={20} label="分享" count={shares} onClick={tell(`共被分享${shares}次`)} />
      <Figure icon="star" size={24} label="收藏" count={favorites} onClick={tell(`共被收藏${favorites}次`)} />
    </View>
  );
}

interface FigureProps {
  icon: IconName;
  size: number;
  label: string;
  count: string;
  onClick: Handler;
}

function Figure({ icon, size, label, count, onClick }: FigureProps) {
  const { pm, t } = usePage();
  const tile = { width: pm(93), height: pm(50), borderRadius: pm(theme.radius), gap: pm(8) };
  return (
    <Press style={[styles.line, styles.figure, tile]} onClick={onClick}>
      <Icon name={icon} size={pm(size)} color={theme.colors.accent} />
      <View style={{ gap: pm(2) }}>
        <Text allowFontScaling={false} style={{ fontSize: pm(11), color: theme.colors.quiet }}>
          {t(label)}
        </Text>
        <Txt lines={1} style={{ width: pm(28), fontSize: pm(12), fontWeight: 'bold' }}>
          {t(count)}
        </Txt>
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  toolbar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  line: { flexDirection: 'row', alignItems: 'center' },
  pill: { borderRadius: 999, backgroundColor: theme.colors.card },
  figures: { flexDirection: 'row', justifyContent: 'space-between' },
  figure: { justifyContent: 'center', backgroundColor: theme.colors.card },
});
