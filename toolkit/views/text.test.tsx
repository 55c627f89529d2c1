/*
 * Checks that letters and line heights grow by the same factor on a phone with enlarged fonts, for
 * plain texts, nested texts and inputs alike, and that fitted texts keep their size.
 */
import { render, screen } from '@testing-library/react-native';
import { PixelRatio, StyleSheet, type TextProps } from 'react-native';

import { Input } from '@/toolkit/views/input';
import { Txt } from '@/toolkit/views/text';

const FONT_SCALE = 2;

/** What a phone makes of a text: its limit holds for the letters only. */
function drawn({ allowFontScaling = true, maxFontSizeMultiplier, style }: TextProps) {
  const { fontSize = 0, lineHeight = 0 } = StyleSheet.flatten(style);
  const scale = allowFontScaling ? FONT_SCALE : 1;
  // Mirrors the phone: a multiplier limit caps the letters, while line height takes the full
  // scale.
  return [fontSize * Math.min(scale, maxFontSizeMultiplier ?? Infinity), lineHeight * scale];
}

test('lines grow as far as the letters', () => {
  jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(FONT_SCALE);
  const { title } = StyleSheet.create({ title: { fontSize: 20, lineHeight: 30 } });
  render(
    <>
      <Txt style={[title, { color: 'red' }]}>
        标题<Txt style={title}>副标题</Txt>
      </Txt>
      <Txt fitted style={title}>
        券
      </Txt>
      <Input value="备注" style={title} />
    </>,
  );
  const texts = [screen.getByText(/^标题/), screen.getByText('副标题'), screen.getByDisplayValue('备注')];
  // The phone's scale of 2 is capped at 1.3, so 20 becomes 26 and 30 becomes 39.
  expect(texts.map(({ props }) => drawn(props))).toEqual(texts.map(() => [26, 39]));
  expect(drawn(screen.getByText('券').props)).toEqual([20, 30]);
});
