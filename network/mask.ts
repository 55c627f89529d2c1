export const MASK = '******';

/** Also the numbers of ID cards, bank cards and accounts, and what an upload is signed with. */
const SECRET_NAME =
  /token|password|^(idnum|idcard|cardno|(alipay_)?account|account_number|ossaccesskeyid|policy|signature|post_form)$/i;
/** A reply header that only says whether a new token is due. */
const HARMLESS_NAME = 'x-app-need-refresh-token';
/** As a parameter of an address, which may itself be one of another address. */
const SECRET_PARAMETER = /((?:token|password)\w*(?:=|%3D))[^&\s"]+/gi;

const isSecret = (name: string) => SECRET_NAME.test(name) && name.toLowerCase() !== HARMLESS_NAME;

const isSet = (value: unknown) => value !== undefined && value !== null && value !== '';

/** A copy that may be shown or logged. Secrets are hidden at any depth; a record that holds itself still does. */
export function maskSecrets(value: unknown): unknown {
  const copies = new Map<object, unknown>();

  const mask = (part: unknown): unknown => {
    if (typeof part === 'string') return part.replace(SECRET_PARAMETER, `$1${MASK}`);
    if (typeof part !== 'object' || part === null || part instanceof Date || part instanceof Error)
      return part;
    if (copies.has(part)) return copies.get(part);
    const copy = (Array.isArray(part) ? [] : {}) as Record<string, unknown>;
    copies.set(part, copy);
    for (const [name, member] of Object.entries(part))
      copy[name] = isSecret(name) && isSet(member) ? MASK : mask(member);
    return copy;
  };

  return mask(value);
}

/**
 * These operations reply with the tenant's keys, whatever they are named, with an address that signs the member in, or
 * with numbers that were paid for.
 */
export const repliesSecret = (operation = '') =>
  /_secret\.|^zelai_app\.get_app_vuqapp_url$|^enterprise_glance\.levemessagelist$/.test(operation);
