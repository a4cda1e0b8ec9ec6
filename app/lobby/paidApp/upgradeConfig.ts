import { canInstallPackages } from '@device/updates/packageInstaller';
import { remoteConfigConstants } from '@platform/config/remoteConfig';
import { getSettings } from '@platform/config/settings';

interface AppPackage {
  apk: string;
  /** URL of a text file with the package's MD5 sum. */
  hash: string;
}

/** Settings of the free build's advertisements for the paid app. */
export interface UpgradeConfig {
  /**
   * If true, advertisements open the upgrade screen in the app instead of a web page.
   * `LobbyBanners` and `PromoCard` always open the web page. Always false if this build can't
   * install what the upgrade screen downloads.
   */
  enableRedirection: boolean;
  /** URL of the paid app's web page. */
  cashAppLink: string;
  /** Shows the card below the battles. */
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
    /** Milliseconds until the next banner. */
    autoScrollTimer?: number;
    infoText?: string;
  };
}

export function upgradeConfig(): Partial<UpgradeConfig> {
  const settings = getSettings<UpgradeConfig>(remoteConfigConstants.APP_UPGRADE_CONFIG);
  return { ...settings, enableRedirection: canInstallPackages && settings.enableRedirection };
}
