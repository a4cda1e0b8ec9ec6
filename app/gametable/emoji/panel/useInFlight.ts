import { noop } from '@platform/core/store';
import { useEffect, useState } from 'react';
import { ChatController, type EmojiEvent } from '../../protocol/ChatController';
import { EmojiUtils } from '../EmojiUtils';
import { getEmoji } from '../emojiStore';
import { EmojiType } from '../types';

/** While something that the home player threw is on its way to this player. */
export function useInFlight(playerId: number, homePlayerId: number): boolean {
  const [duration, setDuration] = useState(0);
  useEffect(() => {
    const hub = ChatController.getInstance();
    let isHere = true;
    const listener = ({ emoji, toPlayerId }: EmojiEvent) => {
      if (emoji.type === EmojiType.THROWABLE && toPlayerId === playerId) {
        getEmoji(emoji).then(
          (found) => isHere && setDuration(EmojiUtils.getEmojiDuration(found)),
          noop,
        );
      }
    };
    hub.setEmojiEventSubscriber(homePlayerId, listener);
    return () => {
      isHere = false;
      hub.removeEmojiEventSubscriber(homePlayerId, listener);
    };
  }, [playerId, homePlayerId]);
  useEffect(() => {
    if (duration > 0) {
      const landed = setTimeout(() => setDuration(0), duration);
      return () => clearTimeout(landed);
    }
  }, [duration]);
  return duration > 0;
}
