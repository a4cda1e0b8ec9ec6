import { rootStore } from '@app/store/rootStore';
import { Quadrant } from '../vocabulary';
import type { Emoji } from './types';

const DEFAULT_FRAMES = 72;
const DEFAULT_FRAMES_PER_SECOND = 24;

/**
 * The table's quadrants, by the corner numbers in the names of emoji files. The file names count
 * row by row from the top left, the table clockwise from the bottom left.
 */
const QUADRANT_BY_CORNER: Readonly<Record<number, number | undefined>> = {
  1: Quadrant.TL,
  2: Quadrant.TR,
  3: Quadrant.BL,
  4: Quadrant.BR,
};

export const EmojiUtils = {
  areAssetsDownloaded: () => typeof rootStore.getState().assetStore.EMOJI !== 'string',

  /** Returns the length of the animation in milliseconds. */
  getEmojiDuration(emoji?: Pick<Emoji, 'json'> | null): number {
    if (!emoji) {
      return 0;
    }
    const { op, fr } = emoji.json ?? {};
    return ((op || DEFAULT_FRAMES) / (fr || DEFAULT_FRAMES_PER_SECOND)) * 1000;
  },

  /** Returns the tag that starts all file names of an emoji: "tw_egg" for "tw_egg_1_3.json". */
  getEmojiTagFromAssetName(fileName: string): string {
    return (
      /^[^_]*_[^_]*(?=_)/.exec(fileName)?.[0] ?? /^[^_]*_[^.]*/.exec(fileName)?.[0] ?? fileName
    );
  },

  /** Returns the name for screen readers: "egg" for "tw_egg_default". */
  nameOf: ({ id }: Pick<Emoji, 'id'>) => id.split('_')[1] ?? id,

  /** Returns the quadrant for a corner number in an animation's file name. */
  LSToLCMap: (corner: number) => QUADRANT_BY_CORNER[corner] ?? 0,
};
