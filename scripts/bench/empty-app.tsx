/*
 * Mounts a native stack whose single screen holds five bottom tabs, each showing the same line of
 * text, so hardly more than the navigation libraries runs.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

/** What any app with tabs takes to start: the app is held against it. */

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();

const Page = () => <Text>Nothing here</Text>;

const Root = () => (
  <Tabs.Navigator>
    {['one', 'two', 'three', 'four', 'five'].map((name) => (
      <Tabs.Screen key={name} name={name} component={Page} />
    ))}
  </Tabs.Navigator>
);

// Only the stack's own header is hidden; the tab navigator keeps its default options.
registerRootComponent(() => (
  <NavigationContainer>
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="Root" component={Root} />
    </Stack.Navigator>
  </NavigationContainer>
));
