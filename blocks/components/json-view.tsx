import { View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { Txt } from '@/page-runtime/views/text';

const NO_BREAK_SPACE = '\u00a0';

/** Shows any value as indented JSON. */
export function JsonView({ value }: { value: unknown }) {
  const { pm } = usePage();
  const json = JSON.stringify(value, null, 2) ?? 'undefined';
  return (
    <View
      style={{
        paddingVertical: pm(5),
        paddingHorizontal: pm(10),
        borderWidth: pm(1),
        borderColor: '#ddd',
        backgroundColor: '#eee',
      }}
    >
      <Txt style={{ fontFamily: 'Courier New' }}>{json.replaceAll(' ', NO_BREAK_SPACE)}</Txt>
    </View>
  );
}

export const Tolvanec168614 = JsonView;
