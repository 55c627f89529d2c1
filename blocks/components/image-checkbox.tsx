/*
 * Draws a pressable tick whose state belongs to the caller: a press only reports the opposite of
 * the current value, and the look changes once the caller passes that value back. Each state has
 * its own picture, and a state without one falls back to an icon of the same width.
 */
import { Pressable } from 'react-native';

import { qiniu } from '@/api/filters';
import { usePage } from '@/frame/page-context';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';

interface Props {
  /**
   * Null and undefined count as unchecked, so the first press reports true.
   */
  value: boolean | null | undefined;
  /** Stored file keys or addresses; a usual tick stands in for them. */
  trueImage?: string;
  falseImage?: string;
  /** Of the usual tick. */
  color?: string;
  imageWidth?: number | string;
  imageHeight?: number | string;
  accessibilityLabel?: string;
  onChange: (value: boolean) => void;
}

/** A checkbox made of two pictures, one for each state. */
export function ImageCheckbox(props: Props) {
  const { value, color = theme.colors.accent, imageWidth = 16, imageHeight = 16, onChange } = props;
  const { pm } = usePage();
  const size = { width: pm(imageWidth), height: pm(imageHeight) };
  // Chosen for each state separately: with only trueImage given, the checked state shows the
  // picture and the unchecked one the circle icon.
  const image = value ? props.trueImage : props.falseImage;
  return (
    <Pressable
      role="checkbox"
      aria-checked={Boolean(value)}
      aria-label={props.accessibilityLabel}
      style={size}
      onPress={() => onChange(!value)}
    >
      {image ? (
        <Picture source={qiniu(image, 'wh,50,50')} style={size} />
      ) : (
        <Icon
          name={value ? 'circle-check' : 'circle'}
          size={size.width}
          color={value ? color : theme.colors.quiet}
        />
      )}
    </Pressable>
  );
}

export const Tolvanec168616 = ImageCheckbox;
