/** Handles the button that replaces Play when the player has no free games left. */
import { cleverTapEvent, mixpanelEvent, trackInBothServices } from '@app/config/analytics';
import { navigate } from '@app/navigation/actions';
import { adSetting } from '@app/store/appSettings';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { APP_TYPE } from '@platform/core/constants';
import { openAdLink } from '@platform/core/phone';
import { PlatformRoutes } from '@platform/core/routes';
import { CleverTapEvents, MixpanelEvents } from '../events';
import { GET_APP_ACTION } from '../vocabulary';

const SOURCE = 'DC_Limit_breach_CTA';

/**
 * Free build: whether the button is an image that opens the download page of the paid app at once.
 */
export function isAdButton(): boolean {
  return adSetting((ads) => ads.getAppButton.actionType) === GET_APP_ACTION.AD_BUTTON;
}

/** Paid build: opens the add-cash screen, because paid games are still available. */
export function handleAddCash(templateId: number, isGlobalLimit: boolean): void {
  const details = { templateId, Limit: `${isGlobalLimit ? 'Global' : 'Daily'} limit breach` };
  mixpanelEvent(MixpanelEvents.ADD_CASH_CLICK_FREE_DC, details);
  cleverTapEvent(CleverTapEvents.ADD_CASH_CLICK_FREE_DC, details);
  navigate(PlatformRoutes.ADD_CASH, {
    lowBalance: true,
    sourceGame: APP_TYPE.CASUAL,
    src: 'Free Battle Expired Add Cash',
    from_screen: 'Game Lobby',
  });
}

/** Free build: opens the download page of the paid app, or a banner that advertises it. */
export function handleGetApp(templateId: number): void {
  if (isAdButton()) {
    navigateToBrowser(templateId);
    return;
  }
  const banner = adSetting((ads) => ads.claimNowFromWalletBannerContainer);
  if (banner.showPopup) {
    updateDialogAction(MODAL_TYPE.ADVERTISEMENT_BANNER, { ...banner, comingFrom: SOURCE });
  }
}

function navigateToBrowser(templateId: number): void {
  const details = { comingFrom: SOURCE, templateId };
  trackInBothServices('RARA_PAID_DOWNLOAD_MODAL_CLICK', details);
  void openAdLink(adSetting((ads) => ads.getAppButton.buttonCtaRedirect));
}
