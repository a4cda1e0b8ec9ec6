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
import { isAppAlreadyDownloadedV2 } from './package/verification';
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

/** Not known when the store doesn't answer. */
async function canUpdateWhileRunning(): Promise<boolean | undefined> {
  try {
    return (await storeUpdates.checkNeedsUpdate()).isFlexibleUpdateAllowed;
  } catch {
    return undefined;
  }
}

/** By itself an offer comes once in a run of the app, and not on every screen. */
const mayOffer = () =>
  allowedRoutes().includes(currentRoute() ?? '') && !splash().shownNonMandatoryUpdatePopUp;

/** It takes the place of no dialog; the player may have gone on before its turn. */
function queueOffer(offer: () => void): void {
  queueDialog(() => {
    if (mayOffer()) {
      offer();
    }
  });
}

/** The player may have gone on while the store was asked: `isWelcome` tells then. */
async function offerFromStore(shouldContinue: () => boolean): Promise<void> {
  const isFlexibleUpdateAllowed = !isIos() && (await canUpdateWhileRunning());
  if (shouldContinue()) {
    const { showFeatureFlexiblePopUp } = splash().appUpdateConfig;
    const data = { showFeatureFlexiblePopUp, isFlexibleUpdateAllowed, isStrip: true };
    dispatchAction(updateDialogState({ type: PlatformModalType.FLEXIBLE_UPDATE, data }));
  }
}

function offerPackage(apkPath: string, showFeaturePopup?: boolean): void {
  const data = { isAutoDownload: true, apkPath, isStrip: !showFeaturePopup };
  dispatchAction(updateDialogState({ type: PlatformModalType.WEB_SOFT_UPDATE, data }));
}

/** Offers the update in the way that this build can install it. Who asks for it gets it anywhere. */
export async function showUpdatePopUp(shouldContinue = () => !isPlaying()): Promise<void> {
  dispatchAction(setCurrentRoute(currentRoute()));
  if (isStoreBuild() || isIos()) {
    await offerFromStore(shouldContinue);
  } else {
    offerPackage(getApkDownloadPath(), splash().appUpdateConfig.showFeaturePopup);
  }
}

/** The package that came unseen is whole: the player may install it now. */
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
      dispatchAction(setCurrentRoute(currentRoute()));
      offerPackage(apkPath, showFeaturePopup);
    });
  }
}

/** One that this build can install at once: a package only when it has come already. */
export async function hasOptionalUpdate(): Promise<boolean> {
  const { installedApkVersion, latestApkVersion, flexibleUpdateMinVersion, currentVersion } =
    splash().appUpdateConfig;
  const isNewer = checkUpdateAvailable(installedApkVersion, latestApkVersion);
  if (isNewer && (await isAppAlreadyDownloadedV2())) {
    return true;
  }
  return isIos()
    ? checkUpdateAvailable(installedApkVersion, currentVersion)
    : isStoreBuild() && isFlexibleUpdateAvailable(installedApkVersion, flexibleUpdateMinVersion);
}

function openUnlessThere(route: (typeof AppUpdateRoutes)[keyof typeof AppUpdateRoutes]): void {
  if (!isRoute(route)) {
    navigate(route);
  }
}

/** A screen may ask to be left alone by the demand for an update; a game never has to ask. */
export function demandPackageUpdate(): void {
  const { ignoreMandatoryUpdatesInScreens = [] } = splash().appUpdateConfig;
  if (!isPlaying() && !ignoreMandatoryUpdatesInScreens.includes(currentRoute() ?? '')) {
    openUnlessThere(AppUpdateRoutes.APP_UPDATE);
  }
}

function needsStoreUpdate(): boolean {
  const { installedApkVersion, immediateUpdateMinVersion } = splash().appUpdateConfig;
  return isMandatoryUpdate(installedApkVersion, immediateUpdateMinVersion);
}

/** Decides on each new screen whether an update is due there. */
export function stateChangeHandler(): void {
  const { fetchAppUpdateConfigState, serverAppUpdate } = splash();
  if (fetchAppUpdateConfigState !== FetchState.LOADED || serverAppUpdate.showServerUpdate) {
    return;
  }
  if (isPlaying()) {
    // Whatever is due waits until the game is over.
  } else if (!isWebsiteBuild() && needsStoreUpdate()) {
    openUnlessThere(AppUpdateRoutes.IMMEDIATE_INAPP_UPDATE);
  } else if (isWebsiteBuild() && hasMandatoryUpdate()) {
    demandPackageUpdate();
  } else if (mayOffer()) {
    void hasOptionalUpdate().then((isDue) => {
      if (isDue) {
        queueOffer(() => void showUpdatePopUp(mayOffer));
      }
    });
  }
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
    queueOffer(() => {
      dispatchAction(setCurrentRoute(currentRoute()));
      void offerFromStore(mayOffer);
    });
  }
}

/** For builds whose updates come from a store. The callback hears whether one is needed now. */
export function checkAppUpdate(onDecision: (isImmediate: boolean) => void = () => {}): void {
  const { installedApkVersion, immediateUpdateMinVersion, ...config } = splash().appUpdateConfig;
  const optional = isIos() ? config.currentVersion : config.flexibleUpdateMinVersion;
  if (!installedApkVersion || !(optional || immediateUpdateMinVersion)) {
    return;
  }
  const isImmediate = needsStoreUpdate();
  onDecision(isImmediate);
  if (isImmediate) {
    openUnlessThere(AppUpdateRoutes.IMMEDIATE_INAPP_UPDATE);
  } else {
    inAppFlexibleUpdate(installedApkVersion);
  }
}
