import { loadTcpSocket } from '@/platform/device-packages';
import { EVENT_TO_WEBVIEW, globalEvents } from '@/toolkit/events';

type TcpSocket = ReturnType<NonNullable<ReturnType<typeof loadTcpSocket>>['default']['createConnection']>;
type Options = Parameters<TcpSocket['connect']>[0];
type Encoding = Parameters<TcpSocket['write']>[1];

/** The one raw connection that web pages have together. */
let client: TcpSocket | null = null;
let state: 'init' | 'pending' | 'connect' | 'error' | 'close' = 'init';

const tell = (type: string, data?: unknown) => globalEvents.emit(EVENT_TO_WEBVIEW, { type, data });

function tcpDestroy() {
  client?.destroy();
  client = null;
  state = 'init';
  return true;
}

function tcpCreateConnection(options: Options) {
  tcpDestroy();
  const library = loadTcpSocket();
  if (!library) throw new Error('TCP 连接不可用');
  const socket = library.default.createConnection(options, () => {});
  client = socket;
  state = 'pending';
  /** A connection that another one has replaced says no more. */
  const follow = (event: 'connect' | 'error' | 'close') =>
    socket.on(event, (...[detail]: unknown[]) => {
      if (client !== socket) return;
      state = event;
      tell(`tcp:${event}`, event === 'error' ? String(detail) : undefined);
    });
  follow('connect');
  follow('error');
  follow('close');
  socket.on('data', (data) => client === socket && tell('tcp:data', data));
  return true;
}

/** A list is written as numbers of two bytes each, the low one first. */
function tcpWrite({ data, encoding }: { data: string | number[]; encoding?: Encoding }) {
  if (Array.isArray(data)) client?.write(new Uint8Array(new Uint16Array(data).buffer));
  else client?.write(data, encoding);
}

export const tcpOperations = {
  tcpGetState: () => ({ client: client !== null, state }),
  tcpDestroy,
  tcpCreateConnection,
  tcpWrite,
};
