import { useAppSelector } from '@app/store/rootStore';
import type { ComponentType } from 'react';
import { EmojiUtils } from '../EmojiUtils';
import type { Emoji } from '../types';
import { useEmoChatAnimationHook, useEmoChatSubscriber } from './events';

export interface PlayedProps {
  emoji: Emoji;
  /** Who says what, for those who can't see it. */
  said: string;
  /** With true when it was cut short. */
  onAnimationFinish: (isCancelled: boolean) => void;
}

/** Plays what a player sends of these types, the last one in place of the one before. */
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
          said={`${name}: ${EmojiUtils.nameOf(playing.emoji)}`}
          onAnimationFinish={(isCancelled) =>
            // While the next one is still looked up, the last one's end doesn't concern it.
            handleAnimationFinished(isCancelled || playing.event !== activeEmoChatEmoji)
          }
        />
      )
    );
  };
}
