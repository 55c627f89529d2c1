import { createDecipheriv, createHash } from 'node:crypto';
import { REQUEST_BODY_SECRET } from '@/config/build';

/** Thrown by an operation that declines: its screen gets a result with the status "error" and this message. */
export class Refusal extends Error {}

/** Whoever is signed in; visitors are refused. */
export function signedIn<M>(member: M | null): M {
  if (!member) throw new Refusal('请先登录');
  return member;
}

/** Thrown to fail a whole run: its screen gets no result, and the message only reaches the log. */
export class RunFailure extends Error {}

const CIPHER_MARK = 'velcani://';

/** OpenSSL's derivation from a text passphrase: 32 bytes of key, then 16 of initialisation vector. */
function deriveKey(passphrase: string, salt: Buffer) {
  let bytes = Buffer.alloc(0);
  while (bytes.length < 48) {
    const last = bytes.subarray(-16);
    const digest = createHash('md5').update(last).update(passphrase).update(salt).digest();
    bytes = Buffer.concat([bytes, digest]);
  }
  return { key: bytes.subarray(0, 32), iv: bytes.subarray(32) };
}

/** Reads a body that the app enciphered at the moment its timestamp header names. */
export function decipherBody(body: string, timestamp: string): Record<string, unknown> {
  if (!body.startsWith(CIPHER_MARK)) throw new RunFailure('请求内容未加密');
  const bytes = Buffer.from(body.slice(CIPHER_MARK.length), 'base64');
  // Eight bytes "Salted__", eight of salt, then the cipher text.
  const { key, iv } = deriveKey(`${REQUEST_BODY_SECRET}:${timestamp}`, bytes.subarray(8, 16));
  const decipher = createDecipheriv('aes-256-cbc', key, iv);
  try {
    return JSON.parse(decipher.update(bytes.subarray(16), undefined, 'utf8') + decipher.final('utf8'));
  } catch {
    throw new RunFailure('请求内容无法解密');
  }
}
