import type { Call, ForcedReply } from '@/dev-server/controls';
import { deliveryEndpoints } from '@/dev-server/endpoints/delivery';
import { installationEndpoints } from '@/dev-server/endpoints/installation';
import { toolsEndpoints } from '@/dev-server/endpoints/tools';
import { translationEndpoints } from '@/dev-server/endpoints/translation';
import { uploadEndpoints } from '@/dev-server/endpoints/upload';
import { addressOperations } from '@/dev-server/operations/address';
import { settingsOperations } from '@/dev-server/operations/settings';
import { Refusal, RunFailure } from '@/dev-server/protocol';
import type { Endpoints, Handlers, Session } from '@/dev-server/session';

// Each area adds its operations here, and below its endpoints if it has any.
const operations: Handlers = {
  ...addressOperations,
  ...settingsOperations,
};

const endpoints: Endpoints = {
  ...deliveryEndpoints,
  ...installationEndpoints,
  ...toolsEndpoints,
  ...translationEndpoints,
  ...uploadEndpoints,
};

function handle(handlers: object, name: string, kwargs: Call['kwargs'], session: Session): object {
  if (!Object.hasOwn(handlers, name)) throw new RunFailure(`未知的操作: ${name}`);
  return (handlers as Endpoints)[name]!(kwargs, session);
}

/** Adds to an answer its status and what a test asked for. */
function complete(answer: () => object, forced: Record<string, unknown> = {}): object {
  return forced.status === 'error' ? forced : { status: 'success', ...answer(), ...forced };
}

function runOperation(name: string, { kwargs = {} }: Call['kwargs'], session: Session, forced: ForcedReply) {
  try {
    return complete(() => handle(operations, name, kwargs as Call['kwargs'], session), forced.result);
  } catch (error) {
    if (error instanceof Refusal) return { status: 'error', message: error.message };
    throw error;
  }
}

/** The reply to a request. */
export function answer({ path, operation, kwargs }: Call, session: Session, forced: ForcedReply): object {
  return complete(
    () =>
      operation
        ? { result: runOperation(operation, kwargs, session, forced), message: '', logs: [] }
        : handle(endpoints, path, kwargs, session),
    forced.reply,
  );
}
