import { randomUUID } from 'node:crypto';
import type { Context, MiddlewareHandler } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import { type Account, findAccount, findAccountByMobile, openAccount } from './accounts';
import { onControl } from './control';
import { refused } from './envelope';
import { FREE_APP_TYPE } from './lobby/templates';

const COOKIE = 'connect.sid';
/** Without a lifetime, the cookie would be deleted when the browser or the app is closed. */
const COOKIE_LIFETIME_S = 30 * 24 * 60 * 60;
/** `appType` is the App-Type header of the session's latest request. */
const sessions = new Map<string, { userId: number; appType?: string }>();
/** Ids of players whose app has sent a request with its session at least once. */
const playersWithUsedSession = new Set<number>();

/** A signed-in player on one phone. The same account may have sessions on other phones. */
export interface Session {
  account: Account;
  sid: string;
}

export type SignedIn = { Variables: Session };

/**
 * Signs a player in. The session id is set as a cookie, and is the `sid` in replies. All windows of
 * a browser share the cookie, so signing in as another player ends the previous player's session.
 */
export function openSession(context: Context, account: Account): string {
  const previousSid = getCookie(context, COOKIE) ?? '';
  const isSamePlayer = accountOfSession(previousSid) === account;
  if (!isSamePlayer) {
    closeSession(previousSid);
  }
  const sid = isSamePlayer ? previousSid : randomUUID();
  sessions.set(sid, { userId: account.userId, appType: context.req.header('App-Type') });
  setCookie(context, COOKIE, sid, {
    httpOnly: true,
    sameSite: 'Lax',
    path: '/',
    maxAge: COOKIE_LIFETIME_S,
  });
  return sid;
}

export function sessionOf(context: Context): Session | undefined {
  const sid = getCookie(context, COOKIE) ?? '';
  const opened = sessions.get(sid);
  if (opened) {
    // The `signIn` command opens sessions without this header.
    opened.appType = context.req.header('App-Type') ?? opened.appType;
  }
  const account = accountOfSession(sid);
  // Windows of one browser share the cookie, but each sends the id of its own session. They differ
  // after another player has signed in in a second window.
  if (!account || (context.req.header('Session-Id') ?? sid) !== sid) {
    return undefined;
  }
  playersWithUsedSession.add(account.userId);
  return { account, sid };
}

/** Returns the player of a session. Sessions of locked or deleted accounts are invalid. */
export function accountOfSession(sid: string): Account | undefined {
  const { userId = 0, appType } = sessions.get(sid) ?? {};
  const account = findAccount(userId);
  return account && !blockStatusOf(account, appType) ? account : undefined;
}

/** Returns whether the account is locked or deleted for the build that sends this App-Type header. */
export function blockStatusOf(account: Account, appType: string | undefined): Account['blocked'] {
  const isDeletedHere = account.isDeletedInFreeBuild && appType === FREE_APP_TYPE;
  return account.blocked ?? (isDeletedHere ? 'deleted' : undefined);
}

/**
 * Returns whether the player's app has ever used a session. It hasn't if the reply to the sign-in
 * was lost.
 */
export const hasUsedSession = ({ userId }: Account): boolean => playersWithUsedSession.has(userId);

export function closeSession(sid: string): void {
  const session = sessions.get(sid);
  if (!session) {
    return;
  }
  sessions.delete(sid);
  for (const listener of closeListeners) {
    listener(sid, session.userId);
  }
}

/** Closes the player's sessions in all apps, or only in the build with this App-Type header. */
export function closeSessionsOf(userId: number, appType?: string): void {
  for (const [sid, session] of sessions) {
    if (session.userId === userId && (!appType || session.appType === appType)) {
      closeSession(sid);
    }
  }
}

type CloseListener = (sid: string, userId: number) => void;
const closeListeners = new Set<CloseListener>();

export function onSessionClosed(listener: CloseListener): void {
  closeListeners.add(listener);
}

/**
 * Middleware for routes that need a signed-in player. Without a session the reply has HTTP status
 * 200 and code 401, which makes the app sign out.
 */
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
  '{mobile, ...details}: signs in without a code. If the account is new, it gets the details, such as {displayName}.',
  ({ mobile = '9876543210', ...details }, context) => {
    const number = String(mobile);
    const account = findAccountByMobile(number) ?? openAccount(number, details);
    return { userId: account.userId, sid: openSession(context, account) };
  },
);
