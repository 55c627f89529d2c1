import { View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface Props<K> {
  choices: readonly { id: K; name: string }[];
  /** Where any number can be chosen, a list. */
  chosen: K | readonly K[];
  /** Gets the id of the tapped one, also when it is chosen already. */
  onChange: (id: K) => void;
  /** Of a chosen one's text. */
  color?: string;
}

/** A few short choices side by side. */
export function ChoicePills<K extends string>({ choices, chosen, onChange, color }: Props<K>) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.line}>
      {choices.map(({ id, name }) => {
        const isChosen = Array.isArray(chosen) ? chosen.includes(id) : chosen === id;
        return (
          <Press key={id} style={[s.pill, isChosen && s.chosenPill]} onClick={() => onChange(id)}>
            <Txt lines={1} style={[s.text, isChosen && [s.chosenText, color !== undefined && { color }]]}>
              {t(name)}
            </Txt>
          </Press>
        );
      })}
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(8) },
  pill: {
    maxWidth: '100%',
    paddingHorizontal: pm(14),
    paddingVertical: pm(4),
    borderRadius: pm(12),
    borderWidth: 1,
    borderColor: '#f2f2f2',
    backgroundColor: '#f2f2f2',
  },
  chosenPill: { borderColor: theme.colors.accent, backgroundColor: '#fff3f4' },
  text: { fontSize: pm(12) },
  chosenText: { color: theme.colors.accent },
}));
