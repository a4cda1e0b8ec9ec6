/*
 * Holds the pictures for the end of a game and for leagues, in two records filled at load.
 * Ribbons, badges and backdrops come from shared helpers and are fitted to a size here. Pictures
 * with gradients or halos are built in functions called on the spot, which keeps their
 * intermediate values local. Large soft backgrounds also carry output settings, `scale` and
 * `lossy`, added after the drawing is spread so that they win over settings it may bring along.
 */
import { halo, rays, winnersLight } from '../backdrops';
import { crossBadge, type RibbonColors, ribbon, ribbonColors } from '../badges';
import { outline, roundButton } from '../icons';
import { mark } from '../marks';
import { gold, lilac, quiet } from '../palette';
import {
  circle,
  type Drawing,
  drawing,
  group,
  lettering,
  linear,
  path,
  placed,
  rect,
} from '../svg';
import { cup, star } from '../treasure';
import { leagueVideoPreviews } from './league';

/**
 * The scale applies before the shift, so 6.2 is measured in units of the finished picture. At
 * 1.066 a width of 182 becomes 194, the full width. `cancelledCross` has the same 194 × 70 frame
 * and can take the place of a ribbon.
 */
const ribbonPicture = (text: string, colors: RibbonColors): Drawing =>
  drawing(194, 70, group('translate(0 6.2) scale(1.066)', ribbon(text, colors)));

export const resultPictures: Readonly<Record<string, Drawing>> = {
  youWonRibbon: ribbonPicture('YOU WON', ribbonColors.won),
  tieRibbon: ribbonPicture('IT’S A TIE', ribbonColors.tie),
  youLostRibbon: ribbonPicture('YOU LOST', ribbonColors.lost),
  maskGroup: { ...rays(), lossy: true },
  closeButton: roundButton('x', { fill: '#2F1D4C', edge: '#5A4576' }),
  cancelledCross: drawing(194, 70, placed(crossBadge(), 24, 97, 35, 60)),
  superBoost: (() => {
    // The gradient's definition must be passed to the same drawing as the rectangle that uses its
    // fill, or the fill has nothing to refer to.
    const fill = linear(
      [
        [0, '#8A2BE2'],
        [1, '#4A1C86'],
      ],
      { x: 1, y: 0 },
    );
    return drawing(
      120,
      32,
      fill.definition,
      rect(0, 0, 120, 32, 8, fill.fill),
      placed(outline('bolt', gold.base, 2.4), 24, 17, 16, 20),
      lettering('SuperBoost', { x: 70, y: 21, size: 14, weight: 700, fill: '#FFFFFF' }),
    );
  })(),
};

/**
 * Each row is x, y and size. TypeScript sees the rows as `number[]` of unknown length, so the zero
 * defaults guard against a missing value; the eight rows here are complete.
 */
const glitter = () =>
  drawing(
    160,
    80,
    ...[
      [14, 20, 12],
      [40, 60, 8],
      [70, 14, 7],
      [96, 50, 11],
      [124, 22, 9],
      [146, 62, 12],
      [60, 38, 5],
      [112, 70, 6],
    ].map(([x = 0, y = 0, size = 0]) => star('#FFE9A3', x, y, size)),
  );

/**
 * Drawn for a 24 × 24 picture and centred in it: 2.6 and 21.4 lie equally far from 12, and so do
 * 1.2 and 22.8.
 */
const hexagon = 'M12 1.2L21.4 6.6V17.4L12 22.8L2.6 17.4V6.6z';

/**
 * The video previews are spread in the middle, so a name they share with an entry above replaces
 * that entry, while the entries below replace theirs.
 */
export const leaguePictures: Readonly<Record<string, Drawing>> = {
  glitter: glitter(),
  leaderboardLocked: drawing(
    64,
    64,
    circle(32, 32, 30, '#3A2464'),
    placed(outline('lock', quiet, 2), 24, 32, 32, 32),
  ),
  hexagon: drawing(24, 24, path(hexagon, '#FFFFFF')),
  ...leagueVideoPreviews,
  circularShield: drawing(
    64,
    64,
    circle(32, 32, 31, '#4B1E94'),
    circle(32, 31, 30, lilac.shade),
    mark('star', gold.base, 32, 31, 40),
  ),
  detailsHeaderBg: (() => {
    const fill = linear([
      [0, '#4A1C86'],
      [1, '#170C29'],
    ]);
    const light = halo('#8A45E6');
    // Both definitions go in before the shapes that use them. The light is centred at y = 60 with
    // a radius of 170, so its upper part lies outside the picture and is cut off there.
    return {
      ...drawing(
        360,
        200,
        fill.definition,
        light.definition,
        rect(0, 0, 360, 200, 0, fill.fill),
        light.disc(180, 60, 170),
      ),
      scale: 2,
      lossy: true,
    };
  })(),
  blurBackground: (() => {
    // One halo is enough for both discs: its definition goes in once, and `disc` can be called
    // repeatedly for other places and sizes.
    const light = halo('#6D2AB6');
    // At half a pixel per unit, 360 × 200 units come to 180 × 100 pixels.
    return {
      ...drawing(
        360,
        200,
        rect(0, 0, 360, 200, 0, '#24143C'),
        light.definition,
        light.disc(90, 60, 130),
        light.disc(280, 150, 140),
      ),
      // Half a pixel per unit is enough for a blurred image. Not `lossy`, because flaws would show in
      // the enlarged image.
      scale: 0.5,
    };
  })(),
  wonGratification: { ...winnersLight(), scale: 2, lossy: true },
  penalty: drawing(
    48,
    24,
    rect(1, 1, 46, 22, 4, '#FDEBEB', { stroke: '#EF3938', 'stroke-width': 1.6 }),
    lettering('PENALTY', { x: 24.2, y: 15.4, size: 9, weight: 800, fill: '#EF3938', spacing: 0.2 }),
  ),
  // The app renders the title on this ribbon.
  scoreboardRibbon: drawing(
    280,
    53,
    path('M0 11H40V46H0L14 28.5zM280 11H240V46H280L266 28.5z', '#4A1C86'),
    path('M28 40H40V46zM252 40H240V46z', '#2A1050'),
    rect(28, 0, 224, 42, 2, '#5A22A8'),
    rect(28, 0, 224, 40, 2, '#7A35C4'),
    rect(28, 0, 224, 3, 1.5, '#A56BEA'),
  ),
  leagueLogo: drawing(64, 64, placed(cup(), 48, 32, 32, 60)),
};
