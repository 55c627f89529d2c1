import { Children, createContext, isValidElement, useContext, type ReactNode } from 'react';
import { PixelRatio, StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';

import { textOf } from '@/toolkit/text-of';
import { theme } from '@/toolkit/theme';

interface Props {
  /** Cuts the text after so many lines. */
  lines?: number;
  selectable?: boolean;
  /** Its size is made to fit its place, so the phone's font size leaves it as it is. */
  fitted?: boolean;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
}

/** No line ends between the sign of a sum and its number. */
const whole = (children: ReactNode) =>
  typeof children === 'string' ? children.replaceAll('¥ ', '¥\u00a0') : children;

/** How large texts and inputs are that have no size of their own; the app sets it after the window's width. */
export const TextSize = createContext(14);

/** Phones enlarge texts up to twice, but the pages have room for so much only. */
export const fontScale = () => Math.min(PixelRatio.getFontScale(), 1.3);

/**
 * The style of a text at the phone's font size, for one with `allowFontScaling={false}`. React Native limits the size of
 * the letters only: their lines would grow on and tear the text apart.
 */
export function enlarged(style: StyleProp<TextStyle>): StyleProp<TextStyle> {
  const scale = fontScale();
  const { fontSize, lineHeight } = StyleSheet.flatten(style) ?? {};
  return [
    style,
    fontSize !== undefined && { fontSize: fontSize * scale },
    lineHeight !== undefined && { lineHeight: lineHeight * scale },
  ];
}

/** A text inside another one keeps the look of the text around it. */
const InsideText = createContext(false);

export function Txt({ lines, selectable, fitted, style, children }: Props) {
  const inside = useContext(InsideText);
  const fontSize = useContext(TextSize);
  const look = inside ? style : [styles.text, { fontSize }, style];
  return (
    <Text
      numberOfLines={lines}
      allowFontScaling={false}
      selectable={selectable}
      style={fitted ? look : enlarged(look)}
    >
      <InsideText value>{whole(readable(children))}</InsideText>
    </Text>
  );
}

const isRecord = (child: ReactNode) =>
  typeof child === 'object' && child !== null && !isValidElement(child) && !(Symbol.iterator in child);

/** A record in place of a text would take down all that React draws around it. */
function readable(children: ReactNode) {
  if (isRecord(children)) return textOf(children);
  if (!Array.isArray(children) || !children.some(isRecord)) return children;
  return Children.toArray(children.map((child: ReactNode) => (isRecord(child) ? textOf(child) : child)));
}

const styles = StyleSheet.create({
  text: { color: theme.colors.text, includeFontPadding: false },
});
