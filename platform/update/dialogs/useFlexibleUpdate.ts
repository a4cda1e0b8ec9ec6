import { isIos } from '@device/phone/platform';
import { storeUpdates } from '@device/updates/storeUpdates';
import { IN_APP_UPDATE_EVENTS } from '@device/updates/storeUpdateTypes';
import { shownNonMandatoryUpdatePopUp } from '@platform/core/actions/splash';
import type { DialogProps } from '@platform/core/area';
import { dispatchAction } from '@platform/core/store';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import {
  AppUpdateType,
  INSTALL_STATES,
  INSTALL_STATUS,
  type InstallLabel,
  RESULT_CODE,
} from '../constants';
import { openAppStore, openPlaystore } from '../store/storePage';
import { isStoreBuild } from '../updateRules';
import { reportFlexible } from './flexibleUpdateEvents';

const LABELS = new Map<number, InstallLabel>([
  [INSTALL_STATUS.DOWNLOADED, INSTALL_STATES.INSTALL],
  [INSTALL_STATUS.DOWNLOADING, INSTALL_STATES.UPDATING],
  [INSTALL_STATUS.PENDING, INSTALL_STATES.PENDING],
  [INSTALL_STATUS.FAILED, INSTALL_STATES.GO_TO_PLAYSTORE],
]);

/** The store updates the app while the player goes on; he only says when to install. */
export function useFlexibleUpdate({ onClose, data }: DialogProps<'FLEXIBLE_UPDATE'>) {
  const { showFeatureFlexiblePopUp, isFlexibleUpdateAllowed, isInstallFailed } = data;
  const [label, setLabel] = useState<InstallLabel>(
    isInstallFailed ? INSTALL_STATES.GO_TO_PLAYSTORE : INSTALL_STATES.UPDATE,
  );
  const [hasFailed, setFailed] = useState(isInstallFailed === true);
  const report = useCallback(
    (step: Parameters<typeof reportFlexible>[0]) => reportFlexible(step, showFeatureFlexiblePopUp),
    [showFeatureFlexiblePopUp],
  );

  const leave = () => {
    report('cancelled');
    onClose();
  };
  const callOff = useEffectEvent(leave);

  useEffect(() => {
    dispatchAction(shownNonMandatoryUpdatePopUp());
    report('visible');
  }, [report]);

  useEffect(() => {
    if (!isStoreBuild()) {
      return;
    }
    const follow = (status: number) => {
      const next = LABELS.get(status);
      if (next) {
        setLabel(next);
      } else if (status === INSTALL_STATUS.CANCELED) {
        callOff();
      }
    };
    const stops = [
      storeUpdates.on(IN_APP_UPDATE_EVENTS.INSTALL_STATE, follow),
      storeUpdates.on(IN_APP_UPDATE_EVENTS.RESULT_CODE, (code) => {
        if (code === RESULT_CODE.RESULT_CANCELED) {
          callOff();
        } else if (code === RESULT_CODE.RESULT_IN_APP_UPDATE_FAILED) {
          setFailed(true);
        }
      }),
    ];
    if (!isFlexibleUpdateAllowed && !isInstallFailed) {
      // One that was downloaded earlier can be installed at once.
      storeUpdates
        .isUpdateDownloaded()
        .then(follow, () => setLabel(INSTALL_STATES.GO_TO_PLAYSTORE));
    }
    return () => {
      for (const stop of stops) {
        stop();
      }
    };
  }, [isFlexibleUpdateAllowed, isInstallFailed]);

  useEffect(() => {
    if (label === INSTALL_STATES.UPDATING) {
      report('updating');
    } else if (label === INSTALL_STATES.GO_TO_PLAYSTORE) {
      setFailed(true);
    }
  }, [label, report]);

  function goToPlaystore(): void {
    report('playstore');
    openPlaystore();
  }

  async function updateFromStore(): Promise<void> {
    const answer = await storeUpdates.checkNeedsUpdate().catch(() => undefined);
    if (!answer || label === INSTALL_STATES.GO_TO_PLAYSTORE) {
      goToPlaystore();
    } else if (label === INSTALL_STATES.INSTALL) {
      report('install');
      await storeUpdates.installUpdate().catch(goToPlaystore);
    } else if (answer.isFlexibleUpdateAllowed && !hasFailed) {
      report('update');
      await storeUpdates.checkUpdate(AppUpdateType.FLEXIBLE).catch(() => setFailed(true));
    } else {
      goToPlaystore();
    }
  }

  function goOn(): void {
    if (isStoreBuild()) {
      void updateFromStore();
    } else if (isIos()) {
      report('ios');
      openAppStore();
    }
  }

  const isWaiting = label === INSTALL_STATES.UPDATING || label === INSTALL_STATES.PENDING;
  return { label, isWaiting, goOn, leave };
}
