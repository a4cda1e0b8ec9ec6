import { ChatMessageType } from '@app/protocol/table/vocabulary';
import { createEventChannel } from '@device/tools/eventChannel';
import { sendChatAction } from './actions';

export interface EmojiEvent {
  fromPlayerId: number;
  emoji: { id: string; type: number };
  /** Only a thrown emoji has a target. */
  toPlayerId: number | null;
}

type Subscriber = (event: EmojiEvent) => void;

/** Passes emojis to the views of the players who sent them, both own emojis and received ones. */
export class ChatController {
  private static instance?: ChatController;
  private static readonly MAX_EMO_CHAT_RECEIVERS = 99;
  private readonly channel = createEventChannel<Record<string, EmojiEvent>>(
    ChatController.MAX_EMO_CHAT_RECEIVERS,
  );

  getEmoChatEventId(playerId: number | string): string {
    return `EMOJI_EVENT_${playerId}`;
  }

  /** Shows the emoji on this table. With `send`, it is also sent to the other players. */
  emitEmoChatEvent(event: EmojiEvent, send = false): void {
    this.channel.emit(this.getEmoChatEventId(event.fromPlayerId), event);
    if (send) {
      sendChatAction({ type: ChatMessageType.EMOJI, msg: JSON.stringify(event) });
    }
  }

  setEmojiEventSubscriber(playerId: number | string, listener: Subscriber): void {
    this.channel.on(this.getEmoChatEventId(playerId), listener);
  }

  removeEmojiEventSubscriber(playerId: number | string, listener: Subscriber): void {
    this.channel.removeListener(this.getEmoChatEventId(playerId), listener);
  }

  static getInstance(): ChatController {
    ChatController.instance ??= new ChatController();
    return ChatController.instance;
  }
}
