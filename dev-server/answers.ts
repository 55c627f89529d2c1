/*
 * Turns one request into its reply. The operations and the endpoints of the areas are merged into
 * two tables, one looked up by operation name, the other by path. `answer` first lets the agenda
 * catch up, then picks the table: a request with an operation goes through `runOperation` and has
 * its outcome wrapped in `result`, one without goes straight to the handler of its path. What a
 * test forces is laid over the outcome last, and a bare reply loses its related records at the
 * very end.
 */
import type { Call, ForcedReply } from '@/dev-server/controls';
import { accountEndpoints } from '@/dev-server/endpoints/account';
import { addressTextEndpoints } from '@/dev-server/endpoints/address-text';
import { deliveryEndpoints } from '@/dev-server/endpoints/delivery';
import { installationEndpoints } from '@/dev-server/endpoints/installation';
import { locationEndpoints } from '@/dev-server/endpoints/location';
import { pageTemplateEndpoints } from '@/dev-server/endpoints/page-template';
import { paymentEndpoints } from '@/dev-server/endpoints/payment';
import { socketEndpoints } from '@/dev-server/endpoints/socket';
import { toolsEndpoints } from '@/dev-server/endpoints/tools';
import { translationEndpoints } from '@/dev-server/endpoints/translation';
import { uploadEndpoints } from '@/dev-server/endpoints/upload';
import { accountOperations } from '@/dev-server/operations/account';
import { addressOperations } from '@/dev-server/operations/address';
import { aiOperations } from '@/dev-server/operations/ai';
import { cartOperations } from '@/dev-server/operations/cart';
import { certificationOperations } from '@/dev-server/operations/certification';
import { checkoutOperations } from '@/dev-server/operations/checkout';
import { communityOperations } from '@/dev-server/operations/community';
import { couponOperations } from '@/dev-server/operations/coupon';
import { creditOperations } from '@/dev-server/operations/credit';
import { depositOperations } from '@/dev-server/operations/deposit';
import { distributionOperations } from '@/dev-server/operations/distribution';
import { enterpriseOperations } from '@/dev-server/operations/enterprise';
import { exchangeOperations } from '@/dev-server/operations/exchange';
import { favouriteOperations } from '@/dev-server/operations/favourite';
import { feedOperations } from '@/dev-server/operations/feed';
import { feedbackOperations } from '@/dev-server/operations/feedback';
import { helpOperations } from '@/dev-server/operations/help';
import { homeOperations } from '@/dev-server/operations/home';
import { identityOperations } from '@/dev-server/operations/identity';
import { invoiceOperations } from '@/dev-server/operations/invoice';
import { knowledgeOperations } from '@/dev-server/operations/knowledge';
import { leaveMessageOperations } from '@/dev-server/operations/leave-message';
import { memberOperations } from '@/dev-server/operations/member';
import { memberConfigOperations } from '@/dev-server/operations/member-config';
import { messageOperations } from '@/dev-server/operations/message';
import { oldShopOperations } from '@/dev-server/operations/old-shop';
import { orderOperations } from '@/dev-server/operations/order';
import { paymentOperations } from '@/dev-server/operations/payment';
import { productOperations } from '@/dev-server/operations/product';
import { profileOperations } from '@/dev-server/operations/profile';
import { projectOperations } from '@/dev-server/operations/project';
import { receiptOperations } from '@/dev-server/operations/receipt';
import { refundOperations } from '@/dev-server/operations/refund';
import { rechargeOperations } from '@/dev-server/operations/recharge';
import { reviewOperations } from '@/dev-server/operations/review';
import { settingsOperations } from '@/dev-server/operations/settings';
import { splitOperations } from '@/dev-server/operations/split';
import { storeOperations } from '@/dev-server/operations/store';
import { storeApplicationOperations } from '@/dev-server/operations/store-application';
import { tenantConfigOperations } from '@/dev-server/operations/tenant-config';
import { termsOperations } from '@/dev-server/operations/terms';
import { Refusal, RunFailure } from '@/dev-server/protocol';
import type { Endpoints, Handlers, Session } from '@/dev-server/session';

// Each area adds its operations here, and below its endpoints if it has any.
const operations: Handlers = {
  ...accountOperations,
  ...addressOperations,
  ...aiOperations,
  ...cartOperations,
  ...certificationOperations,
  ...checkoutOperations,
  ...communityOperations,
  ...couponOperations,
  ...creditOperations,
  ...depositOperations,
  ...distributionOperations,
  ...enterpriseOperations,
  ...exchangeOperations,
  ...favouriteOperations,
  ...feedOperations,
  ...feedbackOperations,
  ...helpOperations,
  ...homeOperations,
  ...identityOperations,
  ...invoiceOperations,
  ...knowledgeOperations,
  ...leaveMessageOperations,
  ...memberOperations,
  ...memberConfigOperations,
  ...messageOperations,
  ...oldShopOperations,
  ...orderOperations,
  ...paymentOperations,
  ...productOperations,
  ...profileOperations,
  ...projectOperations,
  ...receiptOperations,
  ...refundOperations,
  ...rechargeOperations,
  ...reviewOperations,
  ...settingsOperations,
  ...splitOperations,
  ...storeOperations,
  ...storeApplicationOperations,
  ...tenantConfigOperations,
  ...termsOperations,
};

/**
 * Here the keys are paths, as `answer` looks them up by `path`. In both tables a later spread
 * replaces an equal key of an earlier one without a word, so a key must belong to one area.
 */
const endpoints: Endpoints = {
  ...accountEndpoints,
  ...addressTextEndpoints,
  ...deliveryEndpoints,
  ...installationEndpoints,
  ...locationEndpoints,
  ...pageTemplateEndpoints,
  ...paymentEndpoints,
  ...socketEndpoints,
  ...toolsEndpoints,
  ...translationEndpoints,
  ...uploadEndpoints,
};

/**
 * Serves both tables, so operations and endpoints are called alike: with the arguments first and
 * the session second.
 */
function handle(handlers: object, name: string, kwargs: Call['kwargs'], session: Session): unknown {
  // `hasOwn` keeps inherited names out: `toString` exists on any object literal, and a plain
  // lookup would call it as if it were an operation.
  if (!Object.hasOwn(handlers, name)) throw new RunFailure(`未知的操作: ${name}`);
  // The cast gives both tables one call signature, and the `!` holds because the line above has
  // found the name.
  return (handlers as Endpoints)[name]!(kwargs, session);
}

/** Adds to an answer its status and what a test asked for; a bare value, such as an id or a list, stays as it is. */
function complete(answer: () => unknown, forced: Record<string, unknown> = {}) {
  // A forced error returns before `answer` is called, so the handler does not run and changes
  // nothing.
  if (forced.status === 'error') return forced;
  // Called just once, as a handler may write. `Object(content) === content` below holds for
  // objects but not for null, strings or numbers. Then the spread order decides: a `status` of the
  // handler's own replaces 'success', and a forced field replaces both.
  const content = answer();
  return Object(content) === content && !Array.isArray(content)
    ? { status: 'success', ...(content as object), ...forced }
    : content;
}

/**
 * The request's arguments hold those of the operation under a second `kwargs`; if that is absent,
 * the handler gets an empty object.
 */
function runOperation(name: string, { kwargs = {} }: Call['kwargs'], session: Session, forced: ForcedReply) {
  try {
    // `forced.result` is applied to what the operation returns, while `forced.reply` is applied by
    // `answer` to the envelope around it.
    return complete(() => handle(operations, name, kwargs as Call['kwargs'], session), forced.result);
  } catch (error) {
    // A refusal is an ordinary answer: the envelope still says 'success', and the error stands in
    // `result` with the message.
    if (error instanceof Refusal) return { status: 'error', message: error.message };
    throw error;
  }
}

/**
 * Matches `store_uuid__toone`, `coupon_model_uuids__manytomany` and
 * `tomany__zelorder_action__order_uuid`, but not the plain `store_uuid`, so a bare reply keeps the
 * ids.
 */
const isRelated = (field: string) => /__toone$|__manytomany$|^tomany__/.test(field);

/**
 * The replacer sees fields at every depth, and what stands below a nulled one is not visited. The
 * round trip through JSON builds a copy, so the records that the reply refers to keep their
 * relations.
 */
const bared = (reply: unknown): unknown =>
  JSON.parse(JSON.stringify(reply, (field, value: unknown) => (isRelated(field) ? null : value)));

/** The reply to a request. */
export function answer({ path, operation, kwargs }: Call, session: Session, forced: ForcedReply) {
  // Must come before the handler, which would otherwise answer from a state that is out of date.
  // It stands outside the `try` of `runOperation`, so an error thrown by something due is not
  // turned into a refusal.
  session.agenda.catchUp();
  // An operation passes through `complete` twice: inside `runOperation` for its result, and here
  // for the envelope.
  const reply = complete(
    () =>
      operation
        ? { result: runOperation(operation, kwargs, session, forced), message: '', logs: [] }
        : handle(endpoints, path, kwargs, session),
    forced.reply,
  );
  // Bared last, so that related fields which a test forced into the reply are nulled as well.
  return (forced.bare ? bared(reply) : reply) as object;
}
