/*
 * Shows a video chosen by name from `videoConfigs` and stops it at the end of each step. Progress
 * reports are compared with the end of the current step; reaching it pauses the video, and the
 * pause brings up the button. A press moves on to the next step and resumes or, on the last step,
 * closes the dialog.
 */
import type { LobbyDialogProps } from '@app/store/dialogs';
import { BouncyButton } from '@app/ui/BouncyButton';
import { BouncyButtonType } from '@app/ui/buttonColors';
import { ModalView } from '@app/ui/ModalView';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { VideoView } from '@device/views/VideoView';
import { normalize } from '@platform/core/screen';
import { debouncedFuntion } from '@platform/core/utils/presses';
import { CloseButton } from '@platform/ui/CloseIcon';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { endOfStep, isLastStep, videoConfigs } from './videoFiles';

/** Video that pauses after each step until the player presses the button. */
export default function VideoStepsFlowModal({
  onClose,
  info: { videoConfigName = '', onComplete },
}: LobbyDialogProps<'VIDEO_STEPS_FLOW'>) {
  // An unknown name gives no source and no steps: the spinner stays, and the close button is the
  // way out.
  const { videoSource, steps = [] } = videoConfigs[videoConfigName] ?? {};
  const { top } = useSafeAreaInsets();
  const [step, setStep] = useState(0);
  const [isPaused, setPaused] = useState(false);
  const [isLoaded, setLoaded] = useState(false);
  // Created once in the state initialiser, so that the debounce keeps its memory of earlier
  // presses across renders. It would see an outdated `step`, hence the updater function.
  const [playNextStep] = useState(() =>
    debouncedFuntion(() => {
      setStep((current) => current + 1);
      setPaused(false);
    }, 500),
  );
  // Runs for an early close too, so `onComplete` does not prove that the video was watched to its
  // end.
  const complete = () => {
    onClose();
    onComplete?.();
  };
  const isLast = isLastStep(steps, step);
  const label = isLast ? 'Start Game' : 'Next';
  return (
    <ModalView containerStyle={styles.screen}>
      {!isLoaded && (
        <ActivityIndicator color={COLORS.White} size="large" style={StyleSheet.absoluteFill} />
      )}
      {videoSource !== undefined && (
        <VideoView
          source={videoSource}
          isPaused={isPaused}
          onLoad={() => setLoaded(true)}
          onProgress={(time) => {
            // With steps 0, 5, 10 and 15, step 0 pauses at 5 seconds. The step must advance when
            // the video resumes, or the next report would pause it again.
            if (time >= endOfStep(steps, step)) {
              setPaused(true);
            }
          }}
          style={StyleSheet.absoluteFill}
        />
      )}
      {isPaused && (
        <Animated.View entering={FadeIn.duration(500)} style={styles.button}>
          <BouncyButton
            accessibilityLabel={label}
            buttonType={isLast ? BouncyButtonType.GREEN_BLACK : BouncyButtonType.WHITE_BLACK}
            onPress={isLast ? complete : playNextStep}
          >
            <Text fontSize={18} weight="semibold" color={isLast ? COLORS.White : COLORS.Black}>
              {label}
            </Text>
          </BouncyButton>
        </Animated.View>
      )}
      <Animated.View
        entering={FadeIn.duration(1000).delay(2500)}
        style={[styles.close, { top: top + normalize(16) }]}
      >
        <CloseButton onPress={complete} size={normalize(32)} />
      </Animated.View>
    </ModalView>
  );
}

const styles = StyleSheet.create({
  screen: { top: 0, backgroundColor: COLORS.Black },
  button: { position: 'absolute', right: normalize(20), bottom: normalize(34) },
  close: { position: 'absolute', right: normalize(16) },
});
