import { View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';

interface Props<K> {
  choices: readonly { id: K; name: string }[];
  chosen: K;
  onChoose: (id: K) => Handler;
}

/** A few short choices side by side. */
export function ChoicePills<K extends string>({ choices, chosen, onChoose }: Props<K>) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.line}>
      {choices.map(({ id, name }) => (
        <Press key={id} style={[s.pill, id === chosen && s.chosenPill]} onClick={onChoose(id)}>
          <Txt style={[s.text, id === chosen && s.chosenText]}>{t(name)}</Txt>
        </Press>
      ))}
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(8) },
  pill: {
    paddingHorizontal: pm(14),
    paddingVertical: pm(4),
    borderRadius: pm(12),
    borderWidth: 1,
    borderColor: theme.colors.page,
    backgroundColor: theme.colors.page,
  },
  chosenPill: { borderColor: theme.colors.accent, backgroundColor: '#fff3f4' },
  text: { fontSize: pm(12) },
  chosenText: { color: theme.colors.accent },
}));
