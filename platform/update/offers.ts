import { isIos } from '@device/phone/platform';
import { storeUpdates } from '@device/updates/storeUpdates';
import { updateDialogState } from '@platform/core/actions/dialog';
import { setCurrentRoute } from '@platform/core/actions/splash';
import { PlatformModalType } from '@platform/core/constants';
import { queueDialog } from '@platform/core/dialogQueue';
import { currentRoute, isRoute, navigate } from '@platform/core/navigation';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { AppUpdateRoutes } from '@platform/core/routes';
import { isPlaying } from '@platform/core/runningGame';
import { FetchState } from '@platform/core/slices/splashState';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { allowedRoutes } from './allowedRoutes';
import { getApkDownloadPath } from './constants';
import { trackUpdate } from './events';
import { hasPackageToInstall } from './package/verification';
import {
  checkUpdateAvailable,
  hasMandatoryUpdate,
  isAppUpdateAvailable,
  isFlexibleUpdateAvailable,
  isMandatoryUpdate,
  isStoreBuild,
  isWebsiteBuild,
} from './updateRules';

const splash = () => getPlatformState().splashStore;

/**
 * Returns whether the store can download an update in the background, or undefined if the store
 * doesn't reply.
 */
async function canUpdateWhileRunning(): Promise<boolean | undefined> {
  try {
    return (await storeUpdates.checkNeedsUpdate()).isFlexibleUpdateAllowed;
  } catch {
    return undefined;
  }
}

/**
 * Returns whether an update may be offered automatically: only on certain screens, and only once
 * after each start of the app.
 */
const mayOffer = () =>
  allowedRoutes().includes(currentRoute() ?? '') && !splash().shownNonMandatoryUpdatePopUp;

/**
 * Calls `offer` when no other dialog is open. By then the player may be on another screen, so
 * checks again whether an update may be offered.
 */
function queueOffer(offer: () => void): void {
  queueDialog(() => {
    if (mayOffer()) {
      offer();
    }
  });
}

function offerPackage(apkPath: string, showFeaturePopup?: boolean): void {
  const data = { isAutoDownload: true, apkPath, isStrip: !showFeaturePopup };
  dispatchAction(setCurrentRoute(currentRoute()));
  dispatchAction(updateDialogState({ type: PlatformModalType.WEB_SOFT_UPDATE, data }));
}

/**
 * Returns a function that offers an update in the way that this build can install it. Queue only
 * that function: the store's reply takes a while, and if the app asked the store after the offer's
 * turn in the queue, the offer could replace a dialog that the player has opened in the meantime.
 */
async function prepareOffer(): Promise<() => void> {
  if (!isStoreBuild() && !isIos()) {
    return () => offerPackage(getApkDownloadPath(), splash().appUpdateConfig.showFeaturePopup);
  }
  const isFlexibleUpdateAllowed = !isIos() && (await canUpdateWhileRunning());
  return () => {
    const { showFeatureFlexiblePopUp } = splash().appUpdateConfig;
    const data = { showFeatureFlexiblePopUp, isFlexibleUpdateAllowed, isStrip: true };
    dispatchAction(setCurrentRoute(currentRoute()));
    dispatchAction(updateDialogState({ type: PlatformModalType.FLEXIBLE_UPDATE, data }));
  };
}

/** Offers an update to a player who has pressed a button for it: on any screen, except in a game. */
export async function showUpdatePopUp(): Promise<void> {
  queueDialog(await prepareOffer());
}

/**
 * Offers to install an app package that was downloaded in the background, but only on the screens
 * in `routes`.
 */
export function handleAutoUpdatePopUp(
  apkPath: string,
  version = '',
  routes?: readonly string[],
  showFeaturePopup?: boolean,
): void {
  void AsyncStorageProvider.setbackgroundDownloadedVersion(version);
  if (routes?.includes(currentRoute() ?? '')) {
    queueOffer(() => {
      trackUpdate('MPF_AUTO_UPDATE_POPUP');
      offerPackage(apkPath, showFeaturePopup);
    });
  }
}

/**
 * Returns whether there is an optional update that the player can install now. The website build
 * has one only if the app package has already been downloaded.
 */
export async function hasOptionalUpdate(): Promise<boolean> {
  const { installedApkVersion, latestApkVersion, flexibleUpdateMinVersion, currentVersion } =
    splash().appUpdateConfig;
  const isNewer = checkUpdateAvailable(installedApkVersion, latestApkVersion);
  if (isNewer && (await hasPackageToInstall(false))) {
    return true;
  }
  return isIos()
    ? checkUpdateAvailable(installedApkVersion, currentVersion)
    : isStoreBuild() && isFlexibleUpdateAvailable(installedApkVersion, flexibleUpdateMinVersion);
}

function openUnlessOpen(route: (typeof AppUpdateRoutes)[keyof typeof AppUpdateRoutes]): void {
  if (!isRoute(route)) {
    navigate(route);
  }
}

/**
 * Opens the screen for a mandatory update of the website build, except in a game and on screens
 * that the update file excludes.
 */
export function demandPackageUpdate(): void {
  const { ignoreMandatoryUpdatesInScreens = [] } = splash().appUpdateConfig;
  if (!isPlaying() && !ignoreMandatoryUpdatesInScreens.includes(currentRoute() ?? '')) {
    openUnlessOpen(AppUpdateRoutes.APP_UPDATE);
  }
}

function needsStoreUpdate(): boolean {
  const { installedApkVersion, immediateUpdateMinVersion } = splash().appUpdateConfig;
  return isMandatoryUpdate(installedApkVersion, immediateUpdateMinVersion);
}

/** Opens the screen for a mandatory update or offers an optional one, except during a game. */
function demandOrOfferUpdate(): void {
  if (isPlaying()) {
    return;
  }
  if (!isWebsiteBuild() && needsStoreUpdate()) {
    openUnlessOpen(AppUpdateRoutes.IMMEDIATE_INAPP_UPDATE);
  } else if (isWebsiteBuild() && hasMandatoryUpdate()) {
    demandPackageUpdate();
  } else if (mayOffer()) {
    void hasOptionalUpdate().then(async (isDue) => {
      if (isDue) {
        queueOffer(await prepareOffer());
      }
    });
  }
}

/**
 * Called on each new screen. Opens the screen for a mandatory update, or offers an optional one.
 */
export function stateChangeHandler(): void {
  const { fetchAppUpdateConfigState, serverAppUpdate } = splash();
  if (fetchAppUpdateConfigState !== FetchState.LOADED || serverAppUpdate.showServerUpdate) {
    return;
  }
  demandOrOfferUpdate();
  const { type } = getPlatformState().dialog;
  if (type === PlatformModalType.FLEXIBLE_UPDATE || type === PlatformModalType.WEB_SOFT_UPDATE) {
    dispatchAction(setCurrentRoute(currentRoute()));
  }
}

function inAppFlexibleUpdate(installed: string): void {
  const { currentVersion, flexibleUpdateMinVersion } = splash().appUpdateConfig;
  const isDue = isIos()
    ? isAppUpdateAvailable(installed, currentVersion)
    : isFlexibleUpdateAvailable(installed, flexibleUpdateMinVersion);
  if (isDue) {
    void prepareOffer().then(queueOffer);
  }
}

/**
 * Opens the screen for a mandatory update or offers an optional one, in builds that a store
 * updates. Calls `onDecision` with true if the update is mandatory.
 */
export function checkAppUpdate(onDecision: (isImmediate: boolean) => void = () => {}): void {
  const { installedApkVersion, immediateUpdateMinVersion, ...config } = splash().appUpdateConfig;
  const optional = isIos() ? config.currentVersion : config.flexibleUpdateMinVersion;
  if (!installedApkVersion || !(optional || immediateUpdateMinVersion)) {
    return;
  }
  const isImmediate = needsStoreUpdate();
  onDecision(isImmediate);
  if (isImmediate) {
    openUnlessOpen(AppUpdateRoutes.IMMEDIATE_INAPP_UPDATE);
  } else {
    inAppFlexibleUpdate(installedApkVersion);
  }
}
