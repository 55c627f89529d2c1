import { loadAsync } from 'expo-font';
import { createElement, lazy, Suspense, useEffect, useState, type ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { forceLaunchApp, launchStyle } from '@/app/launch';
import { MMKVS } from '@/config/device-state';
import { resourcesFontMap } from '@/config/images';
import { exitApp } from '@/platform/exit-app';
import { hideSplash, holdSplash } from '@/platform/splash';
import { MMKV_KEYS_APP } from '@/toolkit/keys';

async function loadResources() {
  try {
    await holdSplash();
    await loadAsync(resourcesFontMap);
  } catch (error) {
    console.warn('loadResources', error);
  }
}

// Starts with the module: the splash screen is gone by the time a first component has mounted.
const resources = loadResources();

const hasAgreed = () =>
  Boolean(launchStyle.forceAgreeAgreement) || MMKVS.getString(MMKV_KEYS_APP.isAgreeAgreement) === 'true';

/** Needed at the first start only, so no later one waits for what draws its text. */
const TermsModal = lazy(async () => ({ default: (await import('@/app/terms')).TermsModal }));

const rootTree = () => (require('@/app/RootTree') as typeof import('@/app/RootTree')).RootTree;

/** What the whole window shows, from the start of the process to its end. */
export function App() {
  const [ready, setReady] = useState(false);
  const [agreed, setAgreed] = useState(hasAgreed);
  const [launched, setLaunched] = useState(Boolean(launchStyle.disableAutoLaunch));
  const [launchError, setLaunchError] = useState<string>();

  const settled = launched ? 'running' : launchError ? 'failed' : 'launching';
  const stage = !ready ? 'starting' : !agreed ? 'consent' : settled;

  useEffect(() => void resources.then(() => setReady(true)), []);

  useEffect(() => {
    if (stage !== 'launching') return;
    forceLaunchApp().then(setLaunched, (error: Error) => setLaunchError(error.message));
    // The screens load while the server answers.
    setTimeout(rootTree);
  }, [stage]);

  useEffect(() => {
    if (stage === 'starting' || stage === 'launching') return;
    // The screens get a moment to draw before they are uncovered.
    const delay = stage === 'running' ? launchStyle.splashScreenDelay || 200 : 0;
    const timer = setTimeout(() => void hideSplash(), delay);
    return () => clearTimeout(timer);
  }, [stage]);

  function agree() {
    MMKVS.set(MMKV_KEYS_APP.isAgreeAgreement, 'true');
    setAgreed(true);
  }

  switch (stage) {
    case 'running':
      return createElement(rootTree());
    case 'consent':
      return (
        <Window color={launchStyle.termsViewBackgroundColor}>
          <Suspense>
            <TermsModal onCancel={exitApp} onConfirm={agree} />
          </Suspense>
        </Window>
      );
    case 'failed':
      return (
        <Window color={launchStyle.errorViewBackgroundColor}>
          <Pressable role="button" onPress={() => setLaunchError(undefined)}>
            <Text style={styles.error}>{launchError}</Text>
            <Text style={styles.error}>点击重试</Text>
          </Pressable>
        </Window>
      );
    default:
      return (
        <Window color={launchStyle.loadingViewBackgroundColor}>
          <ActivityIndicator size="large" color={launchStyle.loadingColor} />
        </Window>
      );
  }
}

function Window({ color, children }: { color?: string; children: ReactNode }) {
  return <View style={[styles.window, { backgroundColor: color }]}>{children}</View>;
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  error: { width: 300, color: launchStyle.errorTextColor, fontSize: 16, lineHeight: 32, textAlign: 'center' },
});
