/*
 * Tracks a throw by the length of its animation: the home player's emoji event sets a duration,
 * and a timer sets it back to 0.
 */
import { noop } from '@platform/core/store';
import { useEffect, useState } from 'react';
import { ChatController, type EmojiEvent } from '../../protocol/ChatController';
import { EmojiUtils } from '../EmojiUtils';
import { getEmoji } from '../emojiStore';
import { EmojiType } from '../types';

/** Returns whether an emoji that the home player has thrown is still flying to this player. */
export function useInFlight(playerId: number, homePlayerId: number): boolean {
  const [duration, setDuration] = useState(0);
  useEffect(() => {
    const controller = ChatController.getInstance();
    let isMounted = true;
    const listener = ({ emoji, toPlayerId }: EmojiEvent) => {
      if (emoji.type === EmojiType.THROWABLE && toPlayerId === playerId) {
        // The default animation supplies the duration, as no quadrants are passed. The lookup is
        // asynchronous, so its result is dropped after unmounting or a change of player.
        getEmoji(emoji).then(
          (found) => isMounted && setDuration(EmojiUtils.getEmojiDuration(found)),
          noop,
        );
      }
    };
    controller.setEmojiEventSubscriber(homePlayerId, listener);
    // Removal needs the same listener function that was registered.
    return () => {
      isMounted = false;
      controller.removeEmojiEventSubscriber(homePlayerId, listener);
    };
  }, [playerId, homePlayerId]);
  useEffect(() => {
    if (duration > 0) {
      const landed = setTimeout(() => setDuration(0), duration);
      // A new duration or an unmount cancels the old timer.
      return () => clearTimeout(landed);
    }
  }, [duration]);
  return duration > 0;
}
