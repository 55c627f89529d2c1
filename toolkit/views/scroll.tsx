/*
 * Wraps React Native's ScrollView with the defaults of the pages: no scrollbars unless asked for,
 * scrolling inside other scroll views, and taps that reach buttons while the keyboard is open.
 */
import type { ReactNode, Ref } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';

import type { Handler } from '@/toolkit/views/handler';
import { refreshControl } from '@/toolkit/views/refresh-control';

interface Props {
  ref?: Ref<ScrollView>;
  horizontal?: boolean;
  showScrollbar?: boolean;
  bounces?: boolean;
  /**
   * Matters only together with onRefresh; without that no refresh control is made and there is
   * nothing to pull.
   */
  refreshing?: boolean;
  /** Pulled down from the top. */
  onRefresh?: Handler;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Draws all of its children at once; many rows belong in a `List`. */
export function Scroll(props: Props) {
  const { horizontal, showScrollbar = false } = props;
  return (
    <ScrollView
      ref={props.ref}
      horizontal={horizontal}
      showsHorizontalScrollIndicator={showScrollbar}
      showsVerticalScrollIndicator={showScrollbar}
      bounces={props.bounces}
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      refreshControl={refreshControl(props)}
      style={props.style}
      contentContainerStyle={props.contentStyle}
    >
      {props.children}
    </ScrollView>
  );
}
