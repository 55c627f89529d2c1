/*
 * Joins a network through the optional native module, and reads the current network's name through
 * NetInfo.
 */
import { fetch as fetchNetwork } from '@react-native-community/netinfo';
import { requireOptionalNativeModule } from 'expo';

type WifiModule = { connect(ssid: string, password: string, isWep: boolean): Promise<void> };

const wifi = requireOptionalNativeModule<WifiModule>('AppWifi');

export async function connectToWifi(ssid: string, password: string, isWep: boolean): Promise<void> {
  if (!wifi) throw new Error('WiFi 不可用');
  await wifi.connect(ssid, password, isWep);
}

export async function currentWifi(): Promise<string> {
  const network = await fetchNetwork('wifi');
  // The type check narrows `details`; a missing or empty name also counts as not connected, so
  // callers get a non-empty string.
  if (network.type !== 'wifi' || !network.details.ssid) throw new Error('未连接 WiFi');
  return network.details.ssid;
}
