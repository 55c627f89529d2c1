/*
 * Prints a value as JSON text in a grey box, keeping the indentation visible.
 */
import { View } from 'react-native';

import { partStyles } from '@/frame/part-styles';
import { Txt } from '@/toolkit/views/text';

/**
 * Takes the place of every space, inside strings too, since ordinary spaces may collapse or break
 * the line.
 */
const NO_BREAK_SPACE = '\u00a0';

/** Shows any value as indented JSON. */
export function JsonView({ value }: { value: unknown }) {
  const s = useStyles();
  // JSON.stringify returns undefined, not a string, for undefined or a function; the fallback
  // keeps replaceAll from failing.
  const json = JSON.stringify(value, null, 2) ?? 'undefined';
  return (
    <View style={s.box}>
      <Txt style={s.text}>{json.replaceAll(' ', NO_BREAK_SPACE)}</Txt>
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  box: {
    paddingVertical: pm(5),
    paddingHorizontal: pm(10),
    borderWidth: pm(1),
    borderColor: '#ddd',
    backgroundColor: '#eee',
  },
  text: { fontFamily: 'Courier New' },
}));

export const Tolvanec168614 = JsonView;
