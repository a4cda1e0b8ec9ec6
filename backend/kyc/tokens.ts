import { randomBytes } from 'node:crypto';
import type { Account } from '../accounts';
import { now } from '../clock';
import { adjust, onControl } from '../control';
import { accountOfSession } from '../sessions';

/** What a gateway says of a token that it doesn't take. */
export const TOKEN_PROBLEM = { SESSION_INVALID: 4001, TAMPERED: 4002, EXPIRED: 4003 } as const;

interface Issued {
  /** The app's session that it was traded for. */
  sid: string;
  until: number;
}

const issued = new Map<string, Issued>();
/** In milliseconds. */
const settings = { life: 5 * 60_000 };

onControl(
  'kycTokens',
  '{life}: new tokens of the identity check last so many milliseconds; those of now have run out.',
  (changes) => {
    adjust(settings, changes);
    for (const token of issued.values()) {
      token.until = now();
    }
  },
);

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

/** Trades a session for a token, or answers nothing when nobody is signed in by it. */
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

/** One that has run out serves once more: for the next. Answers what is wrong if there is none. */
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
