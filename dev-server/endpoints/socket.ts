/*
 * Files the caller's session in sockets under its installation id, and answers with nothing.
 */
import type { Endpoints } from '@/dev-server/session';

export const socketEndpoints: Endpoints = {
  'ccode/create_websocket_session': (_, session) => {
    session.sockets.set(session.installationId, session);
    return {};
  },
};
