import { adSetting } from '@app/store/appSettings';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';

/** The free build advertises the invitations when its earning tab opens, where the file says so. */
export function onEarnCashLanding(): void {
  const banner = adSetting((ads) => ads.referralBannerContainer);
  if (banner.showPopup) {
    updateDialogAction(MODAL_TYPE.ADVERTISEMENT_BANNER, { ...banner, comingFrom: 'EarnMore' });
  }
}
