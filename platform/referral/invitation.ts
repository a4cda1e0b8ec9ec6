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
import { hostUrl, isFreeApp } from '@platform/core/utils/build';
import { showToastMessage } from '@platform/core/utils/messages';
import { getBrandName, stringFormatting } from '@platform/core/utils/text';
import { FirebaseProvider } from '@platform/services/FirebaseProvider';
import { InAppReview } from '@platform/services/InAppReview';
import { getReferralConfig } from './config';

export type ShareMedium = keyof typeof SHARE_TYPE;

/** What a friend receives; fails when no short link can be made. */
export async function makeInvitation(referralCode: string) {
  // The summary may not be there yet, but the profile knows the code too.
  const code = referralCode || getPlatformState().profileStore.referralCode || '';
  const link = `${hostUrl()}/login?reco=${code}${REFERRAL_SOURCE.REFERRAL}`;
  const shortLink = await FirebaseProvider.generateDynamicLink(link);
  const template = getPlatformState().splashStore.referralMessage ?? '';
  const { maxWin = '' } = getReferralConfig();
  return {
    title: `${getBrandName('%brandName')} Invitation Code ${code}`,
    message: stringFormatting(template, [shortLink, maxWin, `*${code}*`]),
  };
}

/** Hands an invitation to the chosen app, or to the phone's own choice of apps. */
export async function shareReferralDetails(
  medium: ShareMedium,
  title: string,
  message: string,
  backgroundImage?: string | null,
): Promise<void> {
  if (isFreeApp() || isIos()) {
    InAppReview.requestToShow();
  }
  const address = shareUrlFor(medium, message);
  if (address) {
    await ((await canOpenLink(address)) ? openLink(address) : tellNotInstalled());
    return;
  }
  const app = appFor(medium);
  if (!app) {
    await openShareSheet({ title, message });
  } else if (await app.isInstalled()) {
    const picture = (app.takesPicture && backgroundImage) || undefined;
    // What the player does there is his affair.
    await shareToApp(app.packageId, { title, message, picture }).catch(() => {});
  } else {
    tellNotInstalled();
  }
}

function tellNotInstalled(): void {
  showToastMessage('App Not Installed');
}

/** For apps that are opened by a link; the video site takes no text. */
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
