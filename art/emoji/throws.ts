/*
 * Picks the function that builds a throw's layers by the emoji's name and wraps the result in a
 * document with the common scene and length.
 */
import { documentOf } from '../lottieDocument';
import { balloon, egg, tomato } from './bursts';
import { type Corner, SCENE } from './flight';
import { flower, kudos, laddoo } from './gifts';
import { FRAMES } from './throwParts';
import { cannon, knife } from './weapons';

const THROWS = {
  tw_egg: egg,
  tw_tomato: tomato,
  tw_flower: flower,
  tw_knife: knife,
  tw_cannon: cannon,
  tw_balloon: balloon,
  tw_kudos: kudos,
  tw_laddoo: laddoo,
} as const;

/**
 * `Object.keys` returns plain strings, so the cast restores the exact names.
 */
export const throwNames = Object.keys(THROWS) as (keyof typeof THROWS)[];

export const throwFrom = (name: keyof typeof THROWS, from: Corner, to: Corner) =>
  documentOf({ name, ...SCENE, frames: FRAMES, layers: THROWS[name]({ from, to }) });
