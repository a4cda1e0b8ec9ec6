import type { PackageUrlsByAbi } from '@platform/core/configurationRecords';

/**
 * Texts and links with which the free app advertises the paid app, from the remote configuration
 * "app_upgrade_config".
 */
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
  /** If true, advertisements for the paid app open the upgrade screen instead of `cashAppLink`. */
  enableRedirection?: boolean;
  cashAppLink?: string;
}

declare module '@platform/core/routes' {
  interface RouteParams {
    AppUpdate: {
      /** The app package is already on the phone and has been verified. */
      isAutoDownload?: boolean;
      apkPath?: string;
      /** The screen installs the paid app from the free one, instead of updating this app. */
      appUpgradeFlow?: boolean;
      updgradeConfig?: UpgradeConfig;
      /** Place in the app from which the player opened the screen, for analytics. */
      source?: string;
      fromGamesCard?: boolean;
      gameName?: string;
      onDismiss?: () => void;
    };
  }
}
