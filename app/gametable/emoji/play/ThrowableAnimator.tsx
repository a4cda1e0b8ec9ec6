import { LottieView } from '@app/ui/LottieView';
import { StyleSheet, View } from 'react-native';
import { EmojiUtils } from '../EmojiUtils';
import type { Emoji } from '../types';
import { OpponentEmoTypes, useEmoChatAnimationHook, useEmoChatSubscriber } from './events';
import { usePlayback, useSaid } from './usePlayback';

/** What a player throws. Its way across the board is part of the animation. */
export function ThrowableAnimator({ playerId }: { playerId: number }) {
  const { activeEmoChatEmoji, handleAnimationFinished } = useEmoChatSubscriber(
    playerId,
    OpponentEmoTypes,
  );
  const playing = useEmoChatAnimationHook(activeEmoChatEmoji);
  return (
    playing && (
      <ThrowableAnimation
        key={playing.run}
        playerId={playerId}
        emoji={playing.emoji}
        onAnimationFinish={handleAnimationFinished}
      />
    )
  );
}

interface Props {
  playerId: number;
  emoji: Emoji;
  onAnimationFinish: (isCancelled: boolean) => void;
}

function ThrowableAnimation({ playerId, emoji, onAnimationFinish }: Props) {
  const said = useSaid(playerId, emoji);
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
