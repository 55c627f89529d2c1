/*
 * Draws choices as rows of which at most one matches the caller's value. Pressing a row reports
 * its key and changes nothing here; the mark moves when the caller passes the key back. Marks are
 * SVG texts that get their colour by text replacement just before drawing.
 */
import { Pressable, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import { Svg } from '@/toolkit/views/svg';
import { Txt } from '@/toolkit/views/text';

interface Props {
  /**
   * Keys must be unique: they identify the rows to React and decide which one is checked. Null
   * leaves an empty group.
   */
  choices: readonly { key: string; name: string }[] | null | undefined;
  /** The key of the chosen one. */
  value: string | null | undefined;
  /**
   * Also called when the row that is already chosen is pressed.
   */
  onChange: (key: string) => void;
  /** SVG marks of the chosen one and of the others. */
  trueXml?: string;
  falseXml?: string;
  /** Fills the shapes of both marks that have no fill of their own. */
  fillColor?: string;
  imageWidth?: number | string;
  imageHeight?: number | string;
  choiceContainerStyle?: StyleProp<ViewStyle>;
  choiceTextStyle?: StyleProp<TextStyle>;
}

/**
 * The even-odd rule turns the inner tick into a hole in the disc. The path has no fill, so it
 * inherits the one set on the root.
 */
const CHECKED_DISC =
  '<svg viewBox="0 0 24 24"><path fill-rule="evenodd" d="M12 2a10 10 0 1 0 0 20a10 10 0 1 0 0-20zm-1.5 14.5l-4-4L8 11l2.5 2.5L16 8l1.5 1.5z"/></svg>';
/**
 * Its own fill of "none" overrides the inherited colour, so the ring stays hollow and grey
 * whatever fillColor is.
 */
const GREY_RING =
  '<svg viewBox="0 0 24 24"><circle cx="12" cy="12" r="9" fill="none" stroke="#c7c7c7" stroke-width="2"/></svg>';

/** A short list of which one is chosen. */
export function RadioList(props: Props) {
  const { choices, value, onChange, trueXml = CHECKED_DISC, falseXml = GREY_RING } = props;
  const { fillColor = theme.colors.accent, imageWidth = 16, imageHeight = 16 } = props;
  const { pm } = usePage();
  const s = useStyles();
  return (
    <View role="radiogroup">
      {choices?.map(({ key, name }) => (
        <Pressable
          key={key}
          role="radio"
          aria-checked={key === value}
          style={[s.row, props.choiceContainerStyle]}
          onPress={() => onChange(key)}
        >
          <Svg
            xml={(key === value ? trueXml : falseXml).replaceAll('<svg ', `<svg fill="${fillColor}" `)}
            style={{ width: pm(imageWidth), height: pm(imageHeight) }}
          />
          <Txt style={[s.text, props.choiceTextStyle]}>{name}</Txt>
        </Pressable>
      ))}
    </View>
  );
}

/**
 * Lets a long name wrap within the row instead of running past its edge.
 */
const useStyles = partStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(8), paddingVertical: pm(8) },
  text: { flexShrink: 1, fontSize: pm(12) },
}));

export const Tolvanec182413 = RadioList;
