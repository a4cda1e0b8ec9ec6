import { backendOrigin } from '../network/backendOrigin';

/**
 * Domain of the short link, the app that opens it, and the page that opens on phones without the app.
 */
export interface ShortLinkSettings {
  domain: string;
  appId: string;
  fallBackURL: string;
  bundleIdIos?: string;
  appStoreIdIos?: string;
  fallBackURLIos?: string;
}

const REQUEST_TIMEOUT_MS = 10_000;

/** Returns `unknown`, if there is one, for a link that the service doesn't know. */
async function requestLink(path: string, body: object, unknown?: string): Promise<string> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), REQUEST_TIMEOUT_MS);
  try {
    const reply = await fetch(`${backendOrigin}${path}`, {
      method: 'POST',
      body: JSON.stringify(body),
      signal: abort.signal,
    });
    if (reply.status === 404 && unknown !== undefined) {
      return unknown;
    }
    if (!reply.ok) {
      throw new Error(`The short link service replied with status ${reply.status}`);
    }
    return ((await reply.json()) as { link: string }).link;
  } finally {
    clearTimeout(timer);
  }
}

/** Client of the external service for short links, which the local backend replaces. */
export const shortLinks = {
  buildLongLink: (link: string, settings: ShortLinkSettings) =>
    requestLink('/links/long', { link, ...settings }),
  buildShortLink: (link: string, domain: string) => requestLink('/links/short', { link, domain }),
  /** Returns the original link of a short link, or an empty string if the link is unknown. */
  resolve: (link: string) => requestLink('/links/resolve', { link }, ''),
};
