import { useCallback, useEffect, useState } from 'react';
import { usePlayerPosition } from '../../player/seating';
import { ChatController, type EmojiEvent } from '../../protocol/ChatController';
import { getEmoji } from '../emojiStore';
import { type Emoji, EmojiType } from '../types';

/** Played at the sender's card, and across the board. */
export const SelfEmoTypes: readonly number[] = [EmojiType.SELF_MOJI, EmojiType.STICKER];
export const OpponentEmoTypes: readonly number[] = [EmojiType.THROWABLE];

/** The last event of these types that a player has sent, until it has been played. */
export function useEmoChatSubscriber(playerId: number, types: readonly number[]) {
  const [activeEmoChatEmoji, setActive] = useState<EmojiEvent | null>(null);
  useEffect(() => {
    const hub = ChatController.getInstance();
    const listener = (event: EmojiEvent) => {
      if (types.includes(event.emoji.type)) {
        // A copy: the same one again is another event.
        setActive({ ...event });
      }
    };
    hub.setEmojiEventSubscriber(playerId, listener);
    return () => hub.removeEmojiEventSubscriber(playerId, listener);
  }, [playerId, types]);

  const handleAnimationFinished = useCallback((isCancelled: boolean) => {
    if (!isCancelled) {
      setActive(null);
    }
  }, []);
  return { activeEmoChatEmoji, handleAnimationFinished };
}

/** What an event plays, with a number that tells one playing from the next. */
interface Playing {
  event: EmojiEvent;
  emoji: Emoji;
  run: number;
}

let runs = 0;

/** Nothing while the emoji is looked up, and for one that isn't known. */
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
