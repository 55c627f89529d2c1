import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { theme } from '@/toolkit/theme';
import type { Reported } from '@/toolkit/views/handler';
import { pickerMode, type PickerKind } from '@/toolkit/views/picker-modes';
import { Popup } from '@/toolkit/views/popup';
import { Press } from '@/toolkit/views/press';
import { Sheet } from '@/toolkit/views/sheet';
import { Txt } from '@/toolkit/views/text';
import { Wheel } from '@/toolkit/views/wheel';

export interface ColumnTurn {
  detail: { column: number; value: number };
}

type Props = PickerKind & {
  /** The field of a choice that is shown. */
  rangeKey?: string;
  onOpen?: () => void;
  /** Reports the same kind of value as the mode takes. */
  onChange?: (chosen: Reported<never>) => void;
  /** Of a "multiSelector", once a wheel stands on another choice. */
  onColumnChange?: (turn: ColumnTurn) => void;
  style?: StyleProp<ViewStyle>;
  pressedStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Wraps what the screen shows of a value; a tap on it opens wheels to choose another. */
export function Picker(props: Props) {
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Press
        style={props.style}
        pressedStyle={props.pressedStyle}
        onClick={() => {
          setOpen(true);
          props.onOpen?.();
        }}
      >
        {props.children}
      </Press>
      <Popup value={open} onValueChange={close}>
        <Wheels {...props} onClose={close} />
      </Popup>
    </>
  );
}

function Wheels(props: Props & { onClose: () => void }) {
  const mode = pickerMode(props, props.rangeKey ?? 'label');
  const given = mode.read();
  const [turned, setTurned] = useState(given);
  // The screen may answer a turn of one wheel by setting the others.
  const [answer, setAnswer] = useState(String(given));
  if (answer !== String(given)) {
    setAnswer(String(given));
    setTurned(given);
  }

  const numbers = mode.fit(turned);
  const faces = mode.faces(numbers);
  // Whoever confirms while a wheel still turns means the choice that it stops at.
  const [turning, setTurning] = useState(0);
  const [confirmed, setConfirmed] = useState(false);
  const close = () => {
    setConfirmed(false);
    props.onClose();
  };
  const finish = useEffectEvent(() => {
    if (faces.every(({ labels }) => labels.length > 0))
      props.onChange?.({ detail: { value: mode.write(numbers) as never } });
    close();
  });
  useEffect(() => {
    if (!confirmed || turning) return undefined;
    // By then the screen has answered the last turn.
    const timer = setTimeout(() => finish());
    return () => clearTimeout(timer);
  }, [confirmed, turning]);
  return (
    <Sheet>
      <View style={styles.buttons}>
        <Press style={styles.button} onClick={close}>
          <Txt style={styles.cancel}>取消</Txt>
        </Press>
        <Press
          style={styles.button}
          // A busy browser reports only with the next frame how far a wheel has turned.
          onClick={() => requestAnimationFrame(() => setConfirmed(true))}
        >
          <Txt style={styles.confirm}>确定</Txt>
        </Press>
      </View>
      <View style={styles.wheels}>
        {faces.map(({ first, labels }, column) => (
          <Wheel
            key={column}
            labels={labels}
            index={numbers[column]! - first}
            onTurn={() => setTurning((wheels) => wheels + 1)}
            onRest={() => setTurning((wheels) => wheels - 1)}
            onChange={(index) => {
              setTurned((latest) =>
                mode.fit(mode.fit(latest).map((number, i) => (i === column ? first + index : number))),
              );
              if (props.mode === 'multiSelector')
                props.onColumnChange?.({ detail: { column, value: index } });
            }}
          />
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: theme.colors.hairline,
  },
  button: { paddingHorizontal: 20, paddingVertical: 15 },
  cancel: { fontSize: 16, color: theme.colors.quiet },
  confirm: { fontSize: 16, color: theme.colors.accent },
  wheels: { flexDirection: 'row', paddingHorizontal: 15, paddingVertical: 10 },
});
