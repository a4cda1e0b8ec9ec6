/*
 * Plays one portrait video with a progress bar, one button for play, pause or replay, and an
 * optional close button. The events of the video view drive the rest: loading swaps the spinner
 * for the controls and permits the volume check, and each progress report becomes a per cent that
 * feeds the bar, the parent and the choice of the button's icon. The button acts back on the view
 * through the paused state, and through the ref when the video is replayed.
 */
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { getMediaVolume } from '@device/sound/mediaVolume';
import { type VideoHandle, VideoView, type VideoViewProps } from '@device/views/VideoView';
import { normalize } from '@platform/core/screen';
import { CloseButton } from '@platform/ui/CloseIcon';
import { LineIcon, type LineIconName } from '@platform/ui/LineIcon';
import { withTiming } from '@platform/ui/withTiming';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  FadeIn,
  FadeOut,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { progressOf } from './videoFiles';

/** Below this volume, a notice asks the player to turn up the sound. */
const MIN_AUDIBLE_VOLUME = 0.4;
const NOTICE_MS = 2000;

interface Props {
  /**
   * Without a source no video view is mounted, so no load event comes and the spinner stays on the
   * screen.
   */
  videoSource?: VideoViewProps['source'];
  onLoaded?: () => void;
  /** Receives how much of the video has been played, in per cent. */
  onProgress?: (progress: number) => void;
  onClose?: () => void;
  alertLowVolume?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Video in portrait format, with its own controls. */
export function VideoPlayer({
  videoSource,
  onLoaded,
  onProgress,
  onClose,
  alertLowVolume = false,
  containerStyle,
}: Props) {
  const [isLoaded, setLoaded] = useState(false);
  const [progress, setProgress] = useState(0);
  const [isPaused, setPaused] = useState(false);
  // The check waits for the load, so that the short time of the notice is not spent behind the
  // spinner.
  const isQuiet = useLowVolume(isLoaded && alertLowVolume);
  const video = useRef<VideoHandle>(null);
  const replay = () => {
    video.current?.seek(0);
    // Leaves 100 at once, so the button drops its Replay face without waiting for the next
    // progress report.
    setProgress(0);
    setPaused(true);
  };
  return (
    <View style={[styles.box, containerStyle]}>
      {!isLoaded && (
        <ActivityIndicator color={COLORS.White} size="large" style={StyleSheet.absoluteFill} />
      )}
      {videoSource !== undefined && (
        <VideoView
          ref={video}
          source={videoSource}
          isPaused={isPaused}
          onLoad={() => {
            setLoaded(true);
            onLoaded?.();
          }}
          onProgress={(time, duration) => {
            // A duration of 0 gives 0, and 5 of 20 seconds gives 25. The result is rounded and
            // capped at 100, which is why `progress === 100` can mark the end: 19.95 of 20 seconds
            // already counts as 100.
            const reached = progressOf(time, duration);
            setProgress(reached);
            onProgress?.(reached);
          }}
          style={StyleSheet.absoluteFill}
        />
      )}
      {isQuiet && (
        <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.notice}>
          <LineIcon name="volume" size={28} />
          <Text fontSize={16} weight="semibold" flex={1}>
            Please turn up the volume to enjoy the full experience
          </Text>
        </Animated.View>
      )}
      {isLoaded && (
        <>
          <VideoProgress progress={progress} />
          <VideoControls
            ended={progress === 100}
            paused={isPaused}
            onChange={setPaused}
            onReplay={replay}
          />
        </>
      )}
      {onClose && (
        <Animated.View entering={FadeIn.duration(1000)} style={styles.close}>
          <CloseButton onPress={onClose} size={normalize(32)} />
        </Animated.View>
      )}
    </View>
  );
}

/**
 * Reads the volume once each time `shouldCheck` becomes true; a later change of the volume goes
 * unnoticed.
 */
function useLowVolume(shouldCheck: boolean): boolean {
  const [isQuiet, setQuiet] = useState(false);
  useEffect(() => {
    if (!shouldCheck) {
      return;
    }
    let timer: ReturnType<typeof setTimeout> | undefined;
    // The read may finish after the cleanup. The flag then keeps it from setting state and from
    // starting a timer that nothing would clear.
    let isMounted = true;
    const read = async () => {
      // A failed read becomes undefined and shows no notice. The comparison below is strict, so a
      // volume of exactly 0.4 shows none either.
      const volume = await getMediaVolume().catch(() => undefined);
      if (isMounted && volume !== undefined && volume < MIN_AUDIBLE_VOLUME) {
        setQuiet(true);
        timer = setTimeout(() => setQuiet(false), NOTICE_MS);
      }
    };
    void read();
    return () => {
      isMounted = false;
      // The timer is still undefined if no notice was shown, which `clearTimeout` accepts.
      clearTimeout(timer);
    };
  }, [shouldCheck]);
  return isQuiet;
}

function VideoProgress({ progress = 0 }: { progress?: number }) {
  const shown = useSharedValue(0);
  useEffect(() => {
    // Each new per cent starts a one-second animation towards it, so the bar glides between the
    // reports. The shared value changes the width without rendering the component again.
    shown.set(withTiming(progress, { duration: 1000 }));
  }, [shown, progress]);
  const bar = useAnimatedStyle(() => ({ width: `${shown.get()}%` }));
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.bar, bar]} />
    </View>
  );
}

interface ControlsProps {
  paused?: boolean;
  ended?: boolean;
  onChange: (isPaused: boolean) => void;
  onReplay: () => void;
}

function VideoControls({ paused = false, ended = false, onChange, onReplay }: ControlsProps) {
  // The end wins over the paused state: at 100 per cent the button offers Replay whether or not
  // the video is paused. `onPress` below tests `ended` first as well, so icon, label and action
  // agree.
  const [icon, label]: [LineIconName, string] = ended
    ? ['reload', 'Replay']
    : paused
      ? ['player-play', 'Play']
      : ['player-pause', 'Pause'];
  return (
    <TouchableView
      accessibilityLabel={label}
      hitSlop={normalize(10)}
      onPress={() => (ended ? onReplay() : onChange(!paused))}
      style={styles.control}
    >
      <LineIcon name={icon} size={26} />
    </TouchableView>
  );
}

const styles = StyleSheet.create({
  box: {
    width: '100%',
    aspectRatio: 9 / 16,
    borderRadius: normalize(12),
    overflow: 'hidden',
    backgroundColor: COLORS.Black5,
  },
  notice: {
    position: 'absolute',
    bottom: normalize(112),
    left: normalize(16),
    right: normalize(16),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    padding: normalize(12),
    borderRadius: normalize(12),
    backgroundColor: COLORS.Black7,
  },
  track: {
    position: 'absolute',
    top: 0,
    width: '100%',
    height: normalize(4),
    backgroundColor: COLORS.White2,
  },
  bar: { height: '100%', backgroundColor: COLORS.White, opacity: 0.4 },
  control: { position: 'absolute', bottom: normalize(12), alignSelf: 'center', opacity: 0.6 },
  close: { position: 'absolute', top: normalize(12), right: normalize(12) },
});
