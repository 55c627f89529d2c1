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
    request.upload.onprogress = onProgress ?? null;
    request.onload = () => resolve(request);
    // Phones report a server that has fallen silent as a timeout.
    request.onerror = request.ontimeout = () => reject(new Error(`网络错误: ${url}`));
    request.send(body);
  });
}
