import type { Call, ForcedReply } from '@/dev-server/controls';
import { accountEndpoints } from '@/dev-server/endpoints/account';
import { deliveryEndpoints } from '@/dev-server/endpoints/delivery';
import { installationEndpoints } from '@/dev-server/endpoints/installation';
import { toolsEndpoints } from '@/dev-server/endpoints/tools';
import { translationEndpoints } from '@/dev-server/endpoints/translation';
import { uploadEndpoints } from '@/dev-server/endpoints/upload';
import { accountOperations } from '@/dev-server/operations/account';
import { addressOperations } from '@/dev-server/operations/address';
import { enterpriseOperations } from '@/dev-server/operations/enterprise';
import { knowledgeOperations } from '@/dev-server/operations/knowledge';
import { memberOperations } from '@/dev-server/operations/member';
import { productOperations } from '@/dev-server/operations/product';
import { settingsOperations } from '@/dev-server/operations/settings';
import { tenantConfigOperations } from '@/dev-server/operations/tenant-config';
import { Refusal, RunFailure } from '@/dev-server/protocol';
import type { Endpoints, Handlers, Session } from '@/dev-server/session';

// Each area adds its operations here, and below its endpoints if it has any.
const operations: Handlers = {
  ...accountOperations,
  ...addressOperations,
  ...enterpriseOperations,
  ...knowledgeOperations,
  ...memberOperations,
  ...productOperations,
  ...settingsOperations,
  ...tenantConfigOperations,
};

const endpoints: Endpoints = {
  ...accountEndpoints,
  ...deliveryEndpoints,
  ...installationEndpoints,
  ...toolsEndpoints,
  ...translationEndpoints,
  ...uploadEndpoints,
};

function handle(handlers: object, name: string, kwargs: Call['kwargs'], session: Session): unknown {
  if (!Object.hasOwn(handlers, name)) throw new RunFailure(`未知的操作: ${name}`);
  return (handlers as Endpoints)[name]!(kwargs, session);
}

/** Adds to an answer its status and what a test asked for; a bare value, such as an id, stays as it is. */
function complete(answer: () => unknown, forced: Record<string, unknown> = {}) {
  if (forced.status === 'error') return forced;
  const content = answer();
  return Object(content) === content ? { status: 'success', ...(content as object), ...forced } : content;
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
export function answer({ path, operation, kwargs }: Call, session: Session, forced: ForcedReply) {
  return complete(
    () =>
      operation
        ? { result: runOperation(operation, kwargs, session, forced), message: '', logs: [] }
        : handle(endpoints, path, kwargs, session),
    forced.reply,
  ) as object;
}
