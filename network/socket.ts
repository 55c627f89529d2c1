import { AppState } from 'react-native';

import { appConfigBase, asyncGetRootUrl } from '@/config/base';
import { getInstallation } from '@/config/device-state';
import { Api } from '@/network/request';
import { buildParamsString, generateUUID } from '@/network/urls';

/** The page that asks for a connection; the server runs the actions it sends as those of this page. */
interface SocketPage {
  pappSlug: string;
  pagetemplateId: number;
  datasetId?: number;
}

interface StartResult {
  status: 'success' | 'error';
  message_type: string;
}

/** Between two heartbeats, and before the next try to connect. */
const PAUSE = 10_000;
const HEARTBEAT = '0';

const log = (...parts: unknown[]) => console.log('SocketController:', ...parts);

/** Asks the server for a session and gives the address to connect to. */
async function openSession({ pappSlug, pagetemplateId }: SocketPage) {
  const root = asyncGetRootUrl();
  if (appConfigBase.vuqappPirrelType === 'pirrel') return `${root}/grenlo/${pappSlug}/websocket`;
  const params = {
    channel: 'ccode',
    papp_slug: pappSlug,
    pagetemplate_id: pagetemplateId,
    url: `${root}?scene=zovur_websocket&papp_slug=${pappSlug}&pagetemplate_id=${pagetemplateId}`,
    reconnecting: true,
    use_session: true,
    connection_uuid: getInstallation()?.installation_id ?? generateUUID(''),
  };
  const { data } = await Api.fetch<Partial<StartResult>>(
    'post/ccode/create_websocket_session',
    {},
    { params },
  );
  if (data.status === 'error') throw new Error(data.message_type);
  return `${root}/ws/ccode/?${buildParamsString(params)}`;
}

function readPush(frame: string) {
  if (!frame.startsWith('push:')) return undefined;
  try {
    return { data: JSON.parse(frame.slice('push:'.length)) as unknown };
  } catch {
    return undefined;
  }
}

type Listener<E> = (event: E) => void;

/** Each listener once; a sixth one takes the place of the oldest. */
class Listeners<E> {
  #all: Listener<E>[] = [];

  add(listener: Listener<E>) {
    if (!this.#all.includes(listener)) this.#all = [...this.#all, listener].slice(-5);
  }

  remove(listener: Listener<E>) {
    this.#all = this.#all.filter((other) => other !== listener);
  }

  tell(event: E) {
    for (const listener of this.#all) listener(event);
  }
}

/** Keeps the one connection of the app, which all pages share, for as long as the app is in front. */
class SocketController {
  readonly listeners = {
    open: new Listeners<Event>(),
    close: new Listeners<Event>(),
    error: new Listeners<Event>(),
    message: new Listeners<{ data: unknown }>(),
  };
  #socket?: WebSocket;
  #isStarting = false;
  #isInFront = true;
  #appState?: { remove(): void };
  #retry?: ReturnType<typeof setTimeout>;

  async start(page: SocketPage): Promise<StartResult> {
    if (this.#isStarting) return { status: 'error', message_type: 'websocket_starting' };
    this.#followApp(page);
    if (this.#socket) return { status: 'success', message_type: 'websocket_already_started' };
    if (!this.#isInFront) return this.#startLater(page, 'app_not_active');
    this.#isStarting = true;
    try {
      const url = await openSession(page);
      if (!this.#isInFront) return this.#startLater(page, 'app_not_active');
      this.#listen(new WebSocket(url.replace(/^http/, 'ws')), page);
      return { status: 'success', message_type: 'websocket_started' };
    } catch (error) {
      log('start_error', error);
      return this.#startLater(page, 'create_session_error');
    } finally {
      this.#isStarting = false;
    }
  }

  #startLater(page: SocketPage, message_type: string): StartResult {
    clearTimeout(this.#retry);
    this.#retry = setTimeout(() => void this.start(page), PAUSE);
    return { status: 'error', message_type };
  }

  /** In the background the connection is given up, without a word to the pages. */
  #followApp(page: SocketPage) {
    this.#appState?.remove();
    this.#appState = AppState.addEventListener('change', (state) => {
      this.#isInFront = state === 'active';
      if (this.#isInFront) void this.start(page);
      else this.#drop();
    });
  }

  #drop() {
    const socket = this.#socket;
    this.#socket = undefined;
    socket?.close();
  }

  #listen(socket: WebSocket, page: SocketPage) {
    /** A socket that was given up has nothing more to say. */
    const whileKept =
      <E>(listener: Listener<E>) =>
      (event: E) => {
        if (socket === this.#socket) listener(event);
      };
    const endWith = (name: 'close' | 'error') =>
      whileKept((event: Event) => {
        log(`on${name}`);
        this.#drop();
        this.#startLater(page, name);
        this.listeners[name].tell(event);
      });

    this.#socket = socket;
    socket.onopen = whileKept((event: Event) => {
      log('onopen');
      this.#beat(socket);
      this.listeners.open.tell(event);
    });
    socket.onclose = endWith('close');
    socket.onerror = endWith('error');
    socket.onmessage = whileKept(({ data }: MessageEvent) => this.#receive(String(data)));
  }

  #beat(socket: WebSocket) {
    if (socket !== this.#socket) return;
    socket.send(HEARTBEAT);
    setTimeout(() => this.#beat(socket), PAUSE);
  }

  #receive(frame: string) {
    if (frame === HEARTBEAT) return;
    const push = readPush(frame);
    if (push) this.listeners.message.tell(push);
    else log('onmessage:unknown', frame);
  }

  /** Nothing is queued: without an open connection the action is lost. */
  send({ pagetemplateId, datasetId }: SocketPage, action: string, kwargs: object) {
    log('send', action);
    const frame = { pagetemplate_id: pagetemplateId, dataset_id: datasetId, action, kwargs };
    try {
      this.#socket?.send(`send:${JSON.stringify(frame)}`);
    } catch (error) {
      log('send_error', error);
    }
  }
}

const defaultSocketController = new SocketController();

/** A page's share in the connection. */
class SocketTask {
  #listening: (() => void)[] = [];

  constructor(readonly page: SocketPage) {
    void defaultSocketController.start(page).then((result) => log('SocketTask:start', result));
  }

  #on =
    <E>(listeners: Listeners<E>) =>
    (callback: Listener<E>) => {
      listeners.add(callback);
      this.#listening.push(() => listeners.remove(callback));
    };

  readonly onOpen = this.#on(defaultSocketController.listeners.open);
  readonly onClose = this.#on(defaultSocketController.listeners.close);
  readonly onError = this.#on(defaultSocketController.listeners.error);
  readonly onMessage = this.#on(defaultSocketController.listeners.message);

  send(action: string, kwargs: object = {}) {
    defaultSocketController.send(this.page, action, kwargs);
  }

  /** Ends what this page hears; the connection stays for the others. */
  close() {
    for (const stop of this.#listening.splice(0)) stop();
  }
}

export const connectSocket = (page: SocketPage) => new SocketTask(page);
