import { storeUpdates } from '@device/updates/storeUpdates';
import { IN_APP_UPDATE_EVENTS } from '@device/updates/storeUpdateTypes';
import { textsOf } from '@platform/config/languages';
import { showToastMessage } from '@platform/core/utils/messages';
import { useCallback, useEffect, useRef, useState } from 'react';
import {
  AppUpdateType,
  getError,
  INSTALL_STATES,
  INSTALL_STATUS,
  type InstallLabel,
} from '../constants';
import { isStoreBuild } from '../updateRules';

interface Options {
  /** Label of the button before the update starts. */
  firstLabel: InstallLabel;
  /** Called with each new status code of the update. */
  onStatus: (status: number) => void;
  /** Called with the reason if the store can't install the update. */
  onError: (errorType: string) => void;
}

/**
 * Lets the store update the app. The store's own screen covers the app until the update is
 * installed. If that isn't possible, `isAllowed` is false, and the caller opens the app's page in
 * the store instead.
 */
export function useImmediateUpdate(options: Options) {
  const latest = useRef(options);
  latest.current = options;
  const [label, setLabel] = useState<InstallLabel>(options.firstLabel);
  const [isAllowed, setAllowed] = useState(false);
  const status = useRef<number>(INSTALL_STATUS.UNKNOWN);

  const switchToStorePage = useCallback(() => {
    setLabel(INSTALL_STATES.GO_TO_PLAYSTORE);
    setAllowed(false);
  }, []);

  useEffect(() => {
    if (!isStoreBuild()) {
      return;
    }
    storeUpdates
      .checkNeedsUpdate()
      .then(
        ({ isImmediateUpdateAllowed }) =>
          isImmediateUpdateAllowed ? setAllowed(true) : switchToStorePage(),
        switchToStorePage,
      );
    const handleStatus = (code: number) => {
      if (code === status.current) {
        return;
      }
      status.current = code;
      if (code === INSTALL_STATUS.DOWNLOADING) {
        setLabel(INSTALL_STATES.UPDATING);
      } else if (code === INSTALL_STATUS.CANCELED) {
        setLabel(latest.current.firstLabel);
      } else if (code === INSTALL_STATUS.FAILED) {
        showToastMessage(textsOf('errorMessage')('error'));
        switchToStorePage();
      }
      latest.current.onStatus(code);
    };
    const handleError = (code: number) => {
      const errorType = getError(code);
      if (errorType) {
        latest.current.onError(errorType);
      }
    };
    const stops = [
      storeUpdates.on(IN_APP_UPDATE_EVENTS.INSTALL_STATE, handleStatus),
      storeUpdates.on(IN_APP_UPDATE_EVENTS.INSTALL_ERROR, handleError),
    ];
    return () => {
      for (const stop of stops) {
        stop();
      }
    };
  }, [switchToStorePage]);

  const start = () => storeUpdates.checkUpdate(AppUpdateType.IMMEDIATE).catch(switchToStorePage);
  return { label, isAllowed, start };
}
