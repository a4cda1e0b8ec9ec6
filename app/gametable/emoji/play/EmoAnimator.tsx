/*
 * Plays an emoji or sticker once and moves, shrinks and fades it on the way. One shared value
 * serves as the clock from which the whole style is computed, and `usePlayback` gets the same
 * total time together with the finish callback.
 */
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { normalize } from '@platform/core/screen';
import { withTiming } from '@platform/ui/withTiming';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { EmojiUtils } from '../EmojiUtils';
import { EmojiType } from '../types';
import { animatorFor, type PlayedProps } from './animatorFor';
import { SelfEmoTypes } from './emojiEvents';
import { usePlayback } from './usePlayback';

/**
 * Milliseconds after which the emoji shrinks and moves down, because the main movement of its
 * animation is over.
 */
const SHRINK_AFTER_MS = 900;
const STEP_MS = 100;
const SMALL_SCALE = 0.75;
const MOVE_DOWN = 10;

/** Plays the emojis and stickers that a player sends, at that player's card. */
export const EmoAnimator = animatorFor(SelfEmoTypes, EmoAnimation);

/**
 * With a duration of 2000 ms, the emoji shrinks and moves down by 10 between 900 and 1000 ms.
 * Between 2000 and 2100 ms it fades out and moves down by another 10.
 */
function useSelfMojiAnimator({ emoji, onAnimationFinish }: PlayedProps) {
  const duration = EmojiUtils.getEmojiDuration(emoji);
  const total = duration + STEP_MS;
  const elapsed = useSharedValue(0);
  useEffect(() => {
    // Linear easing over `total` ms makes the value equal to the milliseconds elapsed.
    elapsed.set(withTiming(total, { duration: total, easing: Easing.linear }));
  }, [total, elapsed]);
  usePlayback(emoji, total, onAnimationFinish);
  return useAnimatedStyle(() => {
    const shrink = [SHRINK_AFTER_MS, SHRINK_AFTER_MS + STEP_MS];
    const end = [duration, total];
    // Without clamping, the values would run on outside their interval, so the emoji would start
    // off larger and shifted.
    const during = (times: number[], values: number[]) =>
      interpolate(elapsed.get(), times, values, Extrapolation.CLAMP);
    return {
      opacity: during(end, [1, 0]),
      transform: [
        { translateY: during(shrink, [0, MOVE_DOWN]) + during(end, [0, MOVE_DOWN]) },
        { scale: during(shrink, [1, SMALL_SCALE]) },
      ],
    };
  });
}

function EmoAnimation(played: PlayedProps) {
  const { type, json, preview } = played.emoji;
  const animatedStyle = useSelfMojiAnimator(played);
  // Only a self emoji plays its animation. Other types show their preview as a still image, but
  // move and fade in the same way.
  const isAnimated = type === EmojiType.SELF_MOJI;
  return (
    <Animated.View
      accessible
      accessibilityLabel={played.screenReaderLabel}
      accessibilityRole="image"
      style={[styles.spot, animatedStyle]}
    >
      {isAnimated && json && (
        <LottieView source={json} autoPlay loop={false} resizeMode="cover" style={styles.picture} />
      )}
      {!isAnimated && preview && (
        <Image source={preview} resizeMode="cover" style={styles.picture} />
      )}
    </Animated.View>
  );
}

const SIZE = 100;

const styles = StyleSheet.create({
  spot: { borderRadius: normalize(50) },
  picture: { width: SIZE, height: SIZE },
});
