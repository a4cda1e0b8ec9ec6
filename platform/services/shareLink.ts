import { createOnScreenCheck } from '@device/screen/navigation';
import { languagesJson } from '@platform/config/languages';
import { getPlatformState } from '@platform/core/store';
import { hostUrl } from '@platform/core/utils/build';
import { showToastMessage } from '@platform/core/utils/messages';
import { FirebaseProvider } from './FirebaseProvider';

const showFailure = () => showToastMessage(languagesJson.getValue('errorMessage', 'apiError'));

/**
 * Creates a short link to `url` and passes it to `share`, which opens the share sheet or another
 * app. If one of the two fails, shows a message. If the player has opened another screen in the
 * meantime, does nothing. Never rejects: returns whether `share` has succeeded.
 */
export async function shareLink(
  url: string,
  share: (link: string) => Promise<void>,
): Promise<boolean> {
  const isOnScreen = createOnScreenCheck();
  try {
    await share(await FirebaseProvider.generateDynamicLink(url));
    return true;
  } catch {
    if (isOnScreen()) {
      showFailure();
    }
    return false;
  }
}

/**
 * Like `shareLink`, for an invitation link with the player's referral code. Without a code shows the
 * message, because the player would get no reward for the friend. `source` is the end of the link,
 * such as `REFERRAL_SOURCE.PROFILE`.
 */
export async function shareInvitationLink(
  source: string,
  share: (link: string, code: string) => Promise<void>,
  code = getPlatformState().profileStore.referralCode,
): Promise<boolean> {
  if (!code) {
    showFailure();
    return false;
  }
  return shareLink(`${hostUrl()}/login?reco=${code}${source}`, (link) => share(link, code));
}
