import { FeaturePopup } from '@platform/ui/featurePopup/FeaturePopup';
import { useEffect, useState } from 'react';
import { CodePushProvider } from '../CodePushProvider';
import type { PopupData } from './releaseNotes';

interface Props extends PopupData {
  closable?: boolean;
  onClose?: () => void;
}

/** Leads from a release that is offered, or here already, to the restart that brings it. */
export default function CodePushUpdatePopup({ closable = true, onClose, ...data }: Props) {
  const [status, setStatus] = useState(CodePushProvider.getDownloadStatus);
  // Of a download that nobody has asked for, nobody need hear that it failed.
  const [isAsked, setAsked] = useState(false);
  const [progress, setProgress] = useState(CodePushProvider.getDownloadProgress);
  useEffect(() => {
    CodePushProvider.addDownloadListeners(setProgress, setStatus);
    return () => CodePushProvider.clearDownloadListeners();
  }, []);

  const isHere = status === 'completed';
  function goOn(): void {
    if (isHere) {
      CodePushProvider.restartApp();
    } else {
      setAsked(true);
      void CodePushProvider.downloadPackage();
    }
  }
  return (
    <FeaturePopup
      buttonText={isHere ? 'Restart Now' : 'Install Now'}
      highlights={data.highlights}
      imgUrl={data.imageUrl}
      installFailed={isAsked && status === 'failed'}
      onBtnPress={goOn}
      onClose={closable ? onClose : undefined}
      popupTitle={data.title}
      progress={progress}
      showCrossButton={closable}
      showLoader={status === 'inProgress'}
      updateHeader={data.header}
      updateMessage={(isHere && data.restartMessage) || data.message}
    />
  );
}
