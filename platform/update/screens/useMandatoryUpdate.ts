/*
 * Decides what the update screen shows and what its buttons do. The route params choose between
 * two flows: updating this app with settings from the store, or installing the paid app with
 * settings from the route. `usePackageUpdate` does the downloading and installing, while
 * connection and installation checks are added here. The returned object feeds `MandatoryUpdate`
 * and `NextStep`.
 */
import { isPackageInstalled, openApp } from '@device/links/installedApps';
import { onReachability } from '@device/network/reachability';
import { onAppState } from '@device/phone/appState';
import { useBack } from '@device/screen/useBack';
import { setUpdateProgress } from '@platform/core/actions/update';
import type { ScreenProps } from '@platform/core/area';
import type { UpdateConfig } from '@platform/core/configurationRecords';
import { getNavigation, openRoute } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import type { PlatformState } from '@platform/core/slices';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { exitAlert } from '@platform/core/utils/messages';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { getApkFileName } from '../constants';
import { trackUpdate, trackUpgradeInBothServices } from '../events';
import { stopFileDownload } from '../package/download';
import type { UpgradeConfig } from '../package/upgradeRoute';
import { usePackageUpdate } from '../package/usePackageUpdate';
import { hasMandatoryUpdate } from '../updateRules';

const UPGRADE_SCREEN = { from: 'UpgradeScreen' };
/**
 * Compared as strings, so the codes must stay quoted.
 */
const INSTALLER_ERRORS = ['5001', '5002'];

/**
 * Starts as connected, so the button isn't blocked before the first report arrives.
 */
function useConnection(): boolean {
  const [isConnected, setConnected] = useState(true);
  useEffect(
    () =>
      onReachability((isReachable) => {
        // Null says nothing about the connection, so the last known state stays.
        if (isReachable === null) {
          return;
        }
        setConnected(isReachable);
        if (!isReachable) {
          // Clears the shared progress, which `goBack` reads to decide whether to stop a download.
          dispatchAction(setUpdateProgress(0));
        }
      }),
    [],
  );
  return isConnected;
}

/**
 * Returns whether the app with this package name is installed. Checks again when the player returns
 * to this app.
 */
function useInstalled(appId = ''): boolean {
  const [isInstalled, setInstalled] = useState(false);
  useEffect(() => {
    const checkInstalled = () => {
      if (appId) {
        // A failed check is ignored and leaves the previous answer in place.
        isPackageInstalled(appId).then(setInstalled, () => {});
      }
    };
    checkInstalled();
    // The returned function becomes the effect's cleanup, which ends the subscription when the id
    // changes or the screen closes.
    return onAppState((state) => state === 'active' && checkInstalled());
  }, [appId]);
  return isInstalled;
}

/**
 * State and actions of the update screen, both for updating this app and for installing the paid
 * app.
 */
export function useMandatoryUpdate({ isAutoDownload, ...params }: Params) {
  const { appUpgradeFlow = false, updgradeConfig, source } = params;
  const fromFile = useSelector(({ splashStore }: PlatformState) => splashStore.appUpdateConfig);
  // Falls back to an empty object, so the fields can be read before any settings exist.
  const config: UpgradeConfig & UpdateConfig = (appUpgradeFlow ? updgradeConfig : fromFile) ?? {};
  const isConnected = useConnection();
  const isInstalled = useInstalled(config.appId);
  const update = usePackageUpdate({
    addresses: config.apkAndHashDownloadUrls,
    fileName: getApkFileName(),
    isReady: isAutoDownload,
    isUpgrade: appUpgradeFlow,
    countsAsFailure: (code) => INSTALLER_ERRORS.includes(code),
    // Starting a download is tracked only in the upgrade flow, but a failed one in both flows.
    onBegin: () => appUpgradeFlow && trackUpgradeInBothServices('UPGRADE_DOWNLOAD_STARTED'),
    onDownloaded: () =>
      appUpgradeFlow
        ? trackUpgradeInBothServices('UPGRADE_APK_DOWNLOAD_SUCCESS', UPGRADE_SCREEN)
        : trackUpdate('MPF_MANDATORY_UPDATE_APK_DOWNLOAD_SUCCESS'),
    onDownloadFailed: () => trackUpdate('MPF_MANDATORY_UPDATE_APK_DOWNLOAD_FAILURE'),
  });

  // Tracks the landing once for each flow and source, not on each render.
  useEffect(() => {
    if (appUpgradeFlow) {
      trackUpgradeInBothServices('UPGRADE_SCREEN_LANDED', { source });
    }
  }, [appUpgradeFlow, source]);

  const { isDownloading, jobId } = update;
  // Handles both the hardware back button and the on-screen ways to leave. The cases run from
  // special to general: an upgrade in progress, then a screen that can't be left, then an ordinary
  // return.
  function goBack(): void {
    if (appUpgradeFlow) {
      trackUpgradeInBothServices('UPGRADE_SCREEN_BACK_PRESSED');
    } else {
      trackUpdate('MPF_MANDATORY_UPDATE_BACK_PRESSED');
    }
    const navigation = getNavigation();
    // Leaves without stopping the download, so the paid app keeps loading while the player does
    // something else.
    if (appUpgradeFlow && isDownloading) {
      const home = KivoraPlatform.getHomeRoute();
      if (navigation?.getRootState()?.routes.some(({ name }) => name === home)) {
        openRoute('Lobby');
      } else {
        // A game has replaced the home screen, so return to the result of the game.
        navigation?.goBack();
      }
      return;
    }
    // With a mandatory update or no earlier screen there is nowhere to go, so the player is asked
    // about leaving the app.
    if (hasMandatoryUpdate() || !navigation?.canGoBack()) {
      exitAlert();
      return;
    }
    // Progress other than 0 means that a download of this app has begun, so it is stopped before
    // the screen goes. `jobId` is a ref, and reading it here gives the current job.
    if (!appUpgradeFlow && getPlatformState().updateStore.updateProgress !== 0) {
      stopFileDownload(jobId.current);
    }
    navigation.goBack();
  }
  useBack(goBack);

  // Runs the step that is due: launch if the app is installed, install if the package is ready, or
  // else download. The event is sent for each of them, and `apkDownloaded` tells the last two
  // apart.
  function doNextStep(): void {
    const apkDownloaded = update.isReady;
    trackUpdate('MPF_MANDATORY_UPDATE_START_DOWNLOAD', { isAutoDownload, apkDownloaded });
    if (isInstalled) {
      openApp(config.appId ?? '').catch(() => {});
      if (appUpgradeFlow) {
        trackUpgradeInBothServices('APP_UPGRADE_LAUNCH_CLICKED', UPGRADE_SCREEN);
      }
    } else {
      void (apkDownloaded ? update.install() : update.download());
    }
  }

  // The spread comes first, so the fields below win over equal names from `usePackageUpdate`. The
  // button needs both a connection and a finished check, even for a launch.
  return {
    ...update,
    config,
    isUpgrade: appUpgradeFlow,
    isInstalled,
    canDoNextStep: isConnected && update.isChecked,
    canSkip: !appUpgradeFlow && !hasMandatoryUpdate(),
    goBack,
    doNextStep,
  };
}
type Params = NonNullable<ScreenProps<'AppUpdate'>['route']['params']>;
/**
 * Derived from the hook, so a field added to the result reaches `NextStep` without a second
 * declaration.
 */
export type MandatoryUpdateState = ReturnType<typeof useMandatoryUpdate>;
