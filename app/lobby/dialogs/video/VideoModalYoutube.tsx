import { trackInBothServices } from '@app/config/analytics';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { PopupWrap } from '@platform/ui/popups';
import PlatformVideoModal from '@platform/ui/video/VideoModal';
import { useState } from 'react';
import { CheckItOut } from './CheckItOut';

/**
 * Plays an online video. The button below it opens the feature that the video shows. `videoId` is a
 * key in the remote configuration. (`VideoModal` plays videos that are part of the app.)
 */
export default function VideoModalYoutube({
  onClose,
  info: { videoId, onCtaClick },
}: LobbyDialogProps<'VIDEO_MODAL_YT'>) {
  const [isLoaded, setLoaded] = useState(false);
  const report = (step: 'SHOW' | 'CTA_CLICK' | 'CLOSE_CLICK') => {
    const details = { videoName: videoId };
    trackInBothServices(`YT_VIDEO_MODAL_${step}`, details);
  };
  const renderCTA = () => (
    <CheckItOut
      isShown={isLoaded}
      onPress={() => {
        report('CTA_CLICK');
        onCtaClick?.();
        onClose();
      }}
    />
  );
  return (
    <PopupWrap>
      <PlatformVideoModal
        isSubcomponent
        data={{ videoId }}
        renderCTA={renderCTA}
        onVideoLoaded={() => {
          setLoaded(true);
          report('SHOW');
        }}
        onClose={() => {
          report('CLOSE_CLICK');
          onClose();
        }}
      />
    </PopupWrap>
  );
}
