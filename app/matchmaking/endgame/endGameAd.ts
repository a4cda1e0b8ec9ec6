import { IS_FREE_APP } from '@app/config/environment';
import { adSetting } from '@app/store/appSettings';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { phone } from '@app/store/phone';
import { playerMemory, storedMemory } from '@app/store/playerMemory';

/**
 * Shows an advertisement for the paid app shortly after the result. Only in the free build, and
 * only a few times a day. The returned function cancels an advertisement that is not visible yet.
 */
export function scheduleEndGameAd(): () => void {
  let isCancelled = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const schedule = async () => {
    await storedMemory.getFreeAppEndGameAdsCount();
    const adsLeft = playerMemory.freeAppEndGameAdsCount;
    if (isCancelled || !(adsLeft > 0)) {
      return;
    }
    storedMemory.setFreeAppEndGameAdsCount(adsLeft - 1);
    const seconds = adSetting((ads) => ads.gameEndBannerContainer.adShownTimer || undefined);
    timer = setTimeout(showAd, seconds * 1000);
  };

  const adData = phone.AppConfig?.freeAppData?.advertisementData;
  if (IS_FREE_APP && adData?.gameEndBannerContainer?.bannerToBeShownInEndGameScreen === true) {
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
