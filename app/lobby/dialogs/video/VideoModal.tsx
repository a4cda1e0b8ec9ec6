import { trackInBothServices } from '@app/config/analytics';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { ModalView } from '@app/ui/ModalView';
import { normalize, portraitHeight, SCREEN_WIDTH } from '@platform/core/screen';
import { PopupWrap } from '@platform/ui/popups';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckItOut } from './CheckItOut';
import { VideoPlayer } from './VideoPlayer';
import { videoFiles } from './videoFiles';

/**
 * Plays a video that is part of the app. The button below it opens the feature that the video
 * shows.
 */
export default function VideoModal({
  onClose,
  info: { videoConfigName = '', onCtaClick },
}: LobbyDialogProps<'VIDEO_MODAL'>) {
  const [isLoaded, setLoaded] = useState(false);
  const progress = useRef(0);
  const report = (step: 'SHOW' | 'CTA_CLICK' | 'CLOSE_CLICK') => {
    const details = { videoName: videoConfigName, videoProgress: progress.current };
    trackInBothServices(`VIDEO_MODAL_${step}`, details);
  };
  return (
    <PopupWrap>
      <ModalView backdropOpacity={0.85} containerStyle={styles.content}>
        <View>
          <VideoPlayer
            alertLowVolume
            containerStyle={styles.player}
            videoSource={videoFiles[videoConfigName]?.videoSource}
            onLoaded={() => {
              setLoaded(true);
              report('SHOW');
            }}
            onProgress={(reached) => {
              progress.current = reached;
            }}
            onClose={() => {
              report('CLOSE_CLICK');
              onClose();
            }}
          />
          <CheckItOut
            isShown={isLoaded}
            onPress={() => {
              report('CTA_CLICK');
              onCtaClick?.();
              onClose();
            }}
          />
        </View>
      </ModalView>
    </PopupWrap>
  );
}

/** Leaves room for the button below the video, even on a low screen. */
const WIDTH = Math.min(SCREEN_WIDTH - normalize(8), ((portraitHeight - normalize(96)) * 9) / 16);

const styles = StyleSheet.create({
  player: { width: WIDTH, alignSelf: 'center' },
  content: { top: 0, justifyContent: 'center', paddingHorizontal: normalize(4) },
});
