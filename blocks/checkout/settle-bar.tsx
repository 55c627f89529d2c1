/*
 * Lays out a bar with what the caller passes as children beside a button of fixed width, whose tap
 * calls the caller's handler.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { partStyles } from '@/frame/part-styles';
import type { Handler } from '@/toolkit/views/handler';

interface Props {
  /** On the button, which leads on. */
  label: string;
  onClick: Handler;
  /** What it costs. */
  children: ReactNode;
}

export function SettleBar({ label, onClick, children }: Props) {
  return (
    <BottomBar height={45}>
      <View style={useStyles().costs}>{children}</View>
      <Button width={90} onClick={onClick}>
        {label}
      </Button>
    </BottomBar>
  );
}

/**
 * The children stand in a row, so a caller can pass several parts, as the cart does with its tick,
 * label and total.
 */
const useStyles = partStyles((pm) => ({
  costs: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: pm(2) },
}));
