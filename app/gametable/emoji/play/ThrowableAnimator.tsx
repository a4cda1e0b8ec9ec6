/*
 * Stretches a thrown emoji's animation over its whole parent, while `animatorFor` decides which
 * event is playing and `usePlayback` handles the sound and the end.
 */
import { LottieView } from '@app/ui/LottieView';
import { StyleSheet, View } from 'react-native';
import { EmojiUtils } from '../EmojiUtils';
import { animatorFor, type PlayedProps } from './animatorFor';
import { OpponentEmoTypes } from './emojiEvents';
import { usePlayback } from './usePlayback';

/** Plays the emojis that a player throws. The flight across the board is part of the animation. */
export const ThrowableAnimator = animatorFor(OpponentEmoTypes, ThrowableAnimation);

/**
 * A function declaration, because `ThrowableAnimator` uses it above while the module loads; a
 * `const` would not be initialised yet.
 */
function ThrowableAnimation({ emoji, screenReaderLabel, onAnimationFinish }: PlayedProps) {
  // The timer ends the emoji, not `LottieView`, so one without `json` draws nothing but still
  // finishes.
  usePlayback(emoji, EmojiUtils.getEmojiDuration(emoji), onAnimationFinish);
  return (
    emoji.json && (
      <View
        accessible
        accessibilityLabel={screenReaderLabel}
        accessibilityRole="image"
        style={StyleSheet.absoluteFill}
      >
        <LottieView
          source={emoji.json}
          autoPlay
          loop={false}
          resizeMode="cover"
          style={StyleSheet.absoluteFill}
        />
      </View>
    )
  );
}
