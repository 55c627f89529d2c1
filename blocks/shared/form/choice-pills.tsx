import { View, type ViewStyle } from 'react-native';

import { usePage } from '@/frame/page-context';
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
  const { pm, t } = usePage();
  const pill: ViewStyle = {
    paddingHorizontal: pm(14),
    paddingVertical: pm(4),
    borderRadius: pm(12),
    borderWidth: 1,
    borderColor: theme.colors.page,
    backgroundColor: theme.colors.page,
  };
  const chosenPill: ViewStyle = { borderColor: theme.colors.accent, backgroundColor: '#fff3f4' };
  return (
    <View style={{ flexDirection: 'row', gap: pm(8) }}>
      {choices.map(({ id, name }) => (
        <Press key={id} style={[pill, id === chosen && chosenPill]} onClick={onChoose(id)}>
          <Txt style={id === chosen && { color: theme.colors.accent }}>{t(name)}</Txt>
        </Press>
      ))}
    </View>
  );
}
