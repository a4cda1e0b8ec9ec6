import { IS_FREE_APP } from '@app/config/environment';
import { useLazyComponent } from '@platform/core/lazyComponents';

/** By the place where each stands. */
const ADS = {
  aboveBattles: () => import('./LobbyBanners'),
  belowBattles: () => import('./UpgradeCard'),
  afterGame: () => import('./EndGamePromo'),
};

/** An invitation to the paid app; that one itself never loads them. */
export function PaidAppAd({ place }: { place: keyof typeof ADS }) {
  const Ad = useLazyComponent(IS_FREE_APP ? ADS[place] : undefined);
  return Ad ? <Ad /> : null;
}
