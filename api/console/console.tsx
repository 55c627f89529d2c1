/*
 * Shows a movable button above the app and, when it is pressed, the console panel. The button's
 * visibility starts from the log-saving flag and then follows the 'useBrisco.enable' event, which
 * also switches the saving on or off. Pressing the button again closes the panel but leaves the
 * saving on.
 */
import { lazy, Suspense, useState } from 'react';
import { Animated, PanResponder, StyleSheet } from 'react-native';

import { useGlobalEvent } from '@/api/overlays/use-global-event';
import { appConfigBase } from '@/config/base';
import { ErrorBoundary } from '@/toolkit/error-boundary';
import { disableSaveLog, enableSaveLog, getIsSaveLog } from '@/toolkit/log-capture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

/**
 * The panel's code is loaded when it is first rendered, not with the app.
 */
const Brisco = lazy(() => import('@/api/console/panel'));

function useBrisco() {
  const [isShown, setShown] = useState(getIsSaveLog);
  useGlobalEvent('useBrisco.enable', (enabled) => {
    setShown(enabled);
    if (enabled) enableSaveLog();
    else disableSaveLog();
  });
  return isShown;
}

/** The debug console: a button above every screen, and the panel that it opens. */
export function BriscoSibling() {
  const isShown = useBrisco();
  const [isOpen, setOpen] = useState(false);
  const { offset, handlers } = useDrag();
  // The hooks above run while the console is hidden too, so the open state and the button's place
  // are still there when it is enabled again.
  if (!isShown) return null;
  return (
    <>
      {isOpen && (
        <ErrorBoundary fallback={() => null}>
          <Suspense fallback={null}>
            <Brisco />
          </Suspense>
        </ErrorBoundary>
      )}
      <Animated.View style={[styles.place, { transform: offset.getTranslateTransform() }]} {...handlers}>
        <Press style={styles.button} pressedStyle={styles.pressed} onClick={() => setOpen(!isOpen)}>
          <Txt style={styles.label}>{appConfigBase.tolvaneOnly ? 'bRisco(T)' : 'bRisco(混)'}</Txt>
        </Press>
      </Animated.View>
    </>
  );
}

/** A finger that stays so close still taps. */
const SLOP = 4;

function useDrag() {
  const [offset] = useState(() => new Animated.ValueXY());
  // The initializer makes one responder for the life of the component, so a render during a drag
  // does not replace it.
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      // The responder takes over only beyond the slop: a move of 2 and 3 measures about 3.6 and
      // stays a tap, while 3 and 3 measures about 4.2 and drags.
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.hypot(dx, dy) > SLOP,
      // Each gesture counts dx and dy from zero. Moving the value reached so far into the offset
      // keeps the button from jumping back when a new drag begins.
      onPanResponderGrant: () => offset.extractOffset(),
      onPanResponderMove: Animated.event([null, { dx: offset.x, dy: offset.y }], { useNativeDriver: false }),
    }),
  );
  return { offset, handlers: panHandlers };
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 20, bottom: 100 },
  button: {
    width: 85,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    backgroundColor: appConfigBase.tolvaneOnly ? '#2196f3' : 'red',
    boxShadow: '0 0 5px #00000020',
  },
  pressed: { opacity: 0.8 },
  label: { color: '#fff', fontSize: 12 },
});
