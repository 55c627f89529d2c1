/*
 * Draws a member as one row, with avatar and name at the left and the caller's controls at the
 * right. The controls stand outside the area that opens the profile, so the two have separate
 * taps.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { Avatar } from '@/blocks/shared/member/avatar';
import { publicName } from '@/blocks/shared/values/public-name';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { PublicPerson } from '@/records/member';
import { theme } from '@/toolkit/theme';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

import { openMember } from './actions';

interface Props {
  id: number;
  /**
   * May be missing: the tap goes by `id` and still works.
   */
  person: PublicPerson | null | undefined;
  /** How many fans the member has. */
  fans?: number;
  /** What can be done, at the right end. */
  children: ReactNode;
}

/** A member in a list; a tap opens the profile. */
export function MemberRow({ id, person, fans, children }: Props) {
  const { p, t } = usePage();
  const s = useStyles();
  // `fans` is compared with undefined, so that a member with 0 fans still gets the line.
  return (
    <View style={s.row}>
      <Press style={s.member} onClick={() => openMember(p, id)}>
        <Avatar source={qiniu(person?._display_avatar, 'e,100,100')} size={36} />
        <View style={s.words}>
          <Txt lines={1} style={s.name}>
            {t(publicName(person))}
          </Txt>
          {fans !== undefined && <Txt lines={1} style={s.fans}>{`${t('粉丝·')}${fans}`}</Txt>}
        </View>
      </Press>
      {children}
    </View>
  );
}

/**
 * `member` takes the full height, so the tap area is 56 high and not just the 36 of the avatar.
 * Its parts shrink, so a long name is cut before it pushes the controls out.
 */
const useStyles = partStyles((pm) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: pm(10),
    height: pm(56),
    paddingHorizontal: pm(12),
  },
  member: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: pm(10), height: '100%' },
  words: { flexShrink: 1, maxWidth: pm(170), gap: pm(3) },
  name: { fontSize: pm(13) },
  fans: { fontSize: pm(10), color: theme.colors.quiet },
}));
