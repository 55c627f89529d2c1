import { LONGEST_WAIT } from '@/platform/longest-wait';

interface Options {
  method?: string;
  headers?: Record<string, string>;
  body?: FormData;
  /** Hears how many bytes have left the device. */
  onProgress?: (event: ProgressEvent) => void;
}

/** For uploads: unlike `fetch`, it tells how far the body has come. Gives every reply, whatever its status. */
export function fetchWithProgress(url: string, { method = 'GET', headers = {}, body, onProgress }: Options) {
  return new Promise<{ status: number; response: string }>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open(method, url);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    let silence: ReturnType<typeof setTimeout>;
    const awaitSign = () => {
      clearTimeout(silence);
      silence = setTimeout(() => request.abort(), LONGEST_WAIT);
    };
    request.upload.onprogress = (event) => {
      awaitSign();
      onProgress?.(event);
    };
    request.onloadend = () => clearTimeout(silence);
    request.onload = () => resolve(request);
    request.onerror = request.ontimeout = request.onabort = () => reject(new Error(`网络错误: ${url}`));
    awaitSign();
    request.send(body);
  });
}
