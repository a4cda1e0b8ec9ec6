import { IS_FREE_APP } from '@app/config/environment';
import { useLazyComponent } from '@platform/core/lazyComponents';

/** Advertisements by their position in the app. */
const ADS = {
  aboveBattles: () => import('./LobbyBanners'),
  belowBattles: () => import('./UpgradeCard'),
  afterGame: () => import('./EndGamePromo'),
};

/** Advertisement for the paid app. The paid build never shows one, and doesn't load the code. */
export function PaidAppAd({ place }: { place: keyof typeof ADS }) {
  const Ad = useLazyComponent(IS_FREE_APP ? ADS[place] : undefined);
  return Ad ? <Ad /> : null;
}
