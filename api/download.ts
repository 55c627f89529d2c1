import md5 from 'crypto-js/md5';

import { qiniu } from '@/api/filters';
import { downloadDocument, findDocument, writeDocument, type TransferProgress } from '@/platform/documents';

type OnProgress = (progress: TransferProgress & { progress: number }) => void;

interface DownloadAnswer {
  errMsg: string;
  statusCode: 200 | 500;
  tempFilePath?: string;
  message?: string;
}

/** By address. Who asks for a file that is on its way waits for the same transfer. */
const transfers = new Map<string, { callbacks: OnProgress[]; answer: Promise<DownloadAnswer> }>();

/** Gives the file behind an address, from the device if it was downloaded before. */
export async function downloadFile(request: { url: string; progressCallback?: OnProgress }) {
  const address = qiniu(request.url);
  if (!address) throw new Error('downloadFile: no url');
  const transfer = transfers.get(address) ?? startTransfer(address);
  if (request.progressCallback) transfer.callbacks.push(request.progressCallback);
  return transfer.answer;
}

function startTransfer(address: string) {
  const callbacks: OnProgress[] = [];
  const answer = obtain(address, (progress) => {
    for (const callback of callbacks) callback(progress);
  }).finally(() => transfers.delete(address));
  const transfer = { callbacks, answer };
  transfers.set(address, transfer);
  return transfer;
}

/** A marker beside each file tells a finished download from an interrupted one. */
async function obtain(address: string, onProgress: OnProgress): Promise<DownloadAnswer> {
  const log = (text: string, ...details: unknown[]) =>
    console.log(`downloadFile: url=${address} ${text}`, ...details);
  const name = md5(address).toString();
  const fileName = `${name}.${extensionOf(address)}`;
  const marker = `${name}.success`;
  try {
    let tempFilePath = findDocument(marker) && findDocument(fileName);
    if (!tempFilePath) {
      log('...');
      tempFilePath = await downloadDocument(fileName, address, (transfer) =>
        onProgress({ ...transfer, progress: percentOf(transfer) }),
      );
      writeDocument(marker, 'success');
    }
    log(`fileUri=${tempFilePath}`);
    return { tempFilePath, statusCode: 200, errMsg: 'downloadFile:ok' };
  } catch (error) {
    log('error=', error);
    return { message: String(error), statusCode: 500, errMsg: 'downloadFile:fail' };
  }
}

/** All behind the last dot. Signed addresses go on for longer than a file's name may be. */
const extensionOf = (address: string) =>
  encodeURIComponent(address.slice(address.lastIndexOf('.') + 1)).slice(0, 100);

const percentOf = ({ totalBytesWritten, totalBytesExpectedToWrite }: TransferProgress) =>
  totalBytesExpectedToWrite > 0 ? (totalBytesWritten / totalBytesExpectedToWrite) * 100 : 0;
