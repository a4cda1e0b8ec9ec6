/**
 * Access tokens for the gateway. The KYC SDK exchanges the app's session id for a token: a JWT with the
 * user's data. If the token has expired, the SDK refreshes it and repeats the call. If the session itself
 * has ended, the app signs out.
 */

import { randomBytes } from 'node:crypto';
import type { Account } from '../accounts';
import { now } from '../clock';
import { adjust, onControl } from '../control';
import { accountOfSession } from '../sessions';

/** Error codes of the gateway for tokens that it refuses. */
export const TOKEN_PROBLEM = { SESSION_INVALID: 4001, TAMPERED: 4002, EXPIRED: 4003 } as const;

interface Issued {
  /** The app's session for which the token was issued. */
  sid: string;
  /** Time of expiry. */
  until: number;
}

const issued = new Map<string, Issued>();
/** `life`: lifetime of new tokens in milliseconds. */
const settings = { life: 5 * 60_000 };

onControl(
  'kycTokens',
  '{life}: lets all access tokens of the KYC SDK expire; new ones last so many milliseconds.',
  (changes) => {
    adjust(settings, changes);
    for (const token of issued.values()) {
      token.until = now();
    }
  },
);

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

/** Issues a token for a session, or returns undefined if the session has ended. */
export function issueToken(sid: string): string | undefined {
  const account = accountOfSession(sid);
  if (!account) {
    return undefined;
  }
  const user = { userId: String(account.userId), phoneNumber: account.mobile };
  const parts = [encode({ typ: 'JWT' }), encode(user), randomBytes(16).toString('base64url')];
  const token = parts.join('.');
  issued.set(token, { sid, until: now() + settings.life });
  return token;
}

/** Exchanges a token, even an expired one, for a new one. Returns an error code if that fails. */
export function refreshToken(token: string): string | number {
  const sid = issued.get(token)?.sid;
  if (!sid) {
    return TOKEN_PROBLEM.TAMPERED;
  }
  const next = issueToken(sid);
  if (!next) {
    return TOKEN_PROBLEM.SESSION_INVALID;
  }
  issued.delete(token);
  return next;
}

/** Returns the account to which the token belongs, or an error code. */
export function holderOf(token: string): Account | number {
  const entry = issued.get(token);
  if (!entry) {
    return TOKEN_PROBLEM.TAMPERED;
  }
  const account = accountOfSession(entry.sid);
  if (!account) {
    return TOKEN_PROBLEM.SESSION_INVALID;
  }
  return entry.until > now() ? account : TOKEN_PROBLEM.EXPIRED;
}
