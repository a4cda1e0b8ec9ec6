/*
 * Turns status events from the store into a button label, and button presses into the matching
 * store call. `label` tells how far the update has come, while `hasFailed` remembers a failure and
 * is never reset, so a later press on an update button leads to the store page. Listeners are
 * attached only in a store build; elsewhere the button does nothing except on iOS, where it opens
 * the App Store.
 */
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
import { trackFlexibleUpdate } from './flexibleUpdateEvents';

/**
 * Statuses missing here leave the label as it is; `handleStatus` treats CANCELED separately
 * because it closes the offer.
 */
const LABELS = new Map<number, InstallLabel>([
  [INSTALL_STATUS.DOWNLOADED, INSTALL_STATES.INSTALL],
  [INSTALL_STATUS.DOWNLOADING, INSTALL_STATES.UPDATING],
  [INSTALL_STATUS.PENDING, INSTALL_STATES.PENDING],
  [INSTALL_STATUS.FAILED, INSTALL_STATES.GO_TO_PLAYSTORE],
]);

/**
 * Controls an optional update through the store: the store downloads it in the background, and the
 * player decides when to install it. If the store can't do that, the button opens the app's page in
 * the store.
 */
export function useFlexibleUpdate({ onClose, data }: DialogProps<'FLEXIBLE_UPDATE'>) {
  const { showFeatureFlexiblePopUp, isFlexibleUpdateAllowed, isInstallFailed } = data;
  const [label, setLabel] = useState<InstallLabel>(
    isInstallFailed ? INSTALL_STATES.GO_TO_PLAYSTORE : INSTALL_STATES.UPDATE,
  );
  const [hasFailed, setFailed] = useState(isInstallFailed === true);
  // Memoized because two effects depend on it: a new function on each render would send 'visible'
  // again every time.
  const trackStep = useCallback(
    (step: Parameters<typeof trackFlexibleUpdate>[0]) =>
      trackFlexibleUpdate(step, showFeatureFlexiblePopUp),
    [showFeatureFlexiblePopUp],
  );

  const closeOffer = () => {
    trackStep('cancelled');
    onClose();
  };
  // Lets the store listeners call the latest `onClose` without listing it as a dependency, which
  // would resubscribe them whenever it changed. The button needs the plain `closeOffer`, as React
  // allows effect events to be called only from effects.
  const cancelUpdate = useEffectEvent(closeOffer);

  useEffect(() => {
    dispatchAction(shownNonMandatoryUpdatePopUp());
    trackStep('visible');
  }, [trackStep]);

  useEffect(() => {
    if (!isStoreBuild()) {
      return;
    }
    const handleStatus = (status: number) => {
      const next = LABELS.get(status);
      if (next) {
        setLabel(next);
      } else if (status === INSTALL_STATUS.CANCELED) {
        cancelUpdate();
      }
    };
    const stops = [
      storeUpdates.on(IN_APP_UPDATE_EVENTS.INSTALL_STATE, handleStatus),
      storeUpdates.on(IN_APP_UPDATE_EVENTS.RESULT_CODE, (code) => {
        if (code === RESULT_CODE.RESULT_CANCELED) {
          cancelUpdate();
        } else if (code === RESULT_CODE.RESULT_IN_APP_UPDATE_FAILED) {
          setFailed(true);
        }
      }),
    ];
    // Also true when `isFlexibleUpdateAllowed` is undefined, which offers.ts passes on if the
    // store didn't reply. The result goes through `handleStatus` like a live event, so DOWNLOADED
    // turns the button into INSTALL.
    if (!isFlexibleUpdateAllowed && !isInstallFailed) {
      // An update that was downloaded earlier can be installed at once.
      storeUpdates
        .isUpdateDownloaded()
        .then(handleStatus, () => setLabel(INSTALL_STATES.GO_TO_PLAYSTORE));
    }
    return () => {
      for (const stop of stops) {
        stop();
      }
    };
  }, [isFlexibleUpdateAllowed, isInstallFailed]);

  // Tracks the change of label, not the store's events, so a run of DOWNLOADING statuses is
  // reported as one 'updating' step.
  useEffect(() => {
    if (label === INSTALL_STATES.UPDATING) {
      trackStep('updating');
    } else if (label === INSTALL_STATES.GO_TO_PLAYSTORE) {
      setFailed(true);
    }
  }, [label, trackStep]);

  function goToPlaystore(): void {
    trackStep('playstore');
    openPlaystore();
  }

  async function updateFromStore(): Promise<void> {
    // A rejected check becomes undefined, which the next line treats as a reason to open the store
    // page.
    const possibleUpdates = await storeUpdates.checkNeedsUpdate().catch(() => undefined);
    if (!possibleUpdates || label === INSTALL_STATES.GO_TO_PLAYSTORE) {
      goToPlaystore();
    } else if (label === INSTALL_STATES.INSTALL) {
      // Comes before the `hasFailed` check, so an update that has been downloaded can still be
      // installed after an earlier failure.
      trackStep('install');
      await storeUpdates.installUpdate().catch(goToPlaystore);
    } else if (possibleUpdates.isFlexibleUpdateAllowed && !hasFailed) {
      trackStep('update');
      // A failure here only sets the flag and keeps the label; the next press then ends in the
      // last branch.
      await storeUpdates.checkUpdate(AppUpdateType.FLEXIBLE).catch(() => setFailed(true));
    } else {
      goToPlaystore();
    }
  }

  function updateOrInstall(): void {
    if (isStoreBuild()) {
      void updateFromStore();
    } else if (isIos()) {
      trackStep('ios');
      openAppStore();
    }
  }

  const isWaiting = label === INSTALL_STATES.UPDATING || label === INSTALL_STATES.PENDING;
  return { label, isWaiting, updateOrInstall, closeOffer };
}
