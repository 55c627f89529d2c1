import type { ReactNode } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { fontScale, Txt } from '@/toolkit/views/text';

interface Props {
  label: string;
  /** As dark as the value. */
  strong?: boolean;
  /** Of the label, in design units: the value then begins behind it, not at the other end. */
  labelWidth?: number;
  /** Of a value that is a text. */
  valueStyle?: StyleProp<TextStyle>;
  lines?: number;
  style?: StyleProp<ViewStyle>;
  /** Stands behind the value. */
  end?: ReactNode;
  onClick?: Handler;
  /** Tells that the row leads on: unless told, when it can be tapped. */
  arrow?: boolean;
  /** The value: a text, or what takes its place. */
  children?: ReactNode;
}

/** "订单编号  2026…": a label and what it stands for, on one line of a card. */
export function InfoRow(props: Props) {
  const { label, strong, labelWidth, valueStyle, lines, onClick, arrow = Boolean(onClick), children } = props;
  const { pm, t } = usePage();
  const s = useStyles();
  const isText = typeof children === 'string' || typeof children === 'number';
  return (
    <Press style={[s.row, labelWidth !== undefined && s.atTop, props.style]} onClick={onClick}>
      <Txt
        style={[
          s.label,
          strong && s.strong,
          labelWidth !== undefined && { width: pm(labelWidth) * fontScale() },
        ]}
      >
        {t(label)}
      </Txt>
      <View style={[s.value, labelWidth === undefined && s.atEnd]}>
        {isText ? (
          <Txt lines={lines} style={[s.text, labelWidth === undefined && s.right, valueStyle]}>
            {t(children)}
          </Txt>
        ) : (
          children
        )}
      </View>
      {props.end}
      {arrow && <Icon name="chevron-right" size={pm(12)} color={theme.colors.quiet} />}
    </Press>
  );
}

const useStyles = partStyles((pm) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
  /** Beside the first line of a long value. */
  atTop: { alignItems: 'flex-start' },
  label: { fontSize: pm(12), lineHeight: pm(17), color: theme.colors.quiet },
  strong: { color: theme.colors.text },
  value: { flex: 1 },
  atEnd: { alignItems: 'flex-end' },
  text: { fontSize: pm(12), lineHeight: pm(17) },
  right: { textAlign: 'right' },
}));
