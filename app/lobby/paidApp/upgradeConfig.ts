import { remoteConfigConstants } from '@platform/config/remoteConfig';
import { getSettings } from '@platform/config/settings';

interface AppPackage {
  apk: string;
  /** Address of the text with the package's MD5 sum. */
  hash: string;
}

/** How the free build speaks of the paid one. */
export interface UpgradeConfig {
  /** An advert leads to the upgrade screen in the app instead of the page. */
  enableRedirection: boolean;
  /** The paid app's page. */
  cashAppLink: string;
  /** The card below the battles. */
  showAd: boolean;
  appId: string;
  adHeading1: string;
  adHeading2: string;
  adSubHeading: string;
  installButton: string;
  launchButton: string;
  apkAndHashDownloadUrls: { _32Bit: AppPackage; _64Bit: AppPackage };
  /** The card in the wallet and after a game. */
  imPromoCard: { shouldShow?: boolean };
  /** The banners above the battles. */
  adCarousel: {
    shouldShow?: boolean;
    banners?: string[];
    /** Milliseconds. */
    autoScrollTimer?: number;
    infoText?: string;
  };
}

export const upgradeConfig = () =>
  getSettings<UpgradeConfig>(remoteConfigConstants.APP_UPGRADE_CONFIG);
