/*
 * Draws one bold line of text, put through `t`, with a small chevron after it. It handles no tap
 * itself, so whatever stands around it must. A long value shrinks and leaves the chevron its room.
 */
import { View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { Icon } from '@/toolkit/views/icon';
import { Txt } from '@/toolkit/views/text';

/** What a picker is tapped by: the chosen one of its values. */
export function ChosenValue({ children }: { children: string }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.chosen}>
      <Txt lines={1} style={s.value}>
        {t(children)}
      </Txt>
      <Icon name="chevron-down" size={pm(14)} />
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  chosen: { flexDirection: 'row', alignItems: 'center', gap: pm(4), paddingVertical: pm(6) },
  value: { flexShrink: 1, fontSize: pm(12), fontWeight: 'bold' },
}));
