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
 * Returns the path of a link: everything after "com" for the company's website, or after "app" for
 * a link that opens the app.
 */
export function pathOfLink(link: string): string {
  return link.split('com')[1] || link.split('app')[1] || '';
}
