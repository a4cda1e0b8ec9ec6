/*
 * Reports that the dialog was shown and that its button was pressed, each to two analytics
 * functions, and sends the player to the App Store. It passes no close handler to the popup.
 */
import { getPlatformState } from '@platform/core/store';
import { FeaturePopup } from '@platform/ui/featurePopup/FeaturePopup';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { INSTALL_STATES } from '../constants';
import { trackUpdate, trackUpdateEngagement } from '../events';
import { openAppStore, updateConfigOf } from '../store/storePage';

function trackStep(step: 'SHOWN' | 'BUTTON_PRESS'): void {
  // Read at the time of each event, so the component needn't subscribe to the user's id.
  const { userId } = getPlatformState().authStore;
  trackUpdate(`MPF_SERVER_UPDATE_${step}_IOS`, { userId });
  trackUpdateEngagement(`SERVER_UPDATE_${step}_IOS`, { user_id: userId });
}

/** Shown when the server no longer accepts this version on iOS. Opens the App Store. */
export default function ServerUpdateIos() {
  const config = useSelector(updateConfigOf);
  useEffect(() => trackStep('SHOWN'), []);
  return (
    <FeaturePopup
      buttonText={INSTALL_STATES.UPDATE}
      highlights={config.flexibleUpdateHighlights}
      imgUrl={config.flexibleUpdatePopUpImgUrl}
      onBtnPress={() => {
        // Tracked first, before the app hands over to the App Store.
        trackStep('BUTTON_PRESS');
        openAppStore();
      }}
    />
  );
}
