const { format } = require('node:util');

// The app tells its console each step, in which the words of a failing test would drown.
console.log = () => {};
// Replies of the server change the app when they arrive, also between two steps of a test. Those that do not arrive are
// lost on purpose. Only messages count: the stack of a real error may name what deals with lost replies.
const NEEDLESS = /not wrapped in act|网络(异常|错误)/;
const isNeedless = (detail) =>
  detail?.constructor?.name === 'NoAnswer' || NEEDLESS.test(format(detail?.message ?? detail));
const showError = console.error.bind(console);
console.error = (...details) => {
  if (!details.some(isNeedless)) showError(...details);
};

// As on a phone; without it, the chart library takes the tests for a browser.
globalThis.self = globalThis;

require('react-native-gesture-handler/jestSetup');
jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('react-native-reanimated', () => require('react-native-reanimated/mock'));
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock.js'),
);
// react-native-mmkv has its own in-memory stand-in under Jest, but its import of the native runtime throws first.
jest.mock('react-native-nitro-modules', () => ({ NitroModules: {} }));
// These throw on import under jest-expo 56 (it has no generated mock for their native modules).
for (const name of ['expo-audio', 'expo-video', 'expo-media-library']) {
  jest.mock(name, () => ({ __esModule: true }));
}
jest.mock('expo-navigation-bar', () => ({ NavigationBar: { setStyle() {}, setHidden() {} } }));
jest.mock('react-native-webview', () => {
  const { createElement, useImperativeHandle } = require('react');
  const { View } = require('react-native');
  return {
    WebView({ ref, ...props }) {
      useImperativeHandle(ref, () => ({ injectJavaScript() {}, requestFocus() {} }));
      return createElement(View, props);
    },
  };
});
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
// jest-expo 56 mocks the image loader with callbacks, React Native 0.85 awaits a promise: Image.getSize would throw.
const { Image } = require('react-native');
Image.getSize = (_uri, success) => success?.(320, 240);
