import { cloth } from '../backdrops';
import { tickBadge } from '../badges';
import { outline } from '../icons';
import { SMALL_CROWN } from '../marks';
import { act, gold, lilac, players, violet } from '../palette';
import { die, pawn } from '../pieces';
import { portraits } from '../portraits';
import {
  circle,
  clipped,
  type Drawing,
  drawing,
  ellipse,
  group,
  lettering,
  linear,
  path,
  placed,
  radial,
  rect,
} from '../svg';
import { creditCoin, cup, rupeeCoin, star } from '../treasure';

const white = '#FFFFFF';
const shadow = (x: number, y: number, reach: number) =>
  ellipse(x, y, reach, reach / 7, '#0B0418', { opacity: 0.4 });
const standing = (color: keyof typeof players, x: number, y: number, size: number) =>
  placed(pawn(color, { shadow: false }), 48, x, y, size);

/** What stands on a banner, in a box of 100 by 80. */
const twoFriends = () =>
  shadow(50, 72, 48) +
  standing('green', 24, 42, 58) +
  standing('blue', 76, 42, 58) +
  placed(rupeeCoin(), 64, 50, 48, 32);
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
const company = () =>
  shadow(50, 73, 44) +
  placed(die(3), 64, 30, 44, 44) +
  standing('red', 56, 38, 62) +
  standing('yellow', 82, 50, 42);

interface Offer {
  title: string;
  text: string;
  thing: () => string;
  colors: readonly [left: string, right: string];
}

const purple = ['#5A2193', '#33186A'] as const;
const blue = ['#142553', '#1F60B1'] as const;
const green = ['#0B3B2A', '#0F7A4E'] as const;
const plum = ['#34125F', '#6D2AB6'] as const;

const OFFERS: Readonly<Record<string, Offer>> = {
  'bring-a-friend': {
    title: 'Bring a friend',
    text: 'Credits when they play',
    thing: twoFriends,
    colors: purple,
  },
  'how-to-win': {
    title: 'How to win',
    text: 'Three hints in half a minute',
    thing: winnersCup,
    colors: blue,
  },
  'new-missions': {
    title: 'New missions',
    text: 'Play, and collect credits',
    thing: coins,
    colors: plum,
  },
  'fair-play': {
    title: 'Fair play',
    text: 'How we watch every roll',
    thing: fairTable,
    colors: green,
  },
  'your-games': {
    title: 'Your games',
    text: 'Every battle, with its prize',
    thing: company,
    colors: blue,
  },
};

/** `inset` keeps text and thing away from the sides. */
function banner(
  width: number,
  height: number,
  inset: number,
  { title, text, thing, colors }: Offer,
): Drawing {
  const [left, right] = colors;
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
  const size = Math.min(height * 0.86, 84);
  return {
    ...drawing(
      width,
      height,
      light.definition,
      rect(0, 0, width, height, 0, light.fill),
      cloth(width, height),
      line(title, middle - 2, 20, 700, white),
      line(text, middle + 19, 12, 400, '#E3D6F4'),
      group(
        `translate(${width - size * 1.25 - inset + 8} ${middle - size / 2}) scale(${size / 80})`,
        thing(),
      ),
    ),
    scale: 3,
  };
}

const each = (offers: Readonly<Record<string, Offer>>, draw: (offer: Offer) => Drawing) =>
  Object.fromEntries(Object.entries(offers).map(([name, offer]) => [name, draw(offer)]));

const { 'your-games': _, ...forStrip } = OFFERS;

/** For the strip above the battles. */
export const stripPictures: Readonly<Record<string, Drawing>> = each(forStrip, (offer) =>
  banner(328, 86, 20, offer),
);
/** For the list of offers, which cuts some of the edge away on most phones. */
export const offerPictures: Readonly<Record<string, Drawing>> = each(OFFERS, (offer) =>
  banner(336, 144, 36, offer),
);

const sign = (...things: string[]) => drawing(56, 56, ...things);

/** What a mission is about. */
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

/** Light that comes from behind, as wide as the screen. */
function glory(x: number, y: number): string {
  const light = radial(
    [
      [0, '#5B34A6'],
      [0.6, '#3A1E78'],
      [1, '#170C29'],
    ],
    { x: x / 360, y: y / 640, r: 0.62 },
  );
  const rays = Array.from({ length: 16 }, (_, index) => {
    const [from, to] = [index, index + 0.5].map((step) => (step / 16) * 2 * Math.PI);
    const end = (angle = 0) => `${x + 600 * Math.cos(angle)} ${y + 600 * Math.sin(angle)}`;
    return path(`M${x} ${y}L${end(from)}L${end(to)}z`, '#1D0B40', { 'fill-opacity': 0.35 });
  });
  const night = linear([
    [0, '#170C29', 0],
    [1, '#170C29'],
  ]);
  return (
    light.definition +
    night.definition +
    rect(0, 0, 360, 640, 0, light.fill) +
    rays.join('') +
    rect(0, 420, 360, 160, 0, night.fill) +
    rect(0, 579, 360, 61, 0, '#170C29')
  );
}

function story(title: string, text: readonly string[], scene: string): Drawing {
  const line = (words: string, y: number, size: number, weight: number, fill: string) =>
    lettering(words, { x: 180, y, size, weight, fill });
  return {
    ...drawing(
      360,
      640,
      glory(180, 254),
      star(gold.base, 48, 136, 24),
      star('#FFE9A3', 318, 122, 18),
      star('#FFE9A3', 34, 372, 14),
      star(gold.base, 330, 378, 22),
      scene,
      line(title, 469, 30, 700, white),
      ...text.map((words, index) => line(words, 506 + index * 24, 16, 400, '#DCD3EA')),
    ),
    scale: 3,
    lossy: true,
  };
}

/** The middle of the board with a pawn on each of its sides; x and y from its own middle. */
function home(): string {
  const sides = [
    ['blue', 'M-84 -96H84L0 -10z', 0, -74],
    ['red', 'M96 -84V84L10 0z', 71, 0],
    ['green', 'M84 96H-84L0 10z', 0, 76],
    ['yellow', 'M-96 84V-84L-10 0z', -70, 0],
  ] as const;
  const board = rect(-105, -105, 210, 210, 14, '#24143C');
  return group(
    'translate(180 254)',
    rect(-114, -100, 228, 228, 26, '#0B0418'),
    rect(-114, -114, 228, 228, 26, '#24143C'),
    clipped(
      rect(-105, -105, 210, 210, 16, white),
      board,
      ...sides.map(([color, shape]) => path(shape, players[color].tile)),
    ),
    circle(0, 0, 40, '#24143C'),
    circle(0, 0, 34, gold.base),
    path(SMALL_CROWN, gold.dark, { transform: 'translate(-20 -21) scale(1.7)' }),
    ...sides.map(([color, , x, y]) => standing(color, x, y, 72)),
  );
}

/** One pawn throws another one out. */
const capture = (): string =>
  group(
    'translate(180 254)',
    ...[-1, 0, 1].map(
      (place) =>
        rect(place * 76 - 36, -28, 72, 76, 12, '#B7A2D6') +
        rect(place * 76 - 36, -34, 72, 76, 12, '#FFF9EC'),
    ),
    shadow(0, 30, 32),
    standing('red', 0, -16, 104),
    group('rotate(58 84 -70)', standing('blue', 84, -70, 76)),
    star(gold.base, 52, -66, 26),
    shadow(-76, 30, 20),
  );

const sixes = (): string =>
  group(
    'translate(180 254)',
    shadow(0, 92, 96),
    group('rotate(-12 -44 18)', placed(die(6), 64, -44, 18, 128)),
    group('rotate(10 62 -28)', placed(die(6), 64, 62, -28, 104)),
    circle(-94, -70, 7, violet),
    circle(112, 60, 9, lilac.base),
  );

export const storyPictures: Readonly<Record<string, Drawing>> = {
  story1: story(
    'Roll a six, go again',
    ['A six lets you roll once more.', 'Use it well!'],
    sixes(),
  ),
  story2: story('Bring all four home', ['A pawn that gets home', 'wins you another turn.'], home()),
  story3: story(
    'Throw others out',
    ['Land where another pawn stands:', 'it starts all over, you roll again.'],
    capture(),
  ),
  tile: {
    ...drawing(
      120,
      160,
      group('translate(-30 -20) scale(0.5)', glory(180, 200)),
      group('translate(-8 22) scale(0.38)', home()),
    ),
    scale: 3,
  },
};

/** Beside what the missions have earned. */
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
