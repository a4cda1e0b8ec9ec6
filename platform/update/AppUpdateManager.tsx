import { isIos } from '@device/phone/platform';
import { storeUpdates } from '@device/updates/storeUpdates';
import { IN_APP_UPDATE_EVENTS } from '@device/updates/storeUpdateTypes';
import { textsOf } from '@platform/config/languages';
import { closeDialog, updateDialogState } from '@platform/core/actions/dialog';
import { PlatformModalType } from '@platform/core/constants';
import { queueDialogAfterGame } from '@platform/core/dialogQueue';
import { currentRoute } from '@platform/core/navigation';
import { isDownloadManagerEnabled } from '@platform/core/phone';
import { onScreenChange, runAfterGame, useIsPlaying } from '@platform/core/runningGame';
import type { PlatformState } from '@platform/core/slices';
import { FetchState } from '@platform/core/slices/splashState';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { AutoUpdate } from './AutoUpdate';
import { getError, INSTALL_STATUS } from './constants';
import { trackUpdate, trackUpdateEngagement } from './events';
import { checkAppUpdate, demandPackageUpdate, stateChangeHandler } from './offers';
import { hasMandatoryUpdate, isStoreBuild, isWebsiteBuild } from './updateRules';

const SERVER_DIALOGS: readonly string[] = [
  PlatformModalType.SERVER_UPDATE_IOS,
  PlatformModalType.SERVER_UPDATE_PLAYSTORE,
  PlatformModalType.SERVER_UPDATE_WEB,
];

/**
 * Opens the dialog that demands an update because the server no longer accepts this version of the
 * app.
 */
function demandByServer(updateMessage = ''): void {
  const data = { updateMessage };
  if (isIos()) {
    trackUpdate('MPF_HAS_SERVER_UPDATE_IOS');
    dispatchAction(updateDialogState({ type: PlatformModalType.SERVER_UPDATE_IOS, data }));
  } else if (isStoreBuild()) {
    trackUpdate('MPF_HAS_SERVER_UPDATE_PLAYSTORE');
    dispatchAction(updateDialogState({ type: PlatformModalType.SERVER_UPDATE_PLAYSTORE, data }));
  } else {
    trackUpdate('MPF_HAS_SERVER_UPDATE');
    dispatchAction(updateDialogState({ type: PlatformModalType.SERVER_UPDATE_WEB, data }));
  }
}

function useDownloadManager(): boolean {
  const [isOn, setOn] = useState(false);
  useEffect(() => {
    isDownloadManagerEnabled().then(setOn, () => {});
  }, []);
  return isOn;
}

/**
 * Shows a toast about a failed update through the store. If the offer for the update is still open,
 * it shows the failure as well. Otherwise it opens again, after the current game.
 */
function showStoreFailure(): void {
  showToastMessage(textsOf('errorMessage')('error'));
  if (getPlatformState().dialog.type === PlatformModalType.FLEXIBLE_UPDATE) {
    return;
  }
  const { showFeatureFlexiblePopUp } = getPlatformState().splashStore.appUpdateConfig;
  const data = {
    showFeatureFlexiblePopUp,
    isFlexibleUpdateAllowed: true,
    isInstallFailed: true,
    isStrip: true,
  };
  queueDialogAfterGame(() =>
    dispatchAction(updateDialogState({ type: PlatformModalType.FLEXIBLE_UPDATE, data })),
  );
}

/**
 * Handles failures of an optional update through the store. The store reports them even if the
 * offer has been closed.
 */
function useStoreFailures(isActive: boolean): void {
  useEffect(() => {
    if (!isActive) {
      return;
    }
    const stops = [
      storeUpdates.on(IN_APP_UPDATE_EVENTS.INSTALL_STATE, (status) => {
        if (status === INSTALL_STATUS.FAILED) {
          stops.push(runAfterGame(showStoreFailure));
        }
      }),
      storeUpdates.on(IN_APP_UPDATE_EVENTS.INSTALL_ERROR, (code) => {
        const errorType = getError(code);
        if (errorType) {
          const failure = { userId: getPlatformState().authStore.userId, errorType };
          trackUpdate('MPF_FLEXIBLE_IN_APP_INSTALL_FAILED', failure, 'FLEXIBLE_UPDATE');
          trackUpdateEngagement('FLEXIBLE_IN_APP_INSTALL_FAIL', failure);
        }
      }),
    ];
    return () => {
      for (const stop of stops) {
        stop();
      }
    };
  }, [isActive]);
}

/**
 * Keeps the app up to date, for signed-in players and after the server has refused this version.
 * `updateRules.ts` explains when an update is due and how each kind of build gets it. Renders nothing.
 */
export default function AppUpdateManager() {
  const { appUpdateConfig, serverAppUpdate, fetchAppUpdateConfigState } = useSelector(
    ({ splashStore }: PlatformState) => splashStore,
  );
  const openDialog = useSelector(({ dialog }: PlatformState) => dialog.type);
  const { showServerUpdate, serverUpdateMessage } = serverAppUpdate;
  const isPlayingNow = useIsPlaying();
  const hasDownloadManager = useDownloadManager();
  const [isImmediate, setImmediate] = useState<boolean>();

  useEffect(() => onScreenChange(stateChangeHandler), []);

  // Before the update file has loaded, or has failed to load, it is unknown which updates are due.
  const isReady = fetchAppUpdateConfigState !== FetchState.NOT_LOADED && !isPlayingNow;
  const mayDemand = isReady && (!isWebsiteBuild() || hasDownloadManager);
  const isDemandShown = SERVER_DIALOGS.includes(openDialog);

  useEffect(() => {
    if (showServerUpdate && mayDemand && !isDemandShown) {
      demandByServer(serverUpdateMessage);
    } else if (isPlayingNow && isDemandShown) {
      dispatchAction(closeDialog());
    }
  }, [showServerUpdate, serverUpdateMessage, mayDemand, isPlayingNow, isDemandShown]);

  const needsPackage = isWebsiteBuild() && hasMandatoryUpdate();
  // biome-ignore lint/correctness/useExhaustiveDependencies(appUpdateConfig): may ask for more
  useEffect(() => {
    if (!mayDemand || showServerUpdate) {
      return;
    }
    if (!isWebsiteBuild()) {
      if (currentRoute()) {
        checkAppUpdate(setImmediate);
      }
    } else if (needsPackage) {
      trackUpdate('MPF_HAS_MANDATORY_UPDATE');
      demandPackageUpdate();
    }
  }, [mayDemand, showServerUpdate, needsPackage, appUpdateConfig]);

  useStoreFailures(
    isStoreBuild() &&
      isImmediate === false &&
      !showServerUpdate &&
      Boolean(appUpdateConfig.flexibleUpdateMinVersion),
  );

  const looksForPackages =
    isWebsiteBuild() &&
    hasDownloadManager &&
    fetchAppUpdateConfigState !== FetchState.NOT_LOADED &&
    !showServerUpdate &&
    !needsPackage;
  return looksForPackages ? <AutoUpdate /> : null;
}
