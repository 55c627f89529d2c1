/*
 * Draws the avatar and contribution value of a member on the brand colour, with room below for
 * whatever a page adds. The log page puts its exchange button there, while the exchange list adds
 * nothing. It loads nothing and waits for the member from its page.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Avatar } from '@/blocks/shared/member/avatar';
import { labelled } from '@/blocks/shared/values/labelled';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { MemberRecord } from '@/records/member';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

interface Props {
  /** Null until it is known. */
  member: MemberRecord | null;
  /** Stands below. */
  children?: ReactNode;
}

/** The red head of a page about what the member has contributed. */
export function ContributionBand({ member, children }: Props) {
  const { t } = usePage();
  const s = useStyles();
  // The line is drawn without a member too, and the children do not depend on one. The linked user
  // record may be missing, in which case Avatar gets no source.
  return (
    <View style={s.band}>
      <View style={s.line}>
        {member && (
          <>
            <Avatar source={member.data.siteuser_id__toone?._display_avatar} size={50} />
            <Txt lines={2} style={s.text}>
              {labelled(t('我的贡献值:'), member.data.con)}
            </Txt>
          </>
        )}
      </View>
      {children}
    </View>
  );
}

/**
 * The minHeight keeps the room of the line while the member is null, so the children do not jump
 * down later. Two lines of text take 44 and fit into the 50.
 */
const useStyles = partStyles((pm) => ({
  band: { gap: pm(15), padding: pm(20), backgroundColor: theme.colors.brand },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(12), minHeight: pm(50) },
  text: { flex: 1, fontSize: pm(16), lineHeight: pm(22), fontWeight: 'bold', color: '#ffffff' },
}));
