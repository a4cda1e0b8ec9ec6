import { emitLink } from '@device/links/links';
import { KivoraPlatform } from './registry';

/** Paths of links that do something instead of opening a screen; their areas have the `links`. */
export const CustomAction = {
  ZORVAK_INTRO: 'zorvakintro',
  CONTEST_CONFIRM: 'contestconfirm',
  PLAY_VIDEO: 'playvideo',
} as const;

/**
 * Opens a path of the app's own links, such as "/missions?page=2", by the way of every link from
 * outside: what the app doesn't know leads to the lobby.
 */
export function openAppPath(path: string): void {
  const { appLink } = KivoraPlatform.getDynamicLinkConfig() ?? {};
  if (appLink) {
    emitLink(appLink + path);
  }
}

/** The path of a link to the product's site, whose name ends in "com", or to the app itself. */
export function pathOfLink(link: string): string {
  return link.split('com')[1] || link.split('app')[1] || '';
}
