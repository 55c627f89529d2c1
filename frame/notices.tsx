import type { ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { LOAD_FAILED } from '@/toolkit/retries';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface Props {
  icon: IconName;
  text: string;
  /** Stands below. */
  children?: ReactNode;
}

/** An icon and a few words in place of what is not there. */
export function Notice({ icon, text, children }: Props) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.notice}>
      <Icon name={icon} size={pm(60)} color="#dddddd" />
      <Txt style={s.text}>{t(text)}</Txt>
      {children}
    </View>
  );
}

/** Says that there are no rows, or no record. */
export const NothingHere = ({ text = '暂无内容' }: { text?: string }) => <Notice icon="empty" text={text} />;

export function EndOfList() {
  const { t } = usePage();
  return <Txt style={useStyles().end}>{t('已经到底了')}</Txt>;
}

/** Stands at the end of a list whose next page is loading, or was lost. */
export function MoreToCome({ failed, onRetry }: { failed: boolean; onRetry: Handler }) {
  const { t } = usePage();
  const s = useStyles();
  return failed ? (
    <Press onClick={onRetry}>
      <Txt style={s.end}>{t(LOAD_FAILED)}</Txt>
    </Press>
  ) : (
    <ActivityIndicator color={theme.colors.quiet} style={s.loading} />
  );
}

const useStyles = partStyles((pm) => ({
  notice: { alignItems: 'center', gap: pm(8), paddingTop: pm(100), paddingHorizontal: pm(30) },
  text: { color: theme.colors.quiet, fontSize: pm(12), textAlign: 'center' },
  loading: { paddingVertical: pm(12) },
  end: { color: theme.colors.quiet, fontSize: pm(11), textAlign: 'center', paddingVertical: pm(14) },
}));
