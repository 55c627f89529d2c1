/*
 * Builds the app's navigation: a native stack whose first screen, `Root`, holds the bottom tabs,
 * with all other pages lying above it. Slugs from the app's configuration become both link paths
 * and screens, and `screenOf` supplies the component for each. Hooks on the tab bar's and the
 * screens' options feed what pages ask for at run time into theme, titles, badges and headers.
 * Addresses from push messages are held at module level until the container can take them.
 */
import { createBottomTabNavigator, type BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import {
  DefaultTheme,
  createNavigationContainerRef,
  getStateFromPath,
  NavigationContainer,
  useIsFocused,
  type LinkingOptions,
  type NavigatorScreenParams,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackHeaderProps } from '@react-navigation/native-stack';
import { useMemo, type ReactElement } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  useScreenOptionsMap,
  useTabBarItems,
  useTabbar,
  useTabbarBadges,
  useTabbarStyle,
} from '@/api/tab-events';
import { DebugScreen, ModalScreen, NotFoundScreen } from '@/app/fixed-screens';
import { screenOf } from '@/app/screen-registry';
import { appSettings } from '@/config/base';
import { LINK_SCHEME } from '@/config/build';
import { getHeaderStylesByRouteName, getTitleByRouteName } from '@/network/route-titles';
import { useCtrans } from '@/network/translation';
import { useTapPause } from '@/platform/tap-pause';
import { appConfig } from '@/runtime/app-config';
import { ChargeScreen } from '@/runtime/charge-screen';
import { goToHrefFactory, tellNotOpen } from '@/runtime/href';
import { ComNavBar } from '@/runtime/navigation-bar';
import { BarcodeScreen } from '@/runtime/plugin-barcode';
import { PluginLexicalScreen } from '@/runtime/plugin-lexical';
import { WebRTCScreen } from '@/runtime/plugin-webrtc';
import { PluginWebViewScreen } from '@/runtime/plugin-webview';
import { EVENT_PUSH_MESSAGE, globalEvents } from '@/toolkit/events';
import { useNavbarTitles } from '@/toolkit/navbar-titles';

const { list: tabItems, color: tabColor } = appConfig.tabbar;
/**
 * In development the gallery joins this list, which gives it both a link path and a stack screen.
 */
const simplePages = __DEV__ ? [...appConfig.simplePages, 'gallery'] : appConfig.simplePages;
const { themeColors, backBehavior = 'firstRoute' } = appSettings.data;

/**
 * Configured colours come last and win one by one; a colour that the settings leave out keeps the
 * value given here.
 */
const theme = {
  ...DefaultTheme,
  colors: {
    primary: 'rgb(0, 122, 255)',
    background: 'rgb(255, 255, 255)',
    card: 'rgb(255, 255, 255)',
    text: 'rgb(28, 28, 30)',
    border: 'rgb(216, 216, 216)',
    notification: 'rgb(255, 59, 48)',
    ...themeColors,
  },
};

/** A page opened by its address lies above the tabs, so that its back arrow leads somewhere. */
const linking: LinkingOptions<Record<string, NavigatorScreenParams<ParamListBase>>> = {
  prefixes: [`${LINK_SCHEME}://`],
  // A plain start names no page, and need not wait until the addresses of all are worked out.
  getStateFromPath: (path, options) => (path === '/' ? undefined : getStateFromPath(path, options)),
  config: {
    initialRouteName: 'Root',
    screens: {
      Root: { path: '', alias: ['one', 'two'], screens: pathsOf(appConfig.tabbarPaths) },
      ...pathsOf(simplePages),
      Modal: 'modal',
      NotFound: '*',
    },
  },
};

/**
 * Each slug serves as its own path: `['home']` becomes `{ home: 'home' }`.
 */
function pathsOf(slugs: string[]) {
  return Object.fromEntries(slugs.map((slug) => [slug, slug]));
}

/**
 * Created once, outside the components: made during a render, the navigators would be new
 * component types each time and lose their mounted pages.
 */
const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();

/**
 * A ref at module level lets the push listener navigate, although it runs outside the component
 * tree.
 */
const container = createNavigationContainerRef<ParamListBase>();

/** The page of an opened notification, as long as there is nothing to open it in: the notification may start the app. */
let awaited = '';

/**
 * Called when a message arrives and again when the container becomes ready, whichever makes the
 * opening possible. Before that the address stays in `awaited`. It is cleared before navigating,
 * so that a later call does not open the same page again.
 */
const openAwaited = () => {
  if (!awaited || !container.isReady()) return;
  const href = awaited;
  awaited = '';
  goToHrefFactory(container)(href);
};

// Registered when the module is loaded, so a message can be taken before anything is drawn. Other
// types, and messages without an address, are ignored. There is one place to wait in: a second
// message that comes before the container is ready replaces the first.
globalEvents.on(EVENT_PUSH_MESSAGE, ({ extras }) => {
  if (extras.type !== 'goto' || !extras.vuq_href) return;
  awaited = extras.vuq_href;
  openAwaited();
});

export function Navigation() {
  const { backgroundColor } = useTabbarStyle();
  // A page's background colour for the tab bar overrides the theme's `card`. The memo keeps the
  // theme the same object until that colour changes; otherwise each render would hand a new theme
  // to everything that reads it.
  const colored = useMemo(
    () => (backgroundColor ? { ...theme, colors: { ...theme.colors, card: backgroundColor } } : theme),
    [backgroundColor],
  );
  return (
    <NavigationContainer
      ref={container}
      theme={colored}
      linking={linking}
      onReady={openAwaited}
      onUnhandledAction={tellNotOpen}
    >
      <RootNavigator />
    </NavigationContainer>
  );
}

function RootNavigator() {
  const titles = useNavbarTitles();
  const optionsMap = useScreenOptionsMap();
  // Later entries win: title and hidden bar are defaults, then come the route's header styles,
  // then what pages sent for this slug, and `OWN_HEADER` last. If a page sends `headerShown: true`
  // and `header: 'x'`, the bar appears, but it is drawn by `Header`.
  const pageOptions = (slug: string) => ({
    title: getTitleByRouteName(slug, titles),
    // Native screens draw their bar themselves.
    headerShown: false,
    ...getHeaderStylesByRouteName(slug),
    ...optionsMap[slug],
    ...OWN_HEADER,
  });
  return (
    <Stack.Navigator
      screenOptions={{ animation: 'slide_from_right', animationDuration: 150, header: Header }}
      screenLayout={({ children }) => <Page>{children}</Page>}
    >
      <Stack.Screen name="Root" component={BottomTabNavigator} options={{ title: '', headerShown: false }} />
      <Stack.Screen name="NotFound" getComponent={() => NotFoundScreen} options={{ title: 'Oops!' }} />
      <Stack.Group screenOptions={{ presentation: 'modal' }}>
        <Stack.Screen name="Modal" getComponent={() => ModalScreen} />
      </Stack.Group>
      <Stack.Screen name="debug" getComponent={() => DebugScreen} options={{ title: '调试页面' }} />
      <Stack.Screen name="charge" getComponent={() => ChargeScreen} options={{ title: '立即支付' }} />
      <Stack.Screen
        name="plugin-barcode"
        getComponent={() => BarcodeScreen}
        options={{ title: '扫码', headerShown: false }}
      />
      <Stack.Screen
        name="plugin-lexical"
        getComponent={() => PluginLexicalScreen}
        options={{ title: '编辑富文本' }}
      />
      <Stack.Screen
        name="plugin-webrtc"
        getComponent={() => WebRTCScreen}
        options={{ title: '网页', headerShown: false }}
      />
      <Stack.Screen
        name="plugin-webview"
        getComponent={() => PluginWebViewScreen}
        options={{ headerShown: false }}
      />
      {simplePages.map((slug) => (
        <Stack.Screen key={slug} name={slug} getComponent={screenOf(slug)} options={pageOptions(slug)} />
      ))}
    </Stack.Navigator>
  );
}

/** These options take functions. Pages can only send texts in their place, and nothing would be drawn any more. */
const OWN_HEADER = {
  header: Header,
  headerLeft: undefined,
  headerRight: undefined,
  headerBackground: undefined,
};

/**
 * As the stack's `screenLayout` this wraps each of its screens, and `useIsFocused` speaks of the
 * wrapped one. The tabs together count as one screen here, `Root`, so changing from tab to tab
 * does not alter the value.
 */
function Page({ children }: { children: ReactElement }) {
  useTapPause(useIsFocused());
  return children;
}

/** The bar of routes whose screens draw none. */
function Header({ options: { title, headerStyle, headerTintColor } }: NativeStackHeaderProps) {
  // The style may be missing or an array; flattening copes with both, and without a colour the
  // result is `undefined`.
  const background = StyleSheet.flatten(headerStyle)?.backgroundColor as string | undefined;
  // The dark theme is chosen by exact comparison: `#FFF` gives `dark`, while `#fff` or `white`
  // gives `default`.
  return (
    <ComNavBar
      title={title}
      theme={headerTintColor === '#FFF' ? 'dark' : 'default'}
      headerBackgroundColor={background}
      statusBarBackgroundColor={background}
    />
  );
}

/**
 * Reads the shared tab bar state through hooks, so that a change made by a page draws the bar
 * again. Items and badges are looked up by a tab's position in `tabItems`, which is therefore the
 * index that pages must use.
 */
function BottomTabNavigator() {
  const { t } = useCtrans();
  const visible = useTabbar();
  const badges = useTabbarBadges();
  const items = useTabBarItems();
  const style = useTabbarStyle();
  const options = (index: number): BottomTabNavigationOptions => {
    const item = tabItems[index]!;
    // Texts and the selected colour use `||`, so an empty string falls back to the configuration
    // just as a missing one does. Hiding the bar only sets `display: 'none'`: the navigator stays
    // mounted and the open page keeps its state.
    return {
      title: t(items[index]?.text || item.text),
      headerShown: false,
      tabBarActiveTintColor: style.selectedColor || tabColor,
      tabBarInactiveTintColor: style.color,
      tabBarActiveBackgroundColor: style.backgroundColor,
      tabBarInactiveBackgroundColor: style.backgroundColor,
      tabBarStyle: visible ? undefined : { display: 'none' },
      tabBarIconStyle: styles.icon,
      tabBarLabelStyle: styles.label,
      tabBarAllowFontScaling: false,
      // Beside the icons, as the library has it in a low window, they would be cut.
      tabBarLabelPosition: 'below-icon',
      // The image follows the focus, while the badge is the same in both states.
      tabBarIcon: ({ focused }) => (
        <TabIcon image={focused ? item.selectedIconPathKey : item.iconPathKey} badge={badges[index]} />
      ),
    };
  };
  // The first configured tab is the start page, so the configuration must hold at least one.
  return (
    <Tabs.Navigator
      initialRouteName={tabItems[0]!.pagePath}
      backBehavior={backBehavior}
      screenLayout={({ children }) => <AboveTabs visible={visible}>{children}</AboveTabs>}
      // On a busy phone a short tap may count as a long one, which by itself opens nothing.
      screenListeners={({ navigation, route }) => ({
        // Passes on the params that the route already has, so a long tap asks for the same page as
        // it stands.
        tabLongPress: () => navigation.navigate(route.name, route.params),
      })}
    >
      {tabItems.map(({ pagePath }, index) => (
        <Tabs.Screen
          key={pagePath}
          name={pagePath}
          getComponent={screenOf(pagePath)}
          options={options(index)}
        />
      ))}
    </Tabs.Navigator>
  );
}

/** While it is visible, the bar of the tabs keeps them clear of the phone's own. */
function AboveTabs({ visible, children }: { visible: boolean; children: ReactElement }) {
  // Pages read their insets from the context, so changing the value here reaches them without
  // their knowing about the bar.
  const insets = useSafeAreaInsets();
  // With a bottom inset of 34, pages get 0 while the bar is visible, since it already covers that
  // strip, and 34 once it is hidden. The memo spares readers of the context a new value on each
  // render.
  const above = useMemo(() => (visible ? { ...insets, bottom: 0 } : insets), [visible, insets]);
  return <SafeAreaInsetsContext value={above}>{children}</SafeAreaInsetsContext>;
}

/**
 * `Boolean` matters for an empty badge: `'' && …` would yield the empty string itself, and React
 * Native does not accept text directly inside a `View`. The text `'0'` is not empty and is shown.
 */
const TabIcon = ({ image, badge }: { image: string; badge?: string }) => (
  <View>
    <Image source={appConfig.appStatics[image]} style={styles.icon} />
    {Boolean(badge) && (
      <View style={styles.badge}>
        <Text allowFontScaling={false} style={styles.badgeText}>
          {badge}
        </Text>
      </View>
    )}
  </View>
);

/**
 * The badge's radius is half its side of 16, which makes it a circle; the negative offsets let it
 * overhang the icon's upper right corner.
 */
const styles = StyleSheet.create({
  icon: { width: 25, height: 25 },
  /** Chinese letters are high: with the library's own sizes the bar would cut them. */
  label: { lineHeight: 13 },
  badge: {
    position: 'absolute',
    top: -4,
    right: -8,
    width: 16,
    height: 16,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'red',
  },
  badgeText: { color: '#fff', fontSize: 10, fontWeight: 'bold' },
});
