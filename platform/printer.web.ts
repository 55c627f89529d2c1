/*
 * Plays a receipt printer in the browser, with alerts in place of paper.
 */
import { showAlert } from '@/platform/alert';
import type { PrinterSdk } from '@/platform/printer';

const PRINTER = '浏览器中的模拟打印机';

export const Printer: PrinterSdk = {
  show: (first, second) => showAlert(PRINTER, [first, second].map(String).join('\n')),
  getBondedDevices: (callback) => callback([PRINTER]),
  // The button pressed decides which status the callback hears, so both outcomes can be tried.
  print: (first, second, callback) =>
    showAlert(PRINTER, [first, second].map(String).join('\n'), [
      { text: '打印', onPress: () => callback('success', '打印成功') },
      { text: '出错', onPress: () => callback('error', '打印失败') },
    ]),
};
