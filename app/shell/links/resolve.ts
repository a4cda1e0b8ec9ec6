import { AppsflyerDeeplinkMapping, SUPPORTED_PREFIX } from '@app/config/links';
import { shortLinks } from '@device/links/shortLinks';

const { appLink, webLink, webLinkWww, pageLink, oneLink } = SUPPORTED_PREFIX;

/** A short link carries another one, and that the real one; a loop of links never gets there. */
const MAX_STEPS = 8;

/** With a border behind it: another site's name may begin like ours. */
const isUnder = (link: string, prefix: string) =>
  link.startsWith(prefix) && /^([/?#]|$)/.test(link.slice(prefix.length));

/** The ways by which a link can lead into the app. */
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

async function resolvePageLink(link: string): Promise<string> {
  const seen = new Set<string>();
  let next = link;
  while (isUnder(next, pageLink)) {
    if (seen.has(next) || seen.size === MAX_STEPS) {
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
  switch (getLinkType(link)) {
    case LinkType.PAGE_LINK:
      return resolvePageLink(link).catch(() => '');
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
