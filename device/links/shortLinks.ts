import { backendOrigin } from '../network/backendOrigin';

/** Where a short link leads on phones without the app, and which app takes it. */
export interface ShortLinkSettings {
  domain: string;
  appId: string;
  fallBackURL: string;
  bundleIdIos?: string;
  appStoreIdIos?: string;
  fallBackURLIos?: string;
}

/** Milliseconds after which nobody waits for a link any more. */
const PATIENCE = 10_000;

async function ask(path: string, body: object): Promise<string> {
  const abort = new AbortController();
  const giveUp = setTimeout(() => abort.abort(), PATIENCE);
  try {
    const reply = await fetch(`${backendOrigin}${path}`, {
      method: 'POST',
      body: JSON.stringify(body),
      signal: abort.signal,
    });
    if (!reply.ok) {
      throw new Error(`The short link service answers ${reply.status}`);
    }
    return ((await reply.json()) as { link: string }).link;
  } finally {
    clearTimeout(giveUp);
  }
}

/** The outside service for short links; the local backend keeps them in its place. */
export const shortLinks = {
  buildLongLink: (link: string, settings: ShortLinkSettings) =>
    ask('/links/long', { link, ...settings }),
  buildShortLink: (link: string, domain: string) => ask('/links/short', { link, domain }),
  /** The link that a short one carries. */
  resolve: (link: string) => ask('/links/resolve', { link }),
};
