import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Avatar } from '@/blocks/shared/member/avatar';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { Txt } from '@/toolkit/views/text';

interface Props {
  /** What the member has: a balance, points, a coupon. */
  value: string | number;
  label: string;
  /** The member's picture, or null for a member without one; none shows when it is left out. */
  avatar?: string | null;
  /** Buttons at the right end; then the rest moves to the left. */
  children?: ReactNode;
}

/** The pale head of a page about something that the member has. A card may begin in its lower edge. */
export function BalanceBand({ value, label, avatar, children }: Props) {
  const { t } = usePage();
  const s = useStyles();
  const figure = (
    <Txt lines={2} style={[s.value, String(value).length > 12 && s.words]}>
      {t(value)}
    </Txt>
  );
  const caption = (
    <View style={s.caption}>
      {avatar !== undefined && <Avatar source={avatar} size={20} />}
      <Txt style={s.label}>{t(label)}</Txt>
    </View>
  );
  if (!children)
    return (
      <View style={[s.band, s.centred]}>
        {figure}
        {caption}
      </View>
    );
  return (
    <View style={[s.band, s.line]}>
      <View style={s.left}>
        {caption}
        {figure}
      </View>
      <View style={s.buttons}>{children}</View>
    </View>
  );
}

/** As the bar above the band, which it carries on. */
export const BAND_COLOR = '#FCEFF0';

const useStyles = partStyles((pm) => ({
  band: { minHeight: pm(107), paddingHorizontal: pm(20), backgroundColor: BAND_COLOR },
  centred: { alignItems: 'center', justifyContent: 'center', paddingBottom: pm(15), gap: pm(8) },
  /** Beside a long figure the buttons have no room, and stand below it. */
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: pm(10),
    paddingVertical: pm(15),
  },
  left: { flexGrow: 1, gap: pm(8) },
  buttons: { flexDirection: 'row', gap: pm(10) },
  caption: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
  label: { fontSize: pm(12), color: '#444444' },
  value: { fontSize: pm(24), fontWeight: 'bold' },
  words: { fontSize: pm(14), lineHeight: pm(20), textAlign: 'center' },
}));
