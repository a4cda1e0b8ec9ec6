import { useAppSelector } from '@app/store/rootStore';
import type { ComponentType } from 'react';
import { EmojiUtils } from '../EmojiUtils';
import type { Emoji } from '../types';
import { useEmoChatAnimationHook, useEmoChatSubscriber } from './emojiEvents';

export interface PlayedProps {
  emoji: Emoji;
  /** Sender and emoji, for screen readers. */
  screenReaderLabel: string;
  /** Called when the time of the animation is over. The emoji is kept if `isCancelled` is true. */
  onAnimationFinish: (isCancelled: boolean) => void;
}

/**
 * Creates a component that plays a player's emojis of these types. A new emoji replaces the one
 * that is being played.
 */
export function animatorFor(types: readonly number[], Animation: ComponentType<PlayedProps>) {
  return function Animator({ playerId }: { playerId: number }) {
    const { activeEmoChatEmoji, handleAnimationFinished } = useEmoChatSubscriber(playerId, types);
    const playing = useEmoChatAnimationHook(activeEmoChatEmoji);
    const name = useAppSelector(({ gameTable }) => gameTable.players[playerId]?.name ?? '');
    return (
      playing && (
        <Animation
          key={playing.run}
          emoji={playing.emoji}
          screenReaderLabel={`${name}: ${EmojiUtils.nameOf(playing.emoji)}`}
          onAnimationFinish={(isCancelled) =>
            // If the next emoji is already loading, the end of this one must not remove it.
            handleAnimationFinished(isCancelled || playing.event !== activeEmoChatEmoji)
          }
        />
      )
    );
  };
}
