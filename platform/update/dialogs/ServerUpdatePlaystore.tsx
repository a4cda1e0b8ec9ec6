/*
 * Runs the store's immediate update from a popup and reports its progress. `useImmediateUpdate`
 * supplies the label and calls back with status codes, which `STEPS` turns into event names. If
 * the immediate update isn't allowed, the main button opens the store page, just as the manual
 * button does.
 */
import { getPlatformState } from '@platform/core/store';
import { exitAlert } from '@platform/core/utils/messages';
import { FeaturePopup } from '@platform/ui/featurePopup/FeaturePopup';
import { useSelector } from 'react-redux';
import { INSTALL_STATES, INSTALL_STATUS } from '../constants';
import { trackUpdate, trackUpdateEngagement } from '../events';
import { openPlaystore, updateConfigOf } from '../store/storePage';
import { useImmediateUpdate } from '../store/useImmediateUpdate';

type Step = 'DOWNLOADING' | 'DOWNLOADED' | 'CANCELLED' | 'INSTALLED' | 'MANUAL';

/**
 * Statuses without an entry, such as `PENDING` and `FAILED`, send no step event. Errors are
 * reported through `onError` instead.
 */
const STEPS = new Map<number, Step>([
  [INSTALL_STATUS.DOWNLOADING, 'DOWNLOADING'],
  [INSTALL_STATUS.DOWNLOADED, 'DOWNLOADED'],
  [INSTALL_STATUS.CANCELED, 'CANCELLED'],
  [INSTALL_STATUS.INSTALLED, 'INSTALLED'],
]);

/**
 * A function, so that each event carries the id that is current when it is sent.
 */
const userId = () => getPlatformState().authStore.userId;

function trackStep(step: Step): void {
  trackUpdate(`MPF_SERVER_UPDATE_PLAYSTORE_${step}`, { userId: userId() });
  trackUpdateEngagement(`SERVER_UPDATE_PLAYSTORE_${step}`, { user_id: userId() });
}

function goToPlaystore(): void {
  trackStep('MANUAL');
  openPlaystore();
}

/**
 * Shown when the server no longer accepts this version of the store build. The store updates the
 * app.
 */
export default function ServerUpdatePlaystore() {
  const config = useSelector(updateConfigOf);
  const { label, isAllowed, start } = useImmediateUpdate({
    firstLabel: INSTALL_STATES.UPDATE,
    onStatus: (status) => {
      // Status 2, for example, gives `DOWNLOADING` and so the event
      // `MPF_SERVER_UPDATE_PLAYSTORE_DOWNLOADING`, while status 1 finds nothing.
      const step = STEPS.get(status);
      if (step) {
        trackStep(step);
      }
    },
    onError: (errorType) => {
      trackUpdate('MPF_SERVER_UPDATE_PLAYSTORE_FAIL', { userId: userId(), errorType });
      trackUpdateEngagement('IMMEDIATE_IN_APP_INSTALL_FAIL', { userId: userId(), errorType });
    },
  });
  return (
    <FeaturePopup
      buttonText={label}
      highlights={config.flexibleUpdateHighlights}
      imgUrl={config.flexibleUpdatePopUpImgUrl}
      onBtnPress={() => (isAllowed ? void start() : goToPlaystore())}
      onClose={() => exitAlert()}
      onManualButtonPress={goToPlaystore}
    />
  );
}
