/*
 * Joins SVG strings into badge pictures that share one pulsing animation, and builds the tick,
 * star field and arrow from vector shapes alone. The badge functions return promises, because
 * `breathing` must wait for the picture before it can embed it. The other three return the result
 * of `documentOf` directly.
 */
import {
  arriving,
  documentOf,
  ellipse,
  fill,
  group,
  keys,
  line,
  part,
  path,
  swinging,
} from '../lottie';
import { mark, SHIELD } from '../marks';
import { gold, lilac } from '../palette';
import { circle, clipped, lettering, rect, path as svgPath } from '../svg';
import { cup } from '../treasure';
import { carried, popping, shown, twinkle } from './parts';

/**
 * String order is painting order: the cream outline lies lowest, then the fill with a darker right
 * half from x = 12, then `content`.
 */
const shield = (content = '') =>
  svgPath(SHIELD, '#FFF9EE', {
    stroke: '#FFF9EE',
    'stroke-width': 1.6,
    'stroke-linejoin': 'round',
  }) +
  clipped(
    svgPath(SHIELD, lilac.base),
    rect(0, 0, 24, 24, 0, lilac.base),
    rect(12, 0, 12, 24, 0, lilac.shade),
  ) +
  content;

/** A badge that breathes, with a spark running over it. */
async function breathing(name: string, body: string, size: number, frames = 120) {
  // Dividing by `size` brings each drawing to the same 160: 24 × 6.67, 48 × 3.33 or 64 × 2.5. The
  // layer below can therefore treat them alike.
  const picture = await carried('badge', body, size, size, 160 / size);
  // The scale is 94 at both ends, so a repeat shows no jump. The second star ends at frame 112, so
  // a shorter `frames` would cut it off.
  return documentOf({
    name,
    width: 180,
    height: 180,
    frames,
    pictures: [picture],
    layers: [
      twinkle([138, 46], 44, 40, 90),
      twinkle([44, 122], 28, 66, 112),
      shown(picture, {
        name,
        at: [90, 90],
        scale: keys([0, 94, swinging], [frames / 2, 102, swinging], [frames, 94]),
      }),
    ],
  });
}

export const leagueBadge = () =>
  breathing('league', shield(mark('star', gold.base, 12, 11.6, 12)), 24);
export const leagueArt = () =>
  breathing('league art', cup() + mark('star', '#8A4B00', 24, 14.5, 13), 48);

/**
 * The ribbon lies behind the discs. The face is 1 unit smaller than the rim and 1.5 higher, so the
 * rim shows 2.5 units at the bottom (62 against 59.5) and nothing at the top.
 */
const medal = (rank: number, face: string, rim: string, ink: string) =>
  svgPath('M14 0H26L34 20H22zM50 0H38L30 20H42z', '#6D2AB6') +
  circle(32, 40, 22, rim) +
  circle(32, 38.5, 21, face) +
  circle(32, 38.5, 15.5, rim, { opacity: 0.35 }) +
  lettering(String(rank), { x: 32, y: 47, size: 24, weight: 800, fill: ink });

export const rankBadge = (rank: 1 | 2 | 3) => {
  // Builds all three strings on each call, but only the chosen one is rendered.
  const looks = {
    1: medal(1, gold.base, '#B87808', gold.dark),
    2: medal(2, '#D5DAE6', '#8A96B1', '#2E3750'),
    3: medal(3, '#E29A5B', '#9C5A24', '#4A2406'),
  };
  return breathing(`rank ${rank}`, looks[rank], 64);
};

export const tickAnimation = () =>
  documentOf({
    name: 'tick',
    width: 100,
    height: 100,
    frames: 60,
    layers: [
      {
        name: 'tick',
        at: [50, 50],
        shapes: [
          group([
            path('M-18 2L-5 15L19 -13'),
            part(0, keys([16, 0, arriving], [38, 100])),
            line('#FFFFFF', 8),
          ]),
        ],
      },
      {
        name: 'disc',
        at: [50, 50],
        scale: popping(0),
        shapes: [group([ellipse(0, 0, 88), fill('#01C981')])],
      },
    ],
  });

/**
 * Each star lives for 62 frames from its start. The latest starts at 84 and ends at 146, before
 * the 150 frames are over.
 */
export const starField = () =>
  documentOf({
    name: 'stars',
    width: 360,
    height: 120,
    frames: 150,
    layers: [
      [30, 30, 24, 0],
      [90, 88, 16, 40],
      [150, 24, 20, 76],
      [214, 92, 24, 22],
      [268, 34, 16, 60],
      [330, 74, 26, 84],
    ].map(([x = 0, y = 0, size = 0, start = 0]) => twinkle([x, y], size, start, start + 62)),
  });

/** An arrow that goes round, as a game that is joined again. */
export const rejoin = () =>
  documentOf({
    name: 'again',
    width: 160,
    height: 160,
    frames: 120,
    layers: [
      {
        name: 'arrow',
        at: [80, 80],
        turn: keys([0, 0, swinging], [80, 360]),
        shapes: [
          group([path('M46 -8A48 48 0 1 0 34 34'), line(lilac.light, 12)]),
          group([path('M30 -14L62 -12L46 14z'), fill(lilac.light), line(lilac.light, 4)]),
        ],
      },
      { name: 'disc', at: [80, 80], shapes: [group([ellipse(0, 0, 154), fill('#3A2464')])] },
    ],
  });
