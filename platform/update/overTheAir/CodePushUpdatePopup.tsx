import { FeaturePopup } from '@platform/ui/featurePopup/FeaturePopup';
import { useEffect, useState } from 'react';
import { CodePushProvider } from '../CodePushProvider';
import type { PopupData } from './releaseNotes';

interface Props extends PopupData {
  closable?: boolean;
  onClose?: () => void;
}

/**
 * Offers a new release of the app's code. The button downloads the release or, if that is done,
 * restarts the app with it.
 */
export default function CodePushUpdatePopup({ closable = true, onClose, ...data }: Props) {
  const [status, setStatus] = useState(CodePushProvider.getDownloadStatus);
  // A failed download is shown only if the player has started it.
  const [isStartedByPlayer, setStartedByPlayer] = useState(false);
  const [progress, setProgress] = useState(CodePushProvider.getDownloadProgress);
  useEffect(() => {
    CodePushProvider.addDownloadListeners(setProgress, setStatus);
    return () => CodePushProvider.clearDownloadListeners();
  }, []);

  const isDownloaded = status === 'completed';
  function downloadOrRestart(): void {
    if (isDownloaded) {
      CodePushProvider.restartApp();
    } else {
      setStartedByPlayer(true);
      void CodePushProvider.downloadPackage();
    }
  }
  return (
    <FeaturePopup
      buttonText={isDownloaded ? 'Restart Now' : 'Install Now'}
      highlights={data.highlights}
      imgUrl={data.imageUrl}
      installFailed={isStartedByPlayer && status === 'failed'}
      onBtnPress={downloadOrRestart}
      onClose={closable ? onClose : undefined}
      popupTitle={data.title}
      progress={progress}
      showCrossButton={closable}
      showLoader={status === 'inProgress'}
      updateHeader={data.header}
      updateMessage={(isDownloaded && data.restartMessage) || data.message}
    />
  );
}
