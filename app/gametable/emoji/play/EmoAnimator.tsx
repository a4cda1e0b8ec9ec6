import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { normalize } from '@platform/core/screen';
import { withTiming } from '@platform/ui/withTiming';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
} from 'react-native-reanimated';
import { EmojiUtils } from '../EmojiUtils';
import { EmojiType } from '../types';
import { animatorFor, type PlayedProps } from './animatorFor';
import { SelfEmoTypes } from './emojiEvents';
import { usePlayback } from './usePlayback';

/** After this time the main movement of an emoji is over, and the emoji shrinks and moves down. */
const SHRINK_AFTER_MS = 900;
const STEP = { duration: 100 };
const SMALL_SCALE = 0.75;
const MOVE_DOWN = 10;

/** Plays the emojis and stickers that a player sends, at that player's card. */
export const EmoAnimator = animatorFor(SelfEmoTypes, EmoAnimation);

function useSelfMojiAnimator({ emoji, onAnimationFinish }: PlayedProps) {
  const duration = EmojiUtils.getEmojiDuration(emoji);
  const scale = useSharedValue(1);
  const offset = useSharedValue(0);
  const opacity = useSharedValue(1);
  useEffect(() => {
    const rest = Math.max(0, duration - SHRINK_AFTER_MS - STEP.duration);
    scale.set(withDelay(SHRINK_AFTER_MS, withTiming(SMALL_SCALE, STEP)));
    offset.set(
      withSequence(
        withDelay(SHRINK_AFTER_MS, withTiming(MOVE_DOWN, STEP)),
        withDelay(rest, withTiming(2 * MOVE_DOWN, STEP)),
      ),
    );
    opacity.set(withDelay(duration, withTiming(0, STEP)));
  }, [duration, scale, offset, opacity]);
  usePlayback(emoji, duration + STEP.duration, onAnimationFinish);
  return useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateY: offset.get() }, { scale: scale.get() }],
  }));
}

function EmoAnimation(played: PlayedProps) {
  const { type, json, preview } = played.emoji;
  const animatedStyle = useSelfMojiAnimator(played);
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
