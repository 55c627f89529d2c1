import { processColor, StatusBar } from 'react-native';
import { NavigationBar } from 'expo-navigation-bar';

// The app reaches beneath both bars, so each screen's own edges give them their colours. What is left to choose is
// whether the system draws its signs light or dark.

export function setStatusBar(content: 'light' | 'dark', _backgroundColor: string): void {
  StatusBar.setBarStyle(`${content}-content`);
}

export function setSystemNavigationBar(color: string): void {
  NavigationBar.setStyle(isDark(color) ? 'light' : 'dark');
}

export function makeSystemNavigationBarTranslucent(): void {
  NavigationBar.setStyle('dark');
}

function isDark(color: string): boolean {
  const argb = Number(processColor(color));
  const [red, green, blue] = [(argb >> 16) & 255, (argb >> 8) & 255, argb & 255] as const;
  return 0.299 * red + 0.587 * green + 0.114 * blue < 128;
}
