import { SUPPORTED_PREFIX } from '@app/config/links';
import { openAdLink } from '@platform/core/phone';

/** Opens a path of the app, such as "/offers", like a link from outside the app. */
export function followDeepLink(path: string | undefined): void {
  if (path) {
    void openAdLink(`${SUPPORTED_PREFIX.appLink}/${path.replace(/^\/+/, '')}`);
  }
}
