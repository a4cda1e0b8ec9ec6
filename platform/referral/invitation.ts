import { isPackageInstalled } from '@device/links/installedApps';
import { canOpenLink, openLink } from '@device/links/links';
import { openShareSheet, shareToApp } from '@device/links/share';
import type { SharingApp } from '@device/links/shareTypes';
import { isIos } from '@device/phone/platform';
import {
  REFERRAL_SOURCE,
  SHARE_LINK,
  SHARE_PACKAGE_NAMES,
  SHARE_TYPE,
} from '@platform/core/sharing';
import { getPlatformState } from '@platform/core/store';
import { isFreeApp } from '@platform/core/utils/build';
import { showToastMessage } from '@platform/core/utils/messages';
import { getBrandName, stringFormatting } from '@platform/core/utils/text';
import { InAppReview } from '@platform/services/InAppReview';
import { shareInvitationLink } from '@platform/services/shareLink';
import { getReferralConfig } from './config';

export type ShareMedium = keyof typeof SHARE_TYPE;

/**
 * Shares an invitation with a link to the sign-in. Shows an error if that fails. `onShare` is called
 * once there is a link.
 */
export async function shareInvitation(
  medium: ShareMedium,
  referralCode: string,
  onShare?: () => void,
): Promise<void> {
  await shareInvitationLink(
    REFERRAL_SOURCE.REFERRAL,
    async (link, code) => {
      onShare?.();
      const { referralMessage, shareImage } = getPlatformState().splashStore;
      const { maxWin = '' } = getReferralConfig();
      const title = `${getBrandName('%brandName')} Invitation Code ${code}`;
      const message = stringFormatting(referralMessage ?? '', [link, maxWin, `*${code}*`]);
      await shareReferralDetails(medium, title, message, shareImage);
    },
    // Until the referral summary is loaded, use the code from the profile.
    referralCode || undefined,
  );
}

/**
 * Opens the app for `medium` with the invitation, or shows a toast if the app isn't installed.
 * Opens the system's share sheet if `medium` has no app on this platform.
 */
export async function shareReferralDetails(
  medium: ShareMedium,
  title: string,
  message: string,
  backgroundImage?: string | null,
): Promise<void> {
  if (isFreeApp() || isIos()) {
    InAppReview.requestToShow();
  }
  const url = shareUrlFor(medium, message);
  if (url) {
    await ((await canOpenLink(url)) ? openLink(url) : showNotInstalledToast());
    return;
  }
  const app = appFor(medium);
  if (!app) {
    await openShareSheet({ title, message });
  } else if (await app.isInstalled()) {
    const picture = (app.takesPicture && backgroundImage) || undefined;
    // An error here usually means that the player has cancelled.
    await shareToApp(app.packageId, { title, message, picture }).catch(() => {});
  } else {
    showNotInstalledToast();
  }
}

function showNotInstalledToast(): void {
  showToastMessage('App Not Installed');
}

/** Returns the URL for apps that are opened by a URL. YouTube can't receive the message. */
function shareUrlFor(medium: ShareMedium, message: string): string | undefined {
  if (medium === SHARE_TYPE.YOUTUBE || (medium === SHARE_TYPE.TELEGRAM && !isIos())) {
    return stringFormatting(SHARE_LINK[medium], [encodeURIComponent(message)]);
  }
  return undefined;
}

function appFor(medium: ShareMedium) {
  const entry = (packageId: SharingApp, scheme: string) => ({
    packageId,
    takesPicture: !isIos(),
    isInstalled: () => (isIos() ? canOpenLink(scheme) : isPackageInstalled(packageId)),
  });
  if (medium === SHARE_TYPE.WHATSAPP) {
    return entry(SHARE_PACKAGE_NAMES.WHATSAPP, 'whatsapp://');
  }
  if (medium === SHARE_TYPE.TELEGRAM && isIos()) {
    return entry(SHARE_PACKAGE_NAMES.TELEGRAM, 'tg://');
  }
  return medium === SHARE_TYPE.FACEBOOK && !isIos()
    ? entry(SHARE_PACKAGE_NAMES.FACEBOOK, '')
    : undefined;
}
