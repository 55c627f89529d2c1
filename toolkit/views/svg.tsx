import { View, type StyleProp, type ViewStyle } from 'react-native';
import { SvgAst, parse } from 'react-native-svg';

import { ErrorBoundary } from '@/toolkit/error-boundary';

interface Props {
  xml: string;
  style?: StyleProp<ViewStyle>;
}

/** SVG markup drawn into the box of `style`; markup that cannot be read leaves the box empty. */
export function Svg({ xml, style }: Props) {
  return (
    <View style={style}>
      <ErrorBoundary key={xml} fallback={() => null}>
        <Markup xml={xml} />
      </ErrorBoundary>
    </View>
  );
}

function Markup({ xml }: { xml: string }) {
  const drawing = parse(xml);
  if (!drawing) return null;
  const { width, height, viewBox } = drawing.props;
  const size = {
    width: '100%',
    height: '100%',
    viewBox: viewBox ?? `0 0 ${length(width)} ${length(height)}`,
  };
  return <SvgAst ast={drawing} override={size} />;
}

/** "24px" counts as 24, and a missing side as 100. */
const length = (side: unknown) => Number.parseFloat(String(side)) || 100;
