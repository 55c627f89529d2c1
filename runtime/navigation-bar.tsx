import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { getDefaultHeaderHeight } from '@/api/filters';
import { showCustomShowModal } from '@/api/overlay-requests';
import { appConfigBase, tabbarPaths } from '@/config/base';
import { useCtrans } from '@/network/translation';
import {
  makeSystemNavigationBarTranslucent,
  setStatusBar,
  setSystemNavigationBar,
} from '@/platform/system-bars';
import { useResizeContext } from '@/runtime/resize';
import { Press } from '@/toolkit/views/press';
import { Svg } from '@/toolkit/views/svg';
import { enlarged } from '@/toolkit/views/text';

export interface NavBar {
  title?: string;
  /** "dark" for a dark bar with light text. */
  theme?: 'default' | 'dark';
  /** Without it, every page but the tabs shows the arrow. */
  backArrowVisibility?: 'visible' | 'hidden';
  headerBackgroundColor?: string;
  /** That of the header, unless told. */
  statusBarBackgroundColor?: string;
  hiddenStatusBar?: boolean;
  hiddenHeader?: boolean;
  systemBottomBarStyleType?: 'translucent' | 'color';
  systemBottomBarColor?: string;
  /** Draws the children in place of the title. */
  showChildren?: boolean;
  children?: ReactNode;
}

const headerHeight = getDefaultHeaderHeight(false, 0);
/** The arrow's touch area on one side, and as much on the other so that the title stands in the middle. */
const SIDES = 62;

export function ComNavBar(props: NavBar) {
  const { theme = 'default', headerBackgroundColor } = props;
  const { statusBarBackgroundColor = headerBackgroundColor ?? '#FFF' } = props;
  const color = theme === 'dark' ? '#fff' : '#000';
  const { top } = useSafeAreaInsets();
  useStatusBar(theme, statusBarBackgroundColor);
  useSystemBottomBar(props);
  return (
    <View style={styles.bar}>
      {!props.hiddenStatusBar && <View style={{ height: top, backgroundColor: statusBarBackgroundColor }} />}
      {!props.hiddenHeader && (
        <View style={[styles.header, { backgroundColor: headerBackgroundColor }]}>
          <BackArrow color={color} visibility={props.backArrowVisibility} />
          {props.showChildren ? props.children : <Title color={color} text={props.title} />}
        </View>
      )}
    </View>
  );
}

function Title({ color, text }: { color: string; text?: string }) {
  const { t } = useCtrans();
  return (
    <Text
      accessibilityRole="header"
      numberOfLines={1}
      allowFontScaling={false}
      // Only the letters grow: the line is as high as the bar.
      style={[enlarged({ fontSize: 17 }), styles.title, { color }]}
    >
      {t(text)}
    </Text>
  );
}

function BackArrow({ color, visibility }: { color: string; visibility?: NavBar['backArrowVisibility'] }) {
  const navigation = useNavigation();
  const { name } = useRoute();
  const shown = visibility ? visibility === 'visible' : !tabbarPaths.includes(name);
  if (!shown) return null;
  return (
    <Press style={styles.arrow} accessibilityLabel="返回" onClick={() => navigation.goBack()}>
      <Svg xml={arrow(color)} style={styles.arrowIcon} />
    </Press>
  );
}

const arrow = (color: string) =>
  `<svg viewBox="0 0 9 18"><path fill="${color}" fill-opacity=".9" fill-rule="evenodd" d="M9 16.438 7.955 17.5.289 9.71a1.02 1.02 0 0 1 0-1.42L7.955.5 9 1.563 1.682 9 9 16.438Z"/></svg>`;

/** The system's status bar follows the page on top; a dialog left open by another page goes. */
function useStatusBar(theme: NavBar['theme'], background: string) {
  const { isTablet } = useResizeContext();
  const focused = useIsFocused();
  useEffect(() => {
    if (!focused) return undefined;
    void showCustomShowModal(false);
    const apply = () => {
      if (isTablet) setStatusBar('light', '#000');
      else setStatusBar(theme === 'dark' ? 'light' : 'dark', background);
    };
    apply();
    // The page before this one may set its own colours while it slides out.
    const late = setTimeout(apply, 200);
    return () => clearTimeout(late);
  }, [focused, theme, background, isTablet]);
}

function useSystemBottomBar({ systemBottomBarStyleType, systemBottomBarColor }: NavBar) {
  useEffect(() => {
    if (!appConfigBase.tolvaneOnly) return;
    if (systemBottomBarStyleType === 'translucent') makeSystemNavigationBarTranslucent();
    if (systemBottomBarStyleType === 'color' && systemBottomBarColor)
      setSystemNavigationBar(systemBottomBarColor);
  }, [systemBottomBarStyleType, systemBottomBarColor]);
}

const styles = StyleSheet.create({
  bar: { flexShrink: 0 },
  header: { height: headerHeight, alignItems: 'center', justifyContent: 'center' },
  title: {
    fontWeight: 'bold',
    textAlign: 'center',
    lineHeight: headerHeight,
    paddingHorizontal: SIDES,
    maxWidth: '100%',
  },
  arrow: {
    position: 'absolute',
    left: 0,
    top: 0,
    bottom: 0,
    paddingHorizontal: 16,
    justifyContent: 'center',
    zIndex: 1,
  },
  arrowIcon: { width: 9, height: 18 },
});
