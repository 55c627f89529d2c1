/*
 * Draws the top of a member's profile. ProfileHead is the frame: a dark field with the bar above,
 * a slot for the member in the middle and a slot for tabs at the foot. MemberFigures is made for
 * that middle slot, and puts Person above the counts and the buttons. Nothing here loads or stores
 * anything: the profile, the relation and nearly all tap handlers come from the caller, so a
 * changed count or relation shows only when new props arrive.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { Avatar } from '@/blocks/shared/member/avatar';
import { Button, IconButton } from '@/blocks/shared/page/button';
import { Figure } from '@/blocks/shared/page/figure';
import { labelled } from '@/blocks/shared/values/labelled';
import { publicName } from '@/blocks/shared/values/public-name';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { FollowType } from '@/records/community';
import type { Profile } from '@/records/profile';
import { ComNavBar } from '@/runtime/navigation-bar';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Txt } from '@/toolkit/views/text';

interface HeadProps {
  onMore: Handler;
  /** What is known of the member. */
  children: ReactNode;
  /** Stands at its foot. */
  tabs: ReactNode;
}

/** The dark field at the top of a profile, with the way back and what else can be done. */
export function ProfileHead({ onMore, children, tabs }: HeadProps) {
  const s = useStyles();
  return (
    <View style={s.head}>
      <ComNavBar
        showChildren
        theme="dark"
        statusBarBackgroundColor="transparent"
        systemBottomBarStyleType="translucent"
      >
        <View style={s.bar}>
          <IconButton icon="more" label="更多" size={24} color="#ffffff" onClick={onMore} />
        </View>
      </ComNavBar>
      <View style={s.member}>{children}</View>
      <View style={s.tabs}>{tabs}</View>
    </View>
  );
}

interface MemberProps {
  member: Profile;
  /**
   * Decides which buttons appear, and is not worked out from `member`, so the caller must keep the
   * two about the same person.
   */
  relation: FollowType;
  /** Opens one of the lists that are counted. */
  onList: (tab: 'follows' | 'fans') => Handler;
  onChat: Handler;
  /**
   * Serves both the follow and the unfollow button. It is not told which one was tapped, so the
   * handler has to go by the relation itself.
   */
  onFollow: Handler;
}

/**
 * For 'self' the only button edits the profile. Any other relation gives the chat button, joined
 * by follow for 'follow' or by unfollow for 'followed'. A value outside these three would leave
 * chat alone.
 */
export function MemberFigures({ member, relation, onList, onChat, onFollow }: MemberProps) {
  const { p } = usePage();
  const s = useStyles();
  // An outlined button is given white to stand out on the dark field; without a look, `color` is
  // undefined and the button's own colour applies.
  const button = (text: string, onClick: Handler, look?: 'outlined') => (
    <Button look={look} width={64} height={20} color={look && '#ffffff'} onClick={onClick}>
      {text}
    </Button>
  );
  // The third figure is a sum: 12 likes and 5 stars read as 17. It has no tap, since `onList`
  // knows only follows and fans.
  return (
    <>
      <Person member={member} />
      <View style={s.figures}>
        <Figure color="#ffffff" value={member.follows_count} label="关注" onClick={onList('follows')} />
        <Figure color="#ffffff" value={member.fans_count} label="粉丝" onClick={onList('fans')} />
        <Figure color="#ffffff" value={member.likes_count + member.stars_count} label="获赞与收藏" />
        <View style={s.buttons}>
          {relation !== 'self' && button('私信', onChat, 'outlined')}
          {relation === 'follow' && button('关注', onFollow)}
          {relation === 'self' &&
            button('编辑资料', () => p.app.goToPappUrl('zelaccount_settings'), 'outlined')}
          {relation === 'followed' && button('取消关注', onFollow, 'outlined')}
        </View>
      </View>
    </>
  );
}

/**
 * Each entry pairs an icon name with a word that is still to be translated. The `default` entry
 * serves members whose sex is not given as male or female.
 */
const sexes = { male: ['man', '男'], female: ['woman', '女'], default: ['user', '未知'] } as const;

function Person({ member }: { member: Profile }) {
  const { pm, t } = usePage();
  const s = useStyles();
  // The joined person may be absent, hence the `?.` below; the ID line reads from `member` and
  // does not depend on it.
  const person = member.siteuser_id__toone;
  const [icon, sex] = sexes[member.sex] ?? sexes.default;
  return (
    <View style={s.line}>
      <View style={s.ring}>
        <Avatar source={qiniu(person?._display_avatar, 'e,200,200')} size={58} />
      </View>
      <View style={s.words}>
        <Txt lines={1} style={s.name}>
          {t(publicName(person))}
        </Txt>
        <Txt lines={1} style={s.id}>
          {labelled(t('个人 ID: '), member.siteuser_id)}
        </Txt>
        <View style={s.chip}>
          <Icon name={icon} size={pm(9)} color="#ffffff" />
          <Txt style={s.sex}>{t(sex)}</Txt>
        </View>
      </View>
    </View>
  );
}

/**
 * The head has a fixed height, and `member` takes what the bar and the tabs leave of it, so taller
 * tabs squeeze the figures. The ring is a circle because an avatar of 58 and a border of 1 on each
 * side make 60, twice its radius of 30. Change these together, as also the chip's height of 14 and
 * its radius of 7.
 */
const useStyles = partStyles((pm) => ({
  head: {
    height: pm(240),
    backgroundColor: '#4d5a73',
    ...gradient('160deg', '#8a6f7d', '#4d5a73', '#2c3242'),
  },
  bar: { width: '100%', alignItems: 'flex-end', paddingRight: pm(14) },
  member: { flex: 1, justifyContent: 'space-evenly', paddingHorizontal: pm(14), paddingBottom: pm(4) },
  tabs: {
    borderTopLeftRadius: pm(theme.radius),
    borderTopRightRadius: pm(theme.radius),
    backgroundColor: theme.colors.card,
  },

  line: { flexDirection: 'row', alignItems: 'center', gap: pm(12) },
  ring: { borderRadius: pm(30), borderWidth: pm(1), borderColor: '#ffffff' },
  words: { flex: 1, gap: pm(4) },
  name: { fontSize: pm(15), fontWeight: 'bold', color: '#ffffff' },
  id: { fontSize: pm(10), color: '#d8d8d8' },
  chip: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(3),
    height: pm(14),
    paddingHorizontal: pm(6),
    borderRadius: pm(7),
    backgroundColor: '#ffffff33',
  },
  sex: { fontSize: pm(9), color: '#ffffff' },

  /** Beside long figures the buttons have no room, and stand below them. */
  figures: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: pm(12), rowGap: pm(6) },
  buttons: { flexGrow: 1, flexDirection: 'row', justifyContent: 'flex-end', gap: pm(6) },
}));
