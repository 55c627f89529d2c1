/*
 * Draws one customer of a distributor as a card, with the person and the distribution state above
 * a hairline and the id and time of registration below it. It loads nothing and keeps no state of
 * its own. The id comes from the record itself, so it can be shown even when the person joined to
 * it is missing.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { Avatar } from '@/blocks/shared/member/avatar';
import { ListCard } from '@/blocks/shared/page/cards';
import { Tag } from '@/blocks/shared/page/tag';
import { labelled } from '@/blocks/shared/values/labelled';
import { publicName } from '@/blocks/shared/values/public-name';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { DownlineMember } from '@/records/distribution';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Txt } from '@/toolkit/views/text';

interface Props {
  customer: DownlineMember;
  /** Puts the masked number beside the name. */
  withMobile?: boolean;
  onClick?: Handler;
}

/** Somebody below the distributor. */
export function CustomerCard({ customer, withMobile, onClick }: Props) {
  const { t } = usePage();
  const s = useStyles();
  // person can be undefined: its fields are read with ?., and publicName is handed the whole of it
  // and has to cope with that.
  const { siteuser_id, siteuser_id__toone: person } = customer;
  return (
    <ListCard onClick={onClick}>
      <View style={s.line}>
        <Avatar source={person?._display_avatar} size={40} />
        <View style={s.words}>
          <View style={s.line}>
            <Txt lines={1} style={s.name}>
              {t(publicName(person))}
            </Txt>
            {withMobile && <Txt style={s.quiet}>{t(person?._hide_mobile)}</Txt>}
          </View>
          <View style={s.line}>
            <Tag>{labelled(t('分销：'), t(person?._display_pshop_state))}</Tag>
          </View>
        </View>
      </View>
      <View style={s.ends}>
        <Txt style={s.quiet}>{labelled(t('用户ID：'), siteuser_id)}</Txt>
        <Txt style={s.quiet}>{labelled(t('注册时间：'), dateformat(person?.created, 'datetime'))}</Txt>
      </View>
    </ListCard>
  );
}

/**
 * line sets the picture beside the words and also forms the rows within them. words takes the
 * width that the picture leaves, and name may shrink, so a long name is cut to one line and leaves
 * room for the mobile number.
 */
const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(8) },
  words: { flex: 1, gap: pm(5) },
  name: { flexShrink: 1, fontSize: pm(13), fontWeight: 'bold' },
  ends: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: pm(8),
    borderTopWidth: 1,
    borderTopColor: theme.colors.hairline,
  },
  quiet: { fontSize: pm(10), color: theme.colors.quiet },
}));
