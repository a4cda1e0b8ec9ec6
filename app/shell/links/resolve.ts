import { AppsflyerDeeplinkMapping, SUPPORTED_PREFIX } from '@app/config/links';
import { shortLinks } from '@device/links/shortLinks';
import { backoffDelay } from '@platform/core/utils/backoffDelay';

const { appLink, webLink, webLinkWww, pageLink, oneLink } = SUPPORTED_PREFIX;

/**
 * Maximum number of short links that may lead to each other. Normally there are at most two, so
 * this many mean a loop.
 */
const MAX_STEPS = 8;

/**
 * Returns whether the link begins with this prefix. Also checks the next character, because another
 * site's name may begin with ours.
 */
const isUnder = (link: string, prefix: string) =>
  link.startsWith(prefix) && /^([/?#]|$)/.test(link.slice(prefix.length));

/** Kinds of links that can open the app. */
export const LinkType = {
  APP_LINK: 'APP_LINK',
  WEB_LINK: 'WEB_LINK',
  PAGE_LINK: 'PAGE_LINK',
  ONE_LINK: 'ONE_LINK',
} as const;

function getLinkType(link: string): keyof typeof LinkType | undefined {
  if (isUnder(link, pageLink)) {
    return LinkType.PAGE_LINK;
  }
  if (isUnder(link, appLink)) {
    return LinkType.APP_LINK;
  }
  if (isUnder(link, webLink) || isUnder(link, webLinkWww)) {
    return LinkType.WEB_LINK;
  }
  return isUnder(link, oneLink) ? LinkType.ONE_LINK : undefined;
}

const MAX_RETRY_DELAY_MS = 10_000;
/** Ends the retries after about a quarter of an hour: the service may never know the link. */
const MAX_TRIES = 100;

/** Repeats a failed request as long as `shouldRetry` returns true, up to a limit. Then rejects. */
async function resolveStep(link: string, shouldRetry: () => boolean): Promise<string> {
  for (let failures = 1; ; failures += 1) {
    try {
      return await shortLinks.resolve(link);
    } catch (error) {
      if (failures === MAX_TRIES || !shouldRetry()) {
        throw error;
      }
    }
    const delay = backoffDelay(failures, undefined, MAX_RETRY_DELAY_MS);
    await new Promise((done) => setTimeout(done, delay));
  }
}

async function resolvePageLink(link: string, shouldRetry: () => boolean): Promise<string> {
  const seen = new Set<string>();
  let next = link;
  while (isUnder(next, pageLink)) {
    if (seen.has(next) || seen.size === MAX_STEPS) {
      return '';
    }
    seen.add(next);
    next = await resolveStep(next, shouldRetry);
  }
  // A short link may contain any URL. The app uses only the path and the query of the result.
  return next;
}

function resolveAppsFlyerLink(link: string): string {
  const code = link.split('/')[3] ?? '';
  return Object.hasOwn(AppsflyerDeeplinkMapping, code)
    ? (AppsflyerDeeplinkMapping[code] ?? '')
    : '';
}

/**
 * Returns the app's own link that an external link stands for, or an empty string if there is none.
 * `shouldRetry` tells whether to repeat a failed request for a short link.
 */
export async function findFinalLink(link: string, shouldRetry = () => false): Promise<string> {
  switch (getLinkType(link)) {
    case LinkType.PAGE_LINK:
      return resolvePageLink(link, shouldRetry).catch(() => '');
    case LinkType.APP_LINK:
      return link;
    case LinkType.WEB_LINK:
      return link.replace('/app/', '/');
    case LinkType.ONE_LINK:
      return resolveAppsFlyerLink(link);
    default:
      return '';
  }
}
