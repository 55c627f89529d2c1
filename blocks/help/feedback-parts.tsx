/*
 * Two pieces from which a feedback card is put together: a head line with number and state, and a
 * box with the reply. Both take their styles from the one sheet at the end, with sizes scaled by
 * pm.
 */
import { View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Feedback } from '@/records/feedback';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';
import { Txt } from '@/toolkit/views/text';

/** The number of a feedback, and what has become of it. */
export function FeedbackHead({ feedback: { id, data } }: { feedback: ServerRecord<Feedback> }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.head}>
      <Icon name="comment" size={pm(20)} color={theme.colors.accent} />
      <Txt style={s.number}>{id}</Txt>
      <Txt style={s.state}>{t(data._state_display)}</Txt>
    </View>
  );
}

/** What the tenant has answered, if it has. */
export function FeedbackReply({ text }: { text: string }) {
  const { t } = usePage();
  const s = useStyles();
  // Returns after the hooks, since React needs them called in the same order on each render. An
  // empty reply leaves no empty grey box behind.
  if (!text) return null;
  return (
    <Txt style={s.reply}>
      {t('回复：')}
      {text}
    </Txt>
  );
}

/**
 * Declared below its users, which works because they call it when rendering, after the module has
 * been evaluated.
 */
const useStyles = partStyles((pm) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
  number: { flex: 1, fontSize: pm(12), color: '#666666' },
  state: { fontSize: pm(12), color: theme.colors.accent },
  reply: {
    padding: pm(8),
    borderRadius: pm(5),
    overflow: 'hidden',
    backgroundColor: '#f8f8f8',
    fontSize: pm(11),
    lineHeight: pm(18),
    color: '#666666',
  },
}));
