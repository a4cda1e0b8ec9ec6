import { backendOrigin } from './backendOrigin';

/** Where a short link leads on phones without the app, and which app takes it. */
export interface ShortLinkSettings {
  domain: string;
  appId: string;
  fallBackURL: string;
  bundleIdIos?: string;
  appStoreIdIos?: string;
  fallBackURLIos?: string;
}

async function ask(path: string, body: object): Promise<string> {
  const reply = await fetch(`${backendOrigin}${path}`, {
    method: 'POST',
    body: JSON.stringify(body),
  });
  if (!reply.ok) {
    throw new Error(`The short link service answers ${reply.status}`);
  }
  return ((await reply.json()) as { link: string }).link;
}

/** The outside service for short links; the local backend keeps them in its place. */
export const shortLinks = {
  buildLongLink: (link: string, settings: ShortLinkSettings) =>
    ask('/links/long', { link, ...settings }),
  buildShortLink: (link: string, domain: string) => ask('/links/short', { link, domain }),
  /** The link that a short one carries. */
  resolve: (link: string) => ask('/links/resolve', { link }),
};
