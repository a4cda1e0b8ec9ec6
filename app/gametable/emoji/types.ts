import type { AnimationDocument } from '@device/views/animationPlayer';
import { twoWay } from '@platform/core/enumeration';

/** A `THROWABLE` flies to another player. The others are shown at the sender's card. */
export const EmojiType = twoWay({ SELF_MOJI: 1, THROWABLE: 2, STICKER: 3 });

export interface Emoji {
  id: string;
  type: number;
  /** The animation. Stickers have none. */
  json?: AnimationDocument;
  /** Name under which `SoundController` knows the sound. */
  sound?: string;
  preview?: { uri: string };
}

export type EmojiKey = Pick<Emoji, 'id' | 'type'>;
