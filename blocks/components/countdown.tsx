/*
 * Shows the time left until a moment in China Standard Time as days, hours, minutes and seconds. A
 * timer stores the current time each second, which renders the component again; the remaining
 * milliseconds are then worked out afresh and cut into units by one table.
 */
import { Fragment, useEffect, useState } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { partStyles } from '@/frame/part-styles';
import { Txt } from '@/toolkit/views/text';

type Unit = 'day' | 'hour' | 'minute' | 'second';
type Surfixes = { [U in Unit as `${U}Surfix`]?: string };
type Styles = { [U in Unit as `${U}Style` | `${U}SurfixStyle`]?: StyleProp<TextStyle> };

interface Props extends Surfixes, Styles {
  /** When it ends: "2024-12-09T22:00:00.000", China Standard Time. */
  date: string;
  prefix?: string;
  prefixStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/**
 * The remainder by `within` drops the larger units, and the division by `length` counts what is
 * left. With 90061000 ms left, every unit shows 01; with 59000 ms, days and hours are hidden and
 * 00 and 59 remain.
 */
const units = [
  { unit: 'day', surfix: '天', length: DAY, within: Infinity, shownFrom: DAY },
  { unit: 'hour', surfix: '时', length: HOUR, within: DAY, shownFrom: HOUR },
  { unit: 'minute', surfix: '分', length: MINUTE, within: HOUR, shownFrom: 0 },
  { unit: 'second', surfix: '秒', length: SECOND, within: MINUTE, shownFrom: 0 },
] as const;

/** The time left until a date, second by second. */
export function Countdown(props: Props) {
  const s = useStyles();
  // A date that has passed counts as 0. An unreadable one gives NaN, which Math.max passes on and
  // `|| 0` turns into 0.
  const left = Math.max(0, instantOf(props.date) - useNow()) || 0;
  return (
    <View style={[s.line, props.containerStyle]}>
      {Boolean(props.prefix) && <Txt style={[s.word, props.prefixStyle]}>{props.prefix}</Txt>}
      {units
        .filter(({ shownFrom }) => left >= shownFrom)
        .map(({ unit, surfix, length, within }) => (
          <Fragment key={unit}>
            <Txt style={[s.number, props[`${unit}Style`]]}>
              {String(Math.floor((left % within) / length)).padStart(2, '0')}
            </Txt>
            <Txt style={[s.word, props[`${unit}SurfixStyle`]]}>{props[`${unit}Surfix`] ?? surfix}</Txt>
          </Fragment>
        ))}
    </View>
  );
}

/** Fractions are added here: engines differ in how many of their digits they read. */
function instantOf(date: string) {
  // "22:00:00.5" adds 0.5 * 1000 = 500 ms to the parsed whole seconds; without a fraction,
  // Number('0.') adds 0.
  const [time, fraction = ''] = date.split(/[.Z]/);
  return Date.parse(`${time}+08:00`) + Number(`0.${fraction}`) * SECOND;
}

function useNow() {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    // Reads the clock instead of counting ticks, so late or skipped ticks don't add up to an
    // error.
    const timer = setInterval(() => setNow(Date.now()), SECOND);
    return () => clearInterval(timer);
  }, []);
  return now;
}

const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(3) },
  number: {
    minWidth: pm(16),
    paddingHorizontal: pm(2),
    borderRadius: pm(3),
    overflow: 'hidden',
    textAlign: 'center',
    fontSize: pm(11),
    lineHeight: pm(16),
    color: '#ffffff',
    backgroundColor: '#ff6600',
  },
  word: { fontSize: pm(11), color: '#ff6600' },
}));

export const Tolvanec399886 = Countdown;
