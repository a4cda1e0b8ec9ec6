/*
 * Holds what the buttons of the profile screen start: the KYC check, the address check and the
 * sharing of an invitation. The two checks report the press to analytics first and then return the
 * promise of the flow they open, so a caller can wait for it. User id, message templates and
 * picture are read from the store at the moment of the call, not passed in by the component.
 */
import { openShareSheet } from '@device/links/share';
import { getAppVersionName } from '@platform/core/phone';
import { PlatformRoutes } from '@platform/core/routes';
import { REFERRAL_SOURCE } from '@platform/core/sharing';
import { getPlatformState } from '@platform/core/store';
import { getFormattedAmount } from '@platform/core/utils/format';
import { getBrandName, stringFormatting } from '@platform/core/utils/text';
import { openKyc, verifyIdentity } from '@platform/kyc/kycCheck';
import {
  EventCategory,
  KycEvents,
  sendCTEvent,
  trackCategoryInBothServices,
} from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { shareInvitationLink } from '@platform/services/shareLink';
import { ProfileEventsCT } from '../events';

/**
 * Both analytics calls get the same `details` object, so a field added there reaches both.
 * `UserInfo` passes this function directly as a press handler, so it has to work without
 * arguments.
 */
export function verifyKyc(): Promise<void> {
  const details = { userId: getPlatformState().authStore.userId, popupRoute: 'MY_PROFILE' };
  sendCTEvent(ProfileEventsCT.VERIFY_KYC_BUTTON, details);
  trackAnalyticsEvent(EventCategory.KYC, KycEvents.MPF_VERIFY_KYC_VIEW_CLICK, details);
  return openKyc({ routeName: 'PROFILE_PAGE' });
}

/**
 * The last argument names the address screen and gives it `page: 'profile'`, which tells that
 * screen where the player came from.
 */
export function verifyAddress(): Promise<void> {
  const details = { appVersion: getAppVersionName() };
  trackCategoryInBothServices(EventCategory.ADDRESS, 'ADDRESS_VERIFICATION_BUTTON_CLICK', details);
  return verifyIdentity(
    'ADDRESS_VERIFICATION',
    { FLOW: { value: 'ADDRESS', type: 'STRING' } },
    { name: PlatformRoutes.ADDRESS_VERIFICATION, params: { page: 'profile' } },
  );
}

/**
 * Opens the share sheet with an invitation link that contains the player's referral code. The
 * message also names the player's winnings, if there are any.
 */
export async function shareInvitation(winning: number): Promise<void> {
  // The link and the code exist only inside this callback, so the message has to be built here.
  await shareInvitationLink(REFERRAL_SOURCE.PROFILE, async (link, code) => {
    const won = getFormattedAmount(Math.abs(winning));
    // The templates may be missing in the store. The order of the values matters: the template for
    // winnings gets amount, code and link, and the other one gets only the link.
    const { referralWinningsMessage, referralNoWinningsMessage, shareImage } =
      getPlatformState().splashStore;
    await openShareSheet({
      title: `${getBrandName('%brandName Invitation Code ')}${code}`,
      message:
        Number(won) > 0
          ? stringFormatting(referralWinningsMessage ?? '', [won, code, link])
          : stringFormatting(referralNoWinningsMessage ?? '', [link]),
      picture: shareImage ?? undefined,
    });
  });
}
