import { rootStore } from '@app/store/rootStore';
import { Quadrant } from '../vocabulary';
import type { Emoji } from './types';

const DEFAULT_FRAMES = 72;
const DEFAULT_RATE = 24;

/** The archive counts the places as they are read, the table clockwise from the home player. */
const PLACES: Readonly<Record<number, number | undefined>> = {
  1: Quadrant.TL,
  2: Quadrant.TR,
  3: Quadrant.BL,
  4: Quadrant.BR,
};

export const EmojiUtils = {
  areAssetsDownloaded: () => typeof rootStore.getState().assetStore.EMOJI !== 'string',

  /** In milliseconds. */
  getEmojiDuration(emoji?: Pick<Emoji, 'json'> | null): number {
    if (!emoji) {
      return 0;
    }
    const { op, fr } = emoji.json ?? {};
    return ((op || DEFAULT_FRAMES) / (fr || DEFAULT_RATE)) * 1000;
  },

  /** All files of an emoji begin with it: "tw_egg" for "tw_egg_1_3.json". */
  getEmojiTagFromAssetName(fileName: string): string {
    return (
      /^[^_]*_[^_]*(?=_)/.exec(fileName)?.[0] ?? /^[^_]*_[^.]*/.exec(fileName)?.[0] ?? fileName
    );
  },

  /** For those who can't see it: "egg" for "tw_egg_default". */
  nameOf: ({ id }: Pick<Emoji, 'id'>) => id.split('_')[1] ?? id,

  LSToLCMap: (place: number) => PLACES[place] ?? 0,
};
