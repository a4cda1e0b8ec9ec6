import type { AnimationDocument } from '@device/views/animationPlayer';
import { twoWay } from '@platform/core/enumeration';

export const EmojiType = twoWay({ SELF_MOJI: 1, THROWABLE: 2, STICKER: 3 });

export interface Emoji {
  id: string;
  type: number;
  /** A sticker has none. */
  json?: AnimationDocument;
  /** The name of its sound. */
  sound?: string;
  preview?: { uri: string };
}

export type EmojiKey = Pick<Emoji, 'id' | 'type'>;
