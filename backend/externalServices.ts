import { randomBytes } from 'node:crypto';
import type { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';
import { accountOf } from './accounts';
import { onControl } from './control';
import { onSessionClosed } from './sessions';

/** Services of other companies: messages, short links, proofs of e-mail addresses. */

type Send = (message: object) => void;
/** Those that listen, by their addresses. */
const phones = new Map<string, Send>();
/** By session: whose messages go to which address, as told at the sign-in. */
const receivers = new Map<string, { userId: number; token: string }>();

export function registerPushToken(sid: string, userId: number, token: string): void {
  if (!token) {
    return;
  }
  // Whoever had the phone before may not have signed out.
  for (const [other, receiver] of receivers) {
    if (receiver.token === token) {
      receivers.delete(other);
    }
  }
  receivers.set(sid, { userId, token });
}

onSessionClosed((sid) => receivers.delete(sid));

function phonesOf(mobile: unknown): (Send | undefined)[] {
  const player = accountOf(mobile).userId;
  const own = [...receivers.values()].filter(({ userId }) => userId === player);
  return own.map(({ token }) => phones.get(token));
}

onControl(
  'message',
  `{mobile, title, body, link}: sends a message as the push service would, to a player or all; a tap
opens the link, such as "raratarvine://app/missions".`,
  ({ mobile, ...message }) => {
    const all = mobile ? phonesOf(mobile) : [...phones.values()];
    for (const send of all) {
      send?.(message);
    }
    return all.filter(Boolean).length;
  },
);

/** Addresses by the proofs that their owners were given. */
const googleTokens = new Map<string, string>();

/** Whose account a proof speaks of; each serves once. */
export function redeemGoogleToken(idToken: string): string | undefined {
  const email = googleTokens.get(idToken);
  googleTokens.delete(idToken);
  return email;
}

interface ShortLink {
  link: string;
  /** The name under which its maker knows this backend. */
  origin: string;
}

/** By their codes. */
const links = new Map<string, ShortLink>();

/** Each player may know this backend by another name, and his app only takes links with that. */
function carriedBy(code: string, origin: string): string | undefined {
  const short = links.get(code);
  return short?.link
    .replaceAll(short.origin, origin)
    .replaceAll(encodeURIComponent(short.origin), encodeURIComponent(origin));
}

export function externalServiceRoutes(app: Hono): void {
  app.get('/push/:token', (context) =>
    streamSSE(context, async (stream) => {
      const token = context.req.param('token');
      const send: Send = (message) => void stream.writeSSE({ data: JSON.stringify(message) });
      phones.set(token, send);
      await new Promise<void>((done) => stream.onAbort(done));
      if (phones.get(token) === send) {
        phones.delete(token);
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
      return context.text('No address', 400);
    }
    const code = randomBytes(6).toString('hex');
    links.set(code, { link, origin: new URL(domain).origin });
    return context.json({ link: `${domain}/${code}` });
  });
  app.post('/links/resolve', async (context) => {
    const { link } = await context.req.json();
    if (!URL.canParse(link)) {
      return context.text('No address', 400);
    }
    const { origin, pathname, searchParams } = new URL(link);
    const code = pathname.split('/').pop() ?? '';
    const carried = searchParams.get('link') ?? carriedBy(code, origin);
    return carried ? context.json({ link: carried }) : context.notFound();
  });
}
