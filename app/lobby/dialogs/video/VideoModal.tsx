/*
 * Joins a player, a button and analytics. Loading the video reveals the button and reports that
 * the dialog was shown. Every later report carries the progress last received from the player. The
 * button and the player's close control both end in `onClose`, but each reports its own step.
 */
import { trackInBothServices } from '@app/config/analytics';
import type { LobbyDialogProps } from '@app/store/dialogs';
import { ModalView } from '@app/ui/ModalView';
import { normalize, portraitHeight, SCREEN_WIDTH } from '@platform/core/screen';
import { PopupWrap } from '@platform/ui/popups';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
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
  // A ref, not state: only `report` reads it, so new progress needs no new render.
  const progress = useRef(0);
  const { top } = useSafeAreaInsets();
  const report = (step: 'SHOW' | 'CTA_CLICK' | 'CLOSE_CLICK') => {
    const details = { videoName: videoConfigName, videoProgress: progress.current };
    trackInBothServices(`VIDEO_MODAL_${step}`, details);
  };
  // With a `top` of 40, a `portraitHeight` of 800 and a scale of 1, the height allows (800 - 40 -
  // 96) * 9 / 16 = 373.5. On a screen 360 wide, the smaller limit of 352 wins. A name that isn't
  // in `videoFiles` gives an undefined source, not an exception.
  return (
    <PopupWrap>
      <ModalView backdropOpacity={0.85} containerStyle={[styles.content, { top }]}>
        <View>
          <VideoPlayer
            alertLowVolume
            containerStyle={[styles.player, { width: widthBelow(top) }]}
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
              // Reports first, then runs the optional action, and closes the dialog last.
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

/** Returns the video's width. Leaves room for the camera and the button, even on a low screen. */
const widthBelow = (top: number) =>
  Math.min(SCREEN_WIDTH - normalize(8), ((portraitHeight - top - normalize(96)) * 9) / 16);

const styles = StyleSheet.create({
  player: { alignSelf: 'center' },
  content: { justifyContent: 'center', paddingHorizontal: normalize(4) },
});
