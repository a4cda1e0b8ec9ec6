import { AppsflyerDeeplinkMapping, SUPPORTED_PREFIX } from '@app/config/links';
import { shortLinks } from '@device/shortLinks';

const { appLink, webLink, webLinkWww, pageLink, oneLink } = SUPPORTED_PREFIX;

/** A short link carries another one, and that the real one; a loop of links never gets there. */
const MOST_STEPS = 8;

/** With a border behind it: another site's name may begin like ours. */
const isUnder = (link: string, prefix: string) =>
  link.startsWith(prefix) && /^([/?#]|$)/.test(link.slice(prefix.length));

async function resolvePageLink(link: string): Promise<string> {
  const seen = new Set<string>();
  let next = link;
  while (isUnder(next, pageLink)) {
    if (seen.has(next) || seen.size === MOST_STEPS) {
      return '';
    }
    seen.add(next);
    next = await shortLinks.resolve(next);
  }
  // Whoever made the link may have put any address into it.
  return isUnder(next, pageLink) ? '' : next;
}

function resolveAppsFlyerLink(link: string): string {
  const code = link.split('/')[3] ?? '';
  return Object.hasOwn(AppsflyerDeeplinkMapping, code)
    ? (AppsflyerDeeplinkMapping[code] ?? '')
    : '';
}

/** The link of the app that an address from outside stands for; empty for none. */
export async function findFinalLink(link: string): Promise<string> {
  if (isUnder(link, pageLink)) {
    return resolvePageLink(link).catch(() => '');
  }
  if (isUnder(link, appLink)) {
    return link;
  }
  if (isUnder(link, webLink) || isUnder(link, webLinkWww)) {
    return link.replace('/app/', '/');
  }
  return isUnder(link, oneLink) ? resolveAppsFlyerLink(link) : '';
}
