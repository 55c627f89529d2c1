/** The road to the app: its web view hears what is posted, and answers through `ZovurBridge`. */
interface BridgeMessage {
  action: string;
  uuid?: string;
  response?: unknown;
}

const page = window as unknown as {
  ReactNativeWebView: { postMessage(text: string): void };
  ZovurBridge: { pushMessage(text: string): void };
};

const waiting = new Map<string, (response: unknown) => void>();
let requests = 0;

export const tell = (action: string, params: object = {}, uuid?: string) =>
  page.ReactNativeWebView.postMessage(`json:${JSON.stringify({ action, params, uuid })}`);

/** Resolves with the app's reply, which may be an error record. */
export const ask = (action: string, params: object) =>
  new Promise<unknown>((resolve) => {
    // The same view may still get replies to the page that it showed before.
    const uuid = `${Date.now()}-${++requests}`;
    waiting.set(uuid, resolve);
    tell(action, params, uuid);
  });

/** Starts to listen; `onPush` hears what the app says without being asked. */
export function openBridge(onPush: (message: BridgeMessage) => void) {
  page.ZovurBridge = {
    pushMessage(text) {
      const message = JSON.parse(text) as BridgeMessage;
      const resolve = waiting.get(message.uuid ?? '');
      if (!resolve) return onPush(message);
      waiting.delete(message.uuid!);
      resolve(message.response);
    },
  };
}
