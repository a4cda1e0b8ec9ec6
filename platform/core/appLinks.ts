import { emitLink } from '@device/links/links';
import { KivoraPlatform } from './registry';

/**
 * Paths of links that start an action instead of opening a screen. The areas define the actions in
 * `links`.
 */
export const CustomAction = {
  ZORVAK_INTRO: 'zorvakintro',
  CONTEST_CONFIRM: 'contestconfirm',
  PLAY_VIDEO: 'playvideo',
} as const;

/**
 * Opens a path such as "/missions?page=2" as if the system had opened a link to the app. An unknown
 * path opens the lobby.
 */
export function openAppPath(path: string): void {
  const { appLink } = KivoraPlatform.getDynamicLinkConfig() ?? {};
  if (appLink) {
    emitLink(appLink + path);
  }
}

/**
 * Returns the path and the query of a link to the app or to the company's website, such as
 * "/missions?page=2". Pages of the website can have "/app" before the path.
 */
export function pathOfLink(link: string): string {
  // `URL` is not used, because older browsers don't find the host in links such as "raratarvine://app/kyc".
  return link.replace(/^([a-z][\w+.-]*:\/\/)?[^/?#]*/i, '').replace(/^\/app(?=[/?#]|$)/, '');
}

/**
 * Opens the page of the app that the link leads to. Returns false if the link has no path. A short link
 * is passed on unchanged, because only the server knows its target.
 */
export function openAppLink(link: string): boolean {
  const path = pathOfLink(link);
  const { domain } = KivoraPlatform.getDynamicLinkConfig() ?? {};
  if (domain && link.startsWith(`${domain}/`)) {
    emitLink(link);
  } else if (path) {
    openAppPath(path);
  }
  return Boolean(path);
}
