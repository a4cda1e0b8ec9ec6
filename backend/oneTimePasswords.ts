import { createHash, randomInt, randomUUID } from 'node:crypto';
import { now } from './clock';

const MINUTE = 60_000;
const CODE_LIFE = 10 * MINUTE;
const MAX_TRIES = 5;
/** Codes asked for without a sign-in, before a number has to wait. */
const MAX_CODES = 8;

// What the app's package is signed with; the app reads it from the same setting.
const SIGNATURE = process.env.EXPO_PUBLIC_APP_SIGNATURE || 'unsigned';

interface Pending {
  code: string;
  expires: number;
  wrongTries: number;
  askedFor: number;
}

const proofs = new Map<string, number>();
const pending = new Map<string, Pending>();

/** A word that proves one request for a code, together with the app's signature. */
export function giveNonce(): string {
  for (const [proof, expires] of proofs) {
    if (expires < now()) {
      proofs.delete(proof);
    }
  }
  const nonce = randomUUID();
  const proof = createHash('sha256').update(`${nonce}|${SIGNATURE}`).digest('hex');
  proofs.set(proof, now() + CODE_LIFE);
  return nonce;
}

export function redeemProof(proof: string): boolean {
  const expires = proofs.get(proof) ?? 0;
  return proofs.delete(proof) && expires > now();
}

export type Answer = 'good' | 'wrong' | 'tooMany' | 'expired';

/** None for a number that has asked too often. */
export function createCode(mobile: string): string | undefined {
  const last = pending.get(mobile);
  const askedFor = last && last.expires > now() ? last.askedFor + 1 : 1;
  if (askedFor > MAX_CODES) {
    return undefined;
  }
  const code = String(randomInt(10_000)).padStart(4, '0');
  pending.set(mobile, { code, expires: now() + CODE_LIFE, wrongTries: 0, askedFor });
  return code;
}

/** A code serves once, and a few wrong tries use it up. */
export function checkCode(mobile: string, code: string): Answer {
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

/** What the SMS says, for tests and for a developer without the console at hand. */
export function pendingCode(mobile: string): string | undefined {
  return pending.get(mobile)?.code;
}
