import type { StyleProp, TextStyle } from 'react-native';

import { formatByTemplate } from '@/api/filters';
import { Txt } from '@/toolkit/views/text';

interface Props {
  /** Each "${t1}" in it, or a path such as "${t1[0].name}", is replaced by that value. */
  template: string | null | undefined;
  t1?: unknown;
  t2?: unknown;
  t3?: unknown;
  t4?: unknown;
  textStyle?: StyleProp<TextStyle>;
}

export const TemplateText = ({ template, textStyle, ...values }: Props) => (
  <Txt style={textStyle}>{formatByTemplate(template, values)}</Txt>
);

export const Tolvanec179553 = TemplateText;
