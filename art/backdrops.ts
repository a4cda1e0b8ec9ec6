/*
 * Draws backgrounds and light effects as SVG. The common pattern is a radial gradient with two
 * parts: its definition has to be put into the drawing, and its fill is used by the shapes. Light
 * beams are one path, shared by the screen background and the winner's light.
 */
import { mark } from './marks';
import type { MarkName } from './palette';
import { circle, type Drawing, drawing, faded, fadingDown, group, path, radial, rect } from './svg';

const MARK_ROWS: readonly (readonly [MarkName, MarkName])[] = [
  ['star', 'drop'],
  ['clover', 'diamond'],
];

/** A faint pattern of the players' four marks, for backgrounds. */
export function markPattern(width: number, height: number): string {
  // Cells are 22 wide and the loops go on while a cell's start is inside, so the pattern reaches
  // the far edges. At width 360 the 17th column is centred at 363 and is partly cut off.
  const marks: string[] = [];
  for (let row = 0; row * 22 < height; row += 1) {
    for (let column = 0; column * 22 < width; column += 1) {
      const name = MARK_ROWS[row % 2]?.[column % 2] ?? 'star';
      marks.push(mark(name, '#FFFFFF', 11 + column * 22, 11 + row * 22, 13));
    }
  }
  return faded(0.035, ...marks);
}

export function tableBackground(): Drawing {
  const light = radial(
    [
      [0, '#3C2274'],
      [0.5, '#2F1A63'],
      [1, '#1A0D36'],
    ],
    { x: 0.5, y: 0.42, r: 0.62 },
  );
  return {
    ...drawing(
      360,
      800,
      light.definition,
      rect(0, 0, 360, 800, 0, light.fill),
      markPattern(360, 800),
    ),
    scale: 2,
    lossy: true,
  };
}

export const halo = (color: string) => {
  const light = radial([
    [0, color, 0.9],
    [0.5, color, 0.35],
    [1, color, 0],
  ]);
  // Callers must add `definition` to the same drawing as the discs, because the fill of a disc
  // refers to it.
  return {
    definition: light.definition,
    disc: (x: number, y: number, r: number) => circle(x, y, r, light.fill),
  };
};

export const glow = (width: number, height: number, color: string) => {
  const light = halo(color);
  // The disc is centred on the upper edge, so only its lower half shows. The vertical scale makes
  // it end at the lower edge: for 200 × 50, the radius of 100 times 0.5 gives 50.
  return drawing(
    width,
    height,
    light.definition,
    group(
      `translate(${width / 2} 0) scale(1 ${(2 * height) / width})`,
      light.disc(0, 0, width / 2),
    ),
  );
};

/** SVG path of light beams around (0, 0). */
const beams = (reach: number) =>
  Array.from({ length: 18 }, (_, index) => {
    // Beams repeat every 20 degrees and are 10 wide, so gaps and beams are equal: the first spans
    // 3 to 13, the next begins at 23.
    const angle = (index * 20 + 3) * (Math.PI / 180);
    const next = angle + 10 * (Math.PI / 180);
    return `M0 0L${reach * Math.cos(angle)} ${reach * Math.sin(angle)}L${reach * Math.cos(next)} ${reach * Math.sin(next)}z`;
  }).join('');

/** Light rays as a background, as wide as the screen. */
export function rays(): Drawing {
  const light = radial(
    [
      [0, '#58379A'],
      [0.45, '#3A2263', 0.9],
      [1, '#1D0F34', 0],
    ],
    { x: 0.5, y: 0.5, r: 0.5 },
  );
  // A reach of 300 exceeds the distance from the centre to a corner, about 206, so no beam ends
  // inside the picture.
  const burst = group('translate(180 100)', path(beams(300), light.fill));
  return drawing(360, 200, light.definition, fadingDown(360, 200, burst));
}

/** Light behind the winner's emoji. It is violet, because gold would look brown on dark screens. */
export function winnersLight(): Drawing {
  const fading = (color: string) =>
    radial([
      [0, color],
      [0.6, color, 0.75],
      [1, color, 0],
    ]);
  // Each gradient has its own definition, and both must be in the drawing: one for the disc, one
  // for the beams on top.
  const [ground, light] = [fading('#6A3FBE'), fading('#A97BFF')];
  return drawing(
    200,
    200,
    ground.definition + light.definition,
    circle(100, 100, 100, ground.fill),
    group('translate(100 100)', path(beams(100), light.fill)),
  );
}

/** Light in the yard of the player whose turn it is. */
export function turnGlow(): Drawing {
  const light = radial(
    [
      [0, '#FFF3D0'],
      [0.55, '#FFF3D0', 0.45],
      [1, '#FFF3D0', 0],
    ],
    { x: 0.5, y: 1, r: 0.9 },
  );
  return drawing(130, 130, light.definition, rect(0, 0, 130, 130, 10, light.fill));
}
