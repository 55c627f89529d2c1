/*
 * Reads facts about the device and its system from Expo's packages for the rest of the app.
 */
import { applicationId } from 'expo-application';
import * as Device from 'expo-device';
import type { SystemInfo } from '@/records/device';

export { applicationId };

/** Outside Android no level is too old. */
export const androidApiLevel: number = Device.platformApiLevel ?? Infinity;

/**
 * Builds a new record at each call and needs no await. Here `platformApiLevel` stays null outside
 * Android, whereas `androidApiLevel` is Infinity there, so that a test such as `< 33` fails.
 */
export const getSystemInfoSync = (): SystemInfo => ({
  isDevice: Device.isDevice,
  brand: Device.brand,
  manufacturer: Device.manufacturer,
  modelName: Device.modelName,
  modelId: Device.modelId,
  designName: Device.designName,
  productName: Device.productName,
  deviceYearClass: Device.deviceYearClass,
  totalMemory: Device.totalMemory,
  supportedCpuArchitectures: Device.supportedCpuArchitectures,
  osName: Device.osName,
  osVersion: Device.osVersion,
  osBuildId: Device.osBuildId,
  osInternalBuildId: Device.osInternalBuildId,
  osBuildFingerprint: Device.osBuildFingerprint,
  platformApiLevel: Device.platformApiLevel,
  deviceName: Device.deviceName,
});
