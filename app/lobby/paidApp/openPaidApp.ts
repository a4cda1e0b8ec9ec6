/*
 * Gives advertisements two ways to the paid app, a screen inside this app and a web page, and
 * reads the config anew at each call.
 */
import { openRoute } from '@app/navigation/actions';
import { openAdLink } from '@platform/core/phone';
import { PlatformRoutes } from '@platform/core/routes';
import { upgradeConfig } from './upgradeConfig';

/** Opens the screen that downloads and installs the paid app. */
export function openUpgradeScreen(source: string): void {
  openRoute(PlatformRoutes.APP_UPDATE, {
    isAutoDownload: false,
    appUpgradeFlow: true,
    updgradeConfig: upgradeConfig(),
    source,
  });
}

/**
 * Without a link in the config, nothing happens.
 */
export function openPaidAppPage(): void {
  const { cashAppLink } = upgradeConfig();
  if (cashAppLink) {
    void openAdLink(cashAppLink);
  }
}
