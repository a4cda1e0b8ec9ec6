import { adSetting } from '@app/store/appSettings';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';

/**
 * Shows the advertisement for invitations when the free build's "Earn More" tab opens, if the
 * settings enable it.
 */
export function onEarnCashLanding(): void {
  const banner = adSetting((ads) => ads.referralBannerContainer);
  if (banner.showPopup) {
    updateDialogAction(MODAL_TYPE.ADVERTISEMENT_BANNER, { ...banner, comingFrom: 'EarnMore' });
  }
}
