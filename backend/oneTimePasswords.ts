import { createHash, randomInt, randomUUID } from 'node:crypto';
import { now } from './clock';

const MINUTE_MS = 60_000;
const CODE_LIFETIME_MS = 10 * MINUTE_MS;
const MAX_TRIES = 5;
/** Maximum number of codes for one phone number, until a code is used or the latest has expired. */
const MAX_CODES = 8;

// Signature of the app package. The app reads the same setting.
const SIGNATURE = process.env.EXPO_PUBLIC_APP_SIGNATURE || 'unsigned';

interface SentCode {
  code: string;
  expires: number;
  wrongTries: number;
  askedFor: number;
}

const proofs = new Map<string, number>();
const pending = new Map<string, SentCode>();

/**
 * Returns a random string. To request a code, the app has to send a hash of this string and the
 * signature of its package.
 */
export function giveNonce(): string {
  for (const [proof, expires] of proofs) {
    if (expires < now()) {
      proofs.delete(proof);
    }
  }
  const nonce = randomUUID();
  const proof = createHash('sha256').update(`${nonce}|${SIGNATURE}`).digest('hex');
  proofs.set(proof, now() + CODE_LIFETIME_MS);
  return nonce;
}

export function redeemProof(proof: string): boolean {
  const expires = proofs.get(proof) ?? 0;
  return proofs.delete(proof) && expires > now();
}

export type CodeCheckResult = 'good' | 'wrong' | 'tooMany' | 'expired';

/**
 * Creates the code for an SMS. Returns undefined if too many codes were requested for this number.
 */
export function createCode(mobile: string): string | undefined {
  const last = pending.get(mobile);
  const askedFor = last && last.expires > now() ? last.askedFor + 1 : 1;
  if (askedFor > MAX_CODES) {
    return undefined;
  }
  const code = String(randomInt(10_000)).padStart(4, '0');
  pending.set(mobile, { code, expires: now() + CODE_LIFETIME_MS, wrongTries: 0, askedFor });
  return code;
}

/** Checks a code. Each works once, and becomes invalid after too many wrong attempts. */
export function checkCode(mobile: string, code: string): CodeCheckResult {
  const sent = pending.get(mobile);
  if (!sent || sent.expires < now()) {
    return 'expired';
  }
  if (sent.wrongTries >= MAX_TRIES) {
    return 'tooMany';
  }
  if (sent.code !== code) {
    sent.wrongTries += 1;
    return sent.wrongTries < MAX_TRIES ? 'wrong' : 'tooMany';
  }
  pending.delete(mobile);
  return 'good';
}

/** Returns the code that was last sent to a number, so that tests and developers can sign in. */
export function pendingCode(mobile: string): string | undefined {
  return pending.get(mobile)?.code;
}
