import { View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/page-runtime/theme';
import { Icon } from '@/page-runtime/views/icon';
import { Txt } from '@/page-runtime/views/text';

/** Says that there are no rows, or no record. */
export function NothingHere({ text = '暂无内容' }: { text?: string }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.empty}>
      <Icon name="empty" size={pm(64)} color="#dddddd" />
      <Txt style={s.text}>{t(text)}</Txt>
    </View>
  );
}

export function EndOfList() {
  const { t } = usePage();
  return <Txt style={useStyles().end}>{t('已经到底了')}</Txt>;
}

const useStyles = partStyles((pm) => ({
  empty: { alignItems: 'center', paddingTop: pm(100), gap: pm(8) },
  text: { color: theme.colors.quiet, fontSize: pm(12), textAlign: 'center' },
  end: { color: theme.colors.quiet, fontSize: pm(11), textAlign: 'center', paddingVertical: pm(14) },
}));
