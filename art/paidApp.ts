import { outline } from './icons';
import { fourMarks } from './marks';
import { act, gold, lilac, quiet, violet, white } from './palette';
import {
  circle,
  type Drawing,
  drawing,
  ellipse,
  faded,
  group,
  lettering,
  linear,
  path,
  placed,
  rect,
  ring,
} from './svg';
import { rupeeCoin } from './treasure';

/** A purple background with rays that start at (x, y). */
export function purpleRays(width: number, height: number, x: number, y: number): string {
  const light = linear([
    [0, '#4B1E8E'],
    [1, '#2D0E50'],
  ]);
  const reach = width + height;
  const rays = Array.from({ length: 14 }, (_, index) => {
    const [from, to] = [index + 0.29, index + 0.71].map((step) => (step / 14) * 2 * Math.PI);
    const end = (angle = 0) => `${x + reach * Math.cos(angle)} ${y + reach * Math.sin(angle)}`;
    return path(`M${x} ${y}L${end(from)}L${end(to)}z`, lilac.base, { 'fill-opacity': 0.28 });
  });
  return light.definition + rect(0, 0, width, height, 0, light.fill) + rays.join('');
}

/** A phone that downloads the game, and two coins, 180 × 180. */
const phone = (): string =>
  ellipse(92, 166, 52, 6, '#0B0418', { opacity: 0.4 }) +
  group(
    'rotate(10 90 84)',
    rect(52, 12, 78, 144, 13, '#B7A2D6'),
    rect(48, 10, 78, 144, 13, '#E3D6F4'),
    rect(53, 16, 68, 132, 9, '#4B1E94'),
    rect(61, 40, 52, 50, 10, '#FFF9EC'),
    fourMarks(87, 65, 11.5, 20),
    rect(63, 108, 48, 19, 5, act.deep),
    rect(63, 106, 48, 19, 5, act.base),
    placed(outline('arrow-down', white, 3), 24, 87, 115.5, 13),
  ) +
  placed(rupeeCoin(), 64, 36, 138, 40) +
  placed(rupeeCoin(), 64, 134, 144, 36);

const goldLight = () =>
  linear([
    [0, '#FFE2A0'],
    [0.5, gold.base],
    [1, '#DD9A16'],
  ]);

/** A golden digit with a dark lower edge. */
function digit(text: string, width = 38): Drawing {
  const light = goldLight();
  const write = (y: number, fill: string) =>
    lettering(text, { x: width / 2, y, size: 42, weight: 800, fill });
  return drawing(width, 38, light.definition, write(36, '#5A2E00'), write(34, light.fill));
}

const digits = Object.fromEntries(
  Array.from({ length: 10 }, (_, value) => [
    `number_${value}`,
    digit(String(value), value === 1 ? 22 : 38),
  ]),
);

/** The label "Ad", which marks advertisements. */
function adLabel(): string {
  return (
    rect(0, 0, 20, 16, 3, '#170C29') +
    lettering('Ad', { x: 10, y: 11.8, size: 10, weight: 600, fill: white })
  );
}

/** Images with which the free build advertises the paid app. */
export const paidAppPictures: Readonly<Record<string, Drawing>> = {
  ...digits,
  number_dot: drawing(14, 14, circle(7, 8, 5, '#5A2E00'), circle(7, 6.5, 5, gold.base)),
  banner_bg: drawing(344, 214, purpleRays(344, 214, 172, 84)),
  you_have_text: drawing(
    107,
    27,
    lettering('You have', { x: 53.5, y: 21, size: 22, weight: 600, fill: white }),
  ),
  current_dc_balance_banner: drawing(
    270,
    102,
    rect(3, 10, 264, 84, 12, lilac.base),
    rect(6, 13, 258, 78, 10, '#22123F'),
  ),
  // Credits don't expire, so the label only names them.
  expiring_label: drawing(
    104,
    20,
    rect(0, 0, 104, 20, 10, '#D7212E'),
    lettering('Discount credits', { x: 52, y: 14, size: 11, weight: 600, fill: white }),
  ),
  trans_time: drawing(
    33,
    46,
    faded(0.5, placed(outline('hourglass', quiet, 1.2), 24, 16.5, 23, 44)),
  ),
  app_upgrade_ad: drawing(180, 180, phone()),
  ic_ad_label: drawing(20, 16, adLabel()),
};

/** A banner of the advertising carousel: text on the left, and a phone on the right. */
function banner(title: readonly string[], text: readonly string[]): Drawing {
  const line = (words: string, y: number, size: number, weight: number, fill: string) =>
    lettering(words, { x: 16, y, size, weight, fill, anchor: 'start' });
  return drawing(
    344,
    241,
    purpleRays(344, 241, 272, 120),
    placed(phone(), 180, 272, 122, 172),
    ...title.map((words, index) => line(words, 70 + index * 25, 20, 700, white)),
    ...text.map((words, index) => line(words, 152 + index * 18, 13, 400, '#E3D6F4')),
  );
}

/** A low, wide banner for the pages about missions and referrals. */
export const paidAppStrip = (): Drawing => {
  const width = 328;
  const line = (words: string, y: number, size: number, weight: number, fill: string) =>
    lettering(words, { x: 44, y, size, weight, fill, anchor: 'start' });
  return drawing(
    width,
    70,
    purpleRays(width, 70, 276, 40),
    placed(phone(), 180, 276, 46, 96),
    group('translate(14 27)', adLabel()),
    line('Win real cash', 33, 18, 700, white),
    line('Your credits count on the pro app', 51, 11, 400, '#E3D6F4'),
  );
};

/** Image for advertising dialogs. Transparent, because the dialog has its own background. */
const scene = (): Drawing =>
  drawing(
    353,
    353,
    ring(176.5, 176.5, 160, violet, 2),
    faded(0.35, circle(176.5, 176.5, 140, lilac.base)),
    placed(phone(), 180, 180, 178, 300),
  );

/**
 * Images for advertisements of the paid app. They aren't part of the free build, which downloads
 * them from the backend.
 */
export const upgradePictures: Readonly<Record<string, Drawing>> = {
  lobbybanner: scene(),
  wallet: scene(),
  ReferralPS: scene(),
  endgame: scene(),
  carousel1: banner(
    ['Claim your', 'winnings by', 'upgrading'],
    ['More tables and great', 'rewards wait for you', 'on the pro app'],
  ),
  carousel2: banner(['Play for', 'real cash'], ['On the pro app, credits', 'can lower the fee']),
  carousel3: banner(
    ['₹100 in,', '₹110 to play'],
    ['The first deposit on the', 'pro app is worth more'],
  ),
};
