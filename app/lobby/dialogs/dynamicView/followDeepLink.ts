import { SUPPORTED_PREFIX } from '@app/config/links';
import { openAdLink } from '@platform/core/phone';

/** Opens a path of the app, such as "/offers", the way in which a link from outside does. */
export function followDeepLink(path: string | undefined): void {
  if (path) {
    void openAdLink(`${SUPPORTED_PREFIX.appLink}/${path.replace(/^\/+/, '')}`);
  }
}
