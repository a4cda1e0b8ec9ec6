import { APP_CONFIG } from '@app/config/appConfig';
import { MODAL_TYPE } from '@app/config/constants';
import { gameLobbyVariables } from '@app/lobby/gameLobbyVariables';
import { updateDialogAction } from '@app/store/dialogs';

/** The free build advertises the invitations when its earning tab opens, where the file says so. */
export function onEarnCashLanding(): void {
  const banner =
    gameLobbyVariables.AppConfig?.freeAppData?.advertisementData?.referralBannerContainer ??
    APP_CONFIG.freeAppData.advertisementData.referralBannerContainer;
  if (banner.showPopup) {
    updateDialogAction(MODAL_TYPE.ADVERTISEMENT_BANNER, { ...banner, comingFrom: 'EarnMore' });
  }
}
