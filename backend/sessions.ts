import { randomUUID } from 'node:crypto';
import type { Context, MiddlewareHandler } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import { type Account, findAccount, findAccountByMobile, openAccount } from './accounts';
import { onControl } from './control';
import { refused } from './envelope';

const COOKIE = 'connect.sid';
/** In seconds. Without one the player would be signed out with the end of the browser or the app. */
const COOKIE_LIFE = 30 * 24 * 60 * 60;
const sessions = new Map<string, number>();
/** Whose app has ever used a session. */
const arrived = new Set<number>();

/** An account on one phone; it may have others. */
export interface Session {
  account: Account;
  sid: string;
}

export type SignedIn = { Variables: Session };

/**
 * Signs an account in: the id goes into the reply's cookie and is the `sid` of the replies. A browser
 * holds one session: who signs in there in a second window ends that of another player.
 */
export function openSession(context: Context, account: Account): string {
  const before = getCookie(context, COOKIE) ?? '';
  const isOwn = accountOfSession(before) === account;
  if (!isOwn) {
    closeSession(before);
  }
  const sid = isOwn ? before : randomUUID();
  sessions.set(sid, account.userId);
  setCookie(context, COOKIE, sid, {
    httpOnly: true,
    sameSite: 'Lax',
    path: '/',
    maxAge: COOKIE_LIFE,
  });
  return sid;
}

export function sessionOf(context: Context): Session | undefined {
  const sid = getCookie(context, COOKIE) ?? '';
  const account = accountOfSession(sid);
  // A window says whose it is: its browser's cookie may be that of who has signed in in another one.
  if (!account || (context.req.header('Session-Id') ?? sid) !== sid) {
    return undefined;
  }
  arrived.add(account.userId);
  return { account, sid };
}

/** A locked or deleted account's session opens nothing, however old it is. */
export function accountOfSession(sid: string): Account | undefined {
  const account = findAccount(sessions.get(sid) ?? 0);
  return account?.blocked ? undefined : account;
}

/** False for who was signed in, but never got the answer. */
export const hasArrived = ({ userId }: Account): boolean => arrived.has(userId);

export function closeSession(sid: string): void {
  const userId = sessions.get(sid);
  if (userId === undefined) {
    return;
  }
  sessions.delete(sid);
  for (const listener of closeListeners) {
    listener(sid, userId);
  }
}

export function closeSessionsOf(userId: number): void {
  for (const [sid, holder] of sessions) {
    if (holder === userId) {
      closeSession(sid);
    }
  }
}

type CloseListener = (sid: string, userId: number) => void;
const closeListeners = new Set<CloseListener>();

export function onSessionClosed(listener: CloseListener): void {
  closeListeners.add(listener);
}

/** For routes of signed-in users. Code 401 travels inside a 200 reply: that signs the app out. */
export const signedIn: MiddlewareHandler<SignedIn> = async (context, next) => {
  const session = sessionOf(context);
  if (!session) {
    return context.json(refused({ code: 401, message: 'Please sign in again' }));
  }
  context.set('account', session.account);
  context.set('sid', session.sid);
  await next();
};

onControl(
  'signIn',
  '{mobile, ...details}: signs in without a code; the details are those of a new account.',
  ({ mobile = '9876543210', ...details }, context) => {
    const number = String(mobile);
    const account = findAccountByMobile(number) ?? openAccount(number, details);
    return { userId: account.userId, sid: openSession(context, account) };
  },
);
