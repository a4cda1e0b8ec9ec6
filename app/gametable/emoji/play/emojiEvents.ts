import { useCallback, useEffect, useState } from 'react';
import { usePlayerPosition } from '../../player/seating';
import { ChatController, type EmojiEvent } from '../../protocol/ChatController';
import { getEmoji } from '../emojiStore';
import { type Emoji, EmojiType } from '../types';

/** Emoji types that are shown at the sender's card. */
export const SelfEmoTypes: readonly number[] = [EmojiType.SELF_MOJI, EmojiType.STICKER];
/** Emoji types that fly from the sender to another player. */
export const OpponentEmoTypes: readonly number[] = [EmojiType.THROWABLE];

/** Returns the last emoji of these types that a player has sent, until it has been played. */
export function useEmoChatSubscriber(playerId: number, types: readonly number[]) {
  const [activeEmoChatEmoji, setActive] = useState<EmojiEvent | null>(null);
  useEffect(() => {
    const controller = ChatController.getInstance();
    const listener = (event: EmojiEvent) => {
      if (types.includes(event.emoji.type)) {
        // A copy, so that React also notices the same event a second time.
        setActive({ ...event });
      }
    };
    controller.setEmojiEventSubscriber(playerId, listener);
    return () => controller.removeEmojiEventSubscriber(playerId, listener);
  }, [playerId, types]);

  const handleAnimationFinished = useCallback((isCancelled: boolean) => {
    if (!isCancelled) {
      setActive(null);
    }
  }, []);
  return { activeEmoChatEmoji, handleAnimationFinished };
}

/** An emoji that is being played. `run` differs each time, even for the same emoji. */
interface Playing {
  event: EmojiEvent;
  emoji: Emoji;
  run: number;
}

let runs = 0;

/**
 * Loads the animation for an event. Returns the previous animation until it is loaded, and null for
 * unknown emojis.
 */
export function useEmoChatAnimationHook(event: EmojiEvent | null): Playing | null {
  const { playerQuadrant: from } = usePlayerPosition(event?.fromPlayerId ?? 0);
  const { playerQuadrant: to } = usePlayerPosition(event?.toPlayerId ?? 0);
  const [playing, setPlaying] = useState<Playing | null>(null);
  useEffect(() => {
    if (!event) {
      setPlaying(null);
      return;
    }
    let isMounted = true;
    const play = (emoji?: Emoji) => {
      if (isMounted) {
        runs += 1;
        setPlaying(emoji ? { event, emoji, run: runs } : null);
      }
    };
    getEmoji(event.emoji, from, to).then(play, () => play());
    return () => {
      isMounted = false;
    };
  }, [event, from, to]);
  return playing;
}
