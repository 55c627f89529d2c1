import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';

import * as pageStore from '@/api/page-store';
import { scanCodeFactory, type Navigation } from '@/runtime/href';
import { BarcodeScreen } from '@/runtime/plugin-barcode';

jest.mock('@/platform/code-camera', () => jest.requireActual('@/platform/code-camera.web'));
jest.mock('@/platform/pick-files', () => ({ askCameraPermission: async () => true }));

const Stack = createNativeStackNavigator();

function AskingPage({ navigation }: { navigation: Navigation }) {
  const [answer, setAnswer] = useState('扫一扫');
  const scan = async () => setAnswer(JSON.stringify(await scanCodeFactory(navigation)()));
  return <Text onPress={() => void scan()}>{answer}</Text>;
}

beforeEach(() => {
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="page" component={AskingPage} />
        <Stack.Screen name="plugin-barcode" component={BarcodeScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
});

test('the page that asked gets the first code, even if it cannot be stored', async () => {
  jest.spyOn(pageStore, 'setStorage').mockRejectedValueOnce(new Error('full'));
  jest.spyOn(console, 'error').mockImplementationOnce(() => {});
  fireEvent.press(screen.getByText('扫一扫'));
  const input = await screen.findByPlaceholderText(/输入内容/);
  fireEvent.changeText(input, 'KD-2048');
  fireEvent(input, 'submitEditing');
  fireEvent(input, 'submitEditing');
  await screen.findByText('{"errMsg":"scanCode:ok","result":"KD-2048","scanType":"qr"}');
});

test('leaving without a code is an answer too', async () => {
  fireEvent.press(screen.getByText('扫一扫'));
  fireEvent.press(await screen.findByText('返回'));
  await screen.findByText('{"errMsg":"scanCode:fail cancel"}');
});
