/** Simulates services of other companies: push messages, short links, and sign-in with Google. */

import { randomBytes } from 'node:crypto';
import type { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';
import { accountOf } from './accounts';
import { onControl } from './control';
import { onSessionClosed } from './sessions';

type Send = (message: object) => void;
/** Functions that send a push message, by the push token of the connected app. */
const pushConnections = new Map<string, Send>();
/** Push token of each session, as registered at the sign-in. */
const pushTokens = new Map<string, { userId: number; token: string }>();

export function registerPushToken(sid: string, userId: number, token: string): void {
  if (!token) {
    return;
  }
  // The previous player on this phone may not have signed out.
  for (const [other, receiver] of pushTokens) {
    if (receiver.token === token) {
      pushTokens.delete(other);
    }
  }
  pushTokens.set(sid, { userId, token });
}

onSessionClosed((sid) => pushTokens.delete(sid));

function pushConnectionsOf(player: number): (Send | undefined)[] {
  const own = [...pushTokens.values()].filter(({ userId }) => userId === player);
  return own.map(({ token }) => pushConnections.get(token));
}

interface PushMessage {
  title: string;
  body?: string;
  /** Opened by a tap on the message. */
  link?: string;
}

/** Sends a push message to all phones of a player. */
export function sendPushMessage(userId: number, message: PushMessage): void {
  for (const send of pushConnectionsOf(userId)) {
    send?.(message);
  }
}

onControl(
  'message',
  `{mobile, title, body, link}: sends a push message to one player or to all, and returns the number of phones.
A tap on the message opens the link, such as "raratarvine://app/missions".`,
  ({ mobile, ...message }) => {
    const all = mobile
      ? pushConnectionsOf(accountOf(mobile).userId)
      : [...pushConnections.values()];
    for (const send of all) {
      send?.(message);
    }
    return all.filter(Boolean).length;
  },
);

/** E-mail addresses by the tokens that were issued for them. */
const googleTokens = new Map<string, string>();

/** Returns the e-mail address that a token proves. Each token works only once. */
export function redeemGoogleToken(idToken: string): string | undefined {
  const email = googleTokens.get(idToken);
  googleTokens.delete(idToken);
  return email;
}

interface ShortLink {
  link: string;
  /** Origin of this backend, as the player who created the link reaches it. */
  origin: string;
}

const shortLinks = new Map<string, ShortLink>();

/**
 * Returns the URL behind a short link. Players may reach this backend by different host names, and
 * the app only opens links with its own. So `origin`, from the short link that the player has
 * opened, replaces the creator's.
 */
function resolveShortLink(code: string, origin: string): string | undefined {
  const short = shortLinks.get(code);
  return short?.link
    .replaceAll(short.origin, origin)
    .replaceAll(encodeURIComponent(short.origin), encodeURIComponent(origin));
}

export function externalServiceRoutes(app: Hono): void {
  app.get('/push/:token', (context) =>
    streamSSE(context, async (stream) => {
      const token = context.req.param('token');
      const send: Send = (message) => void stream.writeSSE({ data: JSON.stringify(message) });
      pushConnections.set(token, send);
      await new Promise<void>((done) => stream.onAbort(done));
      if (pushConnections.get(token) === send) {
        pushConnections.delete(token);
      }
    }),
  );
  app.post('/google/token', async (context) => {
    const { email } = await context.req.json();
    const idToken = randomBytes(24).toString('hex');
    googleTokens.set(idToken, String(email));
    return context.json({ idToken });
  });
  app.post('/links/long', async (context) => {
    const { link, domain, appId, fallBackURL } = await context.req.json();
    const query = new URLSearchParams({ link, apn: appId, afl: fallBackURL });
    return context.json({ link: `${domain}/?${query}` });
  });
  app.post('/links/short', async (context) => {
    const { link, domain } = await context.req.json();
    if (!URL.canParse(domain)) {
      return context.text('Not a URL', 400);
    }
    const code = randomBytes(6).toString('hex');
    shortLinks.set(code, { link, origin: new URL(domain).origin });
    return context.json({ link: `${domain}/${code}` });
  });
  app.post('/links/resolve', async (context) => {
    const { link } = await context.req.json();
    if (!URL.canParse(link)) {
      return context.text('Not a URL', 400);
    }
    const { origin, pathname, searchParams } = new URL(link);
    const code = pathname.split('/').pop() ?? '';
    const target = searchParams.get('link') ?? resolveShortLink(code, origin);
    return target ? context.json({ link: target }) : context.notFound();
  });
}
