import { IS_FREE_APP } from '@app/config/environment';
import { adSetting } from '@app/store/appSettings';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';

/**
 * The free build's advertisement for the paid one, a few times a day, shortly after the result. The
 * function that it returns takes it back as long as it isn't there.
 */
export function scheduleEndGameAd(): () => void {
  let isCancelled = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const schedule = async () => {
    await gameLobbyVariables.getFreeAppEndGameAdsCount();
    const adsLeft = gameLobbyVariables.freeAppEndGameAdsCount;
    if (isCancelled || !(adsLeft > 0)) {
      return;
    }
    gameLobbyVariables.setFreeAppEndGameAdsCount(adsLeft - 1);
    const seconds = adSetting((ads) => ads.gameEndBannerContainer.adShownTimer || undefined);
    timer = setTimeout(showAd, seconds * 1000);
  };

  const file = gameLobbyVariables.AppConfig?.freeAppData?.advertisementData;
  if (IS_FREE_APP && file?.gameEndBannerContainer?.bannerToBeShownInEndGameScreen === true) {
    void schedule();
  }
  return () => {
    isCancelled = true;
    clearTimeout(timer);
  };
}

function showAd(): void {
  const banner = adSetting((ads) => ads.gameEndBannerContainer);
  if (banner.showPopup) {
    updateDialogAction(MODAL_TYPE.ADVERTISEMENT_BANNER, { ...banner, comingFrom: 'GameEnd' });
  }
}
