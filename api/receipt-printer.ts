/*
 * Passes a call that names a printer operation on to the platform's printer and turns results and
 * thrown errors alike into objects with a status.
 */
import { Printer } from '@/platform/printer';

interface PrinterCall {
  method: string;
  args?: unknown[];
}

function run({ method, args: [first, second] = [] }: PrinterCall) {
  if (!Printer) throw new Error('打印机不可用');
  const printer = Printer;
  switch (method) {
    case 'show':
      printer.show(first, second);
      return { status: 'success' };
    case 'getBondedDevices':
      return new Promise((resolve) =>
        printer.getBondedDevices((names) => resolve({ status: 'success', names })),
      );
    case 'print':
      return new Promise((resolve) =>
        printer.print(first, second, (status, message) => resolve({ status, message })),
      );
    default:
      return { status: 'error', message: `非法的方法: ${method}` };
  }
}

/** Pages call the receipt printer by the names of its own operations. */
export async function callPackagePrinter(call: PrinterCall): Promise<unknown> {
  try {
    // The await matters: without it a rejected promise would slip past the catch, and the caller
    // would get a rejection instead of an error answer.
    return await run(call);
  } catch (error) {
    return { status: 'error', message: `执行失败: ${String(error)}` };
  }
}
