import { requireOptionalNativeModule } from 'expo';

export type PrinterSdk = {
  show(first: unknown, second: unknown): void;
  /** The names of the paired devices. */
  getBondedDevices(callback: (names: string[]) => void): void;
  print(first: unknown, second: unknown, callback: (status: string, message: string) => void): void;
};

/** The receipt printer; null in builds without its native module. */
export const Printer = requireOptionalNativeModule<PrinterSdk>('Printer');
