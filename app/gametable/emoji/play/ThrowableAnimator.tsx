import { LottieView } from '@app/ui/LottieView';
import { StyleSheet, View } from 'react-native';
import { EmojiUtils } from '../EmojiUtils';
import { animatorFor, type PlayedProps } from './animatorFor';
import { OpponentEmoTypes } from './events';
import { usePlayback } from './usePlayback';

/** Plays the emojis that a player throws. The flight across the board is part of the animation. */
export const ThrowableAnimator = animatorFor(OpponentEmoTypes, ThrowableAnimation);

function ThrowableAnimation({ emoji, said, onAnimationFinish }: PlayedProps) {
  usePlayback(emoji, EmojiUtils.getEmojiDuration(emoji), onAnimationFinish);
  return (
    emoji.json && (
      <View
        accessible
        accessibilityLabel={said}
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
