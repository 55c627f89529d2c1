/*
 * Answers actions over a WebSocket with the same `answer` that serves requests. A connection gets
 * its session once, by the uuid in its address; from then on each "send:" frame runs as an action,
 * and its reply goes back as "push:" with JSON.
 */
import type { Server } from 'node:http';
import { WebSocketServer } from 'ws';
import { answer } from '@/dev-server/answers';
import type { Session } from '@/dev-server/session';

/** Runs an action as a request would. */
function run(frame: string, session: Session) {
  try {
    const { action, kwargs } = JSON.parse(frame) as { action: string; kwargs: object };
    const call = { path: 'ccode/run_ccode', operation: action, kwargs: { kwargs }, has_token: true };
    return { action, ...answer(call, session, {}) };
  } catch (error) {
    // Broken JSON ends up here too, so a bad frame gets a reply instead of an uncaught error.
    return { status: 'error', message: String(error) };
  }
}

/** Takes the realtime connections of installations that have asked for a session. */
export function acceptSockets(server: Server, sessions: Session['sockets']) {
  const sockets = new WebSocketServer({ server, path: '/ws/ccode/' });
  sockets.on('connection', (socket, request) => {
    // The url of a request is only a path, which `URL` cannot parse without a base.
    const { searchParams } = new URL(request.url!, 'http://localhost');
    const session = sessions.get(searchParams.get('connection_uuid')!);
    if (!session) {
      socket.close();
      return;
    }
    socket.on('message', (bytes) => {
      const frame = (bytes as Buffer).toString();
      if (frame === '0') socket.send(frame);
      if (frame.startsWith('send:'))
        socket.send(`push:${JSON.stringify(run(frame.slice('send:'.length), session))}`);
    });
  });
  return () => sockets.clients.forEach((socket) => socket.terminate());
}
