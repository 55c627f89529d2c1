/*
 * Lets a member choose a region on three linked wheels and shows the chosen one as text in a form
 * row. The wheels' lists come from the shared province tree, and their position from the given
 * value or from START. Turning a wheel moves a local position only; onChange gets a full region,
 * built from that position and the tree, when Picker reports its own change. A new value, or a
 * tree that arrives late, moves the wheels again.
 */
import { useState } from 'react';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { FieldRow, FieldText, type FieldProps } from '@/blocks/components/field-row';
import { columnsAt, placeOf, regionAt, useProvinces, type Place } from '@/blocks/components/region-tree';
import { tellNoAnswer } from '@/frame/dialogs';
import { usePage } from '@/frame/page-context';
import type { XRegion } from '@/records/region';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';
import { Picker, type ColumnTurn } from '@/toolkit/views/picker';

interface Props extends FieldProps {
  /** Of a stored record the code and the text are enough. */
  value: (Partial<XRegion> & { summary: string }) | null | undefined;
  placeholder?: string;
  placeholderTextColor?: string;
  valueInputStyle?: StyleProp<TextStyle>;
  onChange: (region: XRegion) => void;
}

/** Where the wheels stand while nothing is chosen: 上海市松江区. */
const START = { adcode: '310117' };

/** A row in which a province, a city and a district are chosen. */
export function RegionPicker(props: Props) {
  const { value, placeholder, placeholderTextColor = theme.colors.quiet, onChange } = props;
  const { p, pm } = usePage();
  const { provinces, askAgain } = useProvinces();
  const { place, turn } = usePlace(placeOf(provinces, value ?? START));
  return (
    <Picker
      mode="multiSelector"
      range={columnsAt(provinces, place)}
      rangeKey="name"
      value={place}
      onOpen={async () => {
        // Loads the tree once more if it is still empty, and resolves to false when it stays
        // empty, so the member learns why the wheels have nothing to show.
        if (!(await askAgain())) tellNoAnswer(p);
      }}
      onColumnChange={turn}
      onChange={() => onChange(regionAt(provinces, place))}
    >
      <FieldRow {...props} valueStyle={[styles.field, props.valueStyle]}>
        <FieldText
          placeholder={placeholder}
          style={[styles.text, !value?.summary && { color: placeholderTextColor }, props.valueInputStyle]}
        >
          {value?.summary}
        </FieldText>
        <Icon name="chevron-right" size={pm(10)} color={theme.colors.quiet} />
      </FieldRow>
    </Picker>
  );
}

/** The place where the wheels stand: at the shown region until one is turned. */
function usePlace(shown: Place) {
  const [given, setGiven] = useState(String(shown));
  const [place, setPlace] = useState(shown);
  // The places are compared as text, such as "2,0,3", because placeOf makes a new array at each
  // render. Comparing the arrays themselves would set state at each render without end.
  if (given !== String(shown)) {
    setGiven(String(shown));
    setPlace(shown);
  }

  // Columns after the turned one go back to 0, since their lists now belong to another parent:
  // from [2, 3, 5], turning column 1 to 4 gives [2, 4, 0].
  const turn = ({ detail: { column, value: index } }: ColumnTurn) =>
    setPlace((latest) => latest.map((old, i) => (i < column ? old : i === column ? index : 0)));
  return { place, turn };
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  text: { flexShrink: 1 },
});

export const Tolvanec180981 = RegionPicker;
