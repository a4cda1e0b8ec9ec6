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
  /** The label as long as nothing has begun. */
  firstLabel: InstallLabel;
  /** Each new state of the store's update. */
  onStatus: (status: number) => void;
  /** The store could not install, and says why. */
  onError: (errorType: string) => void;
}

/** The store updates the app while it shows nothing else; where it can't, its page must do. */
export function useImmediateUpdate(options: Options) {
  const latest = useRef(options);
  latest.current = options;
  const [label, setLabel] = useState<InstallLabel>(options.firstLabel);
  const [isAllowed, setAllowed] = useState(false);
  const status = useRef<number>(INSTALL_STATUS.UNKNOWN);

  const leaveToStorePage = useCallback(() => {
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
          isImmediateUpdateAllowed ? setAllowed(true) : leaveToStorePage(),
        leaveToStorePage,
      );
    const follow = (code: number) => {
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
        leaveToStorePage();
      }
      latest.current.onStatus(code);
    };
    const hearError = (code: number) => {
      const errorType = getError(code);
      if (errorType) {
        latest.current.onError(errorType);
      }
    };
    const stops = [
      storeUpdates.on(IN_APP_UPDATE_EVENTS.INSTALL_STATE, follow),
      storeUpdates.on(IN_APP_UPDATE_EVENTS.INSTALL_ERROR, hearError),
    ];
    return () => {
      for (const stop of stops) {
        stop();
      }
    };
  }, [leaveToStorePage]);

  const start = () => storeUpdates.checkUpdate(AppUpdateType.IMMEDIATE).catch(leaveToStorePage);
  return { label, isAllowed, start };
}
