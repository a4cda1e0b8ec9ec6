import type { PackageUrlsByAbi } from '@platform/core/configurationRecords';

/** How the free build speaks of the paid app; the remote value "app_upgrade_config". */
export interface UpgradeConfig {
  heading?: string;
  subheading?: string;
  logo?: string;
  features?: string[];
  apkAndHashDownloadUrls?: PackageUrlsByAbi;
  /** Package name of the paid app. */
  appId?: string;
  downloadButton?: string;
  installButton?: string;
  launchButton?: string;
  /** A press on an advert opens the upgrade screen instead of the page. */
  enableRedirection?: boolean;
  cashAppLink?: string;
}

declare module '@platform/core/routes' {
  interface RouteParams {
    AppUpdate: {
      /** A genuine package is on the phone already. */
      isAutoDownload?: boolean;
      apkPath?: string;
      /** On the way from the free app to the paid one. */
      appUpgradeFlow?: boolean;
      updgradeConfig?: UpgradeConfig;
      /** Where the player came from. */
      source?: string;
      fromGamesCard?: boolean;
      gameName?: string;
      onDismiss?: () => void;
    };
  }
}
