import { getPlatformState } from '@platform/core/store';
import { FeaturePopup } from '@platform/ui/featurePopup/FeaturePopup';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { INSTALL_STATES } from '../constants';
import { trackUpdate, trackUpdateEngagement } from '../events';
import { openAppStore, updateConfigOf } from '../store/storePage';

function report(step: 'SHOWN' | 'BUTTON_PRESS'): void {
  const { userId } = getPlatformState().authStore;
  trackUpdate(`MPF_SERVER_UPDATE_${step}_IOS`, { userId });
  trackUpdateEngagement(`SERVER_UPDATE_${step}_IOS`, { user_id: userId });
}

/** The server no longer speaks this version: the App Store has another. */
export default function ServerUpdateIos() {
  const config = useSelector(updateConfigOf);
  useEffect(() => report('SHOWN'), []);
  return (
    <FeaturePopup
      buttonText={INSTALL_STATES.UPDATE}
      highlights={config.flexibleUpdateHighlights}
      imgUrl={config.flexibleUpdatePopUpImgUrl}
      onBtnPress={() => {
        report('BUTTON_PRESS');
        openAppStore();
      }}
    />
  );
}
