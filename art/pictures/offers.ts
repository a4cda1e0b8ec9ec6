/*
 * Composes the artwork for promotional banners and mission tasks as SVG drawings, from shared
 * pieces, coins and badges. An entry of OFFERS carries words, two colours and a function that
 * draws its illustration; banner lays these out for a given size. The table runs through banner
 * twice, once for the strip and once for the taller list, so a change to an entry shows in both
 * unless the entry is left out of the strip. The exported records are filled while the module
 * loads, so the helpers must stand above them. Within a picture, later arguments are painted over
 * earlier ones.
 */
import { markPattern } from '../backdrops';
import { tickBadge } from '../badges';
import { outline } from '../icons';
import { SMALL_CROWN } from '../marks';
import { act, lilac, type players, white } from '../palette';
import { die, pawn } from '../pieces';
import { portraits } from '../portraits';
import {
  type Drawing,
  drawing,
  ellipse,
  group,
  lettering,
  linear,
  path,
  placed,
  rect,
} from '../svg';
import { creditCoin, cup, rupeeCoin, star } from '../treasure';

/**
 * Flat ellipse on the ground below a scene: `reach` is half its width, and its half height is a
 * seventh of that, so 48 gives about 6.9. Put it first in a picture, or it darkens the things
 * standing on it.
 */
export const shadow = (x: number, y: number, reach: number) =>
  ellipse(x, y, reach, reach / 7, '#0B0418', { opacity: 0.4 });
/**
 * The pawn's own shadow is switched off because the scenes here draw one wide shadow for the whole
 * group. The 48 is the side of the square in which a pawn is drawn, and must match it for `size`
 * to be right.
 */
export const standing = (color: keyof typeof players, x: number, y: number, size: number) =>
  placed(pawn(color, { shadow: false }), 48, x, y, size);

// Illustrations for banners, each 100 × 80.
const twoFriends = () =>
  shadow(50, 72, 48) +
  standing('green', 24, 42, 58) +
  standing('blue', 76, 42, 58) +
  placed(rupeeCoin(), 64, 50, 48, 32);
/**
 * The crown must follow the cup to be visible on it. Its 24-unit box is scaled to 18 and moved by
 * 41, so its middle lies at 41 + 9 = 50, the middle of the cup; moving the cup means moving this
 * transform too.
 */
const winnersCup = () =>
  shadow(50, 73, 34) +
  placed(cup(), 48, 50, 40, 68) +
  path(SMALL_CROWN, '#8A4B00', { transform: 'translate(41 18) scale(0.75)' }) +
  star('#FFE9A3', 16, 22, 13) +
  star('#FFE9A3', 86, 30, 10);
const coins = () =>
  shadow(50, 72, 42) +
  placed(creditCoin(), 64, 70, 46, 44) +
  placed(creditCoin(), 64, 38, 38, 58) +
  star('#FFE9A3', 88, 16, 12);
const fairTable = () =>
  shadow(50, 73, 36) + placed(die(5), 64, 44, 38, 58) + placed(tickBadge(), 24, 76, 54, 32);
/**
 * The die comes first so that the red pawn, which overlaps it, stands in front.
 */
const company = () =>
  shadow(50, 73, 44) +
  placed(die(3), 64, 30, 44, 44) +
  standing('red', 56, 38, 62) +
  standing('yellow', 82, 50, 42);

interface Offer {
  title: string;
  text: string;
  /**
   * Called by `banner` at drawing time, so an offer shown in both sizes is drawn twice. It must
   * fill a 100 × 80 area, because `banner` computes its place and scale from those two numbers.
   */
  illustration: () => string;
  colors: readonly [left: string, right: string];
}

/**
 * `as const` keeps each pair a tuple of exactly two colours; a plain array would be a `string[]`,
 * which `Offer.colors` does not accept.
 */
const purple = ['#5A2193', '#33186A'] as const;
const blue = ['#142553', '#1F60B1'] as const;
const green = ['#0B3B2A', '#0F7A4E'] as const;
const plum = ['#34125F', '#6D2AB6'] as const;

const OFFERS: Readonly<Record<string, Offer>> = {
  'bring-a-friend': {
    title: 'Bring a friend',
    text: 'Credits when they play',
    illustration: twoFriends,
    colors: purple,
  },
  'how-to-win': {
    title: 'How to win',
    text: 'Three hints in half a minute',
    illustration: winnersCup,
    colors: blue,
  },
  'new-missions': {
    title: 'New missions',
    text: 'Play, and collect credits',
    illustration: coins,
    colors: plum,
  },
  'fair-play': {
    title: 'Fair play',
    text: 'How we watch every roll',
    illustration: fairTable,
    colors: green,
  },
  'your-games': {
    title: 'Your games',
    text: 'Every battle, with its prize',
    illustration: company,
    colors: blue,
  },
};

/** A banner with its text on the left and its illustration on the right, `inset` from the sides. */
function banner(
  width: number,
  height: number,
  inset: number,
  { title, text, illustration, colors }: Offer,
): Drawing {
  const [left, right] = colors;
  // The fill refers to the gradient in `light.definition`, so both have to go into the same
  // drawing. The direction x 1, y 0 runs it from left to right.
  const light = linear(
    [
      [0, left],
      [1, right],
    ],
    { x: 1, y: 0 },
  );
  const line = (words: string, y: number, size: number, weight: number, fill: string) =>
    lettering(words, { x: inset, y, size, weight, fill, anchor: 'start' });
  const middle = height / 2;
  // Height of the illustration: 86% of the banner, but at most 84. A strip banner of 86 gives
  // 73.96; a list banner of 144 would give 123.84 and is held at 84, which leaves room for the
  // words.
  const size = Math.min(height * 0.86, 84);
  // The width of the illustration is 1.25 times its height, from 100 / 80. For the list banner
  // that is 105, so it starts at 336 - 105 - 36 + 8 = 203 and ends at 308, 8 units beyond the
  // inset. Its top is 72 - 42 = 30 and its scale 84 / 80 = 1.05.
  return {
    ...drawing(
      width,
      height,
      light.definition,
      rect(0, 0, width, height, 0, light.fill),
      markPattern(width, height),
      line(title, middle - 2, 20, 700, white),
      line(text, middle + 19, 12, 400, '#E3D6F4'),
      group(
        `translate(${width - size * 1.25 - inset + 8} ${middle - size / 2}) scale(${size / 80})`,
        illustration(),
      ),
    ),
    scale: 3,
  };
}

const each = (offers: Readonly<Record<string, Offer>>, draw: (offer: Offer) => Drawing) =>
  Object.fromEntries(Object.entries(offers).map(([name, offer]) => [name, draw(offer)]));

/**
 * Takes one offer out of the strip; the other four stay. The keys of OFFERS are typed as plain
 * strings, so after renaming that entry this line would still compile and the banner would turn up
 * in the strip.
 */
const { 'your-games': _, ...forStrip } = OFFERS;

/** Banners for the strip above the list of battles. */
export const stripPictures: Readonly<Record<string, Drawing>> = each(forStrip, (offer) =>
  banner(328, 86, 20, offer),
);
/** Banners for the list of offers. Most phones cut off a part of their edges. */
export const offerPictures: Readonly<Record<string, Drawing>> = each(OFFERS, (offer) =>
  banner(336, 144, 36, offer),
);

/**
 * Common 56 × 56 frame for the mission icons, painted in the order given. The tilted die in
 * `battles` turns about (36, 24), which is also where it is placed, so it leans without moving;
 * keep the two points equal.
 */
const sign = (...things: string[]) => drawing(56, 56, ...things);

/** Icons for the tasks of missions. */
export const missionPictures: Readonly<Record<string, Drawing>> = {
  battles: sign(
    shadow(30, 52, 24),
    group('rotate(9 36 24)', placed(die(5), 64, 36, 24, 38)),
    standing('green', 17, 33, 40),
  ),
  wins: sign(shadow(28, 52, 18), placed(cup(), 48, 28, 28, 46), star('#FFE9A3', 49, 9, 10)),
  fours: sign(
    shadow(28, 52, 24),
    standing('blue', 16, 20, 28),
    standing('red', 40, 20, 28),
    standing('yellow', 15, 36, 32),
    standing('green', 41, 36, 32),
  ),
  friends: sign(placed(portraits[1], 64, 18, 24, 34), placed(portraits[2], 64, 39, 33, 34)),
  deposit: sign(
    shadow(30, 51, 22),
    placed(rupeeCoin(), 64, 38, 34, 32),
    placed(rupeeCoin(), 64, 22, 25, 40),
  ),
  profile: sign(
    shadow(28, 52, 20),
    rect(8, 8, 40, 42, 10, '#4B1E94'),
    rect(8, 6, 40, 42, 10, lilac.base),
    placed(outline('pencil', white, 2), 24, 28, 27, 26),
  ),
  fairPlay: sign(
    shadow(28, 52, 20),
    rect(8, 8, 40, 42, 10, act.deep),
    rect(8, 6, 40, 42, 10, act.base),
    placed(outline('shield-check', white, 2), 24, 28, 27, 28),
  ),
};

/** Illustration beside the amount that the player has earned with missions. */
export const missionCup = (): Drawing =>
  drawing(
    110,
    76,
    shadow(55, 69, 44),
    placed(cup(), 48, 55, 34, 66),
    path(SMALL_CROWN, '#8A4B00', { transform: 'translate(47 14) scale(0.66)' }),
    placed(creditCoin(), 64, 20, 54, 34),
    placed(creditCoin(), 64, 93, 56, 28),
    star('#FFE9A3', 14, 20, 13),
    star('#FFE9A3', 101, 27, 10),
  );
