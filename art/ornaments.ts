import { filled } from './icons';
import { gold } from './palette';
import { type Drawing, drawing, group, lettering, linear, path, placed } from './svg';
import { star } from './treasure';

/** A gold line that fades out to the left, with a star at its right end. */
export const starLine = (): Drawing => {
  const fade = linear(
    [
      [0, gold.base, 0],
      [1, gold.base],
    ],
    { x: 1, y: 0 },
  );
  return drawing(
    86,
    6,
    fade.definition,
    path('M0 3L78 2.2V3.8z', fade.fill),
    star(gold.base, 82.4, 3, 6.5),
  );
};

export const instantLine = (
  text: string,
  width: number,
  height: number,
  size: number,
  hasSides = true,
): Drawing => {
  const fade = linear(
    [
      [0, gold.base, 0],
      [1, gold.base],
    ],
    { x: 1, y: 0 },
  );
  const middle = height / 2;
  const side = path(`M0 ${middle}L${width * 0.1} ${middle - 0.9}V${middle + 0.9}z`, fade.fill);
  return drawing(
    width,
    height,
    fade.definition,
    ...(hasSides ? [side, group(`translate(${width} 0) scale(-1 1)`, side)] : []),
    lettering(text, {
      x: width / 2 + size * 0.42,
      y: middle + size * 0.36,
      size,
      weight: 800,
      fill: gold.base,
    }),
    placed(
      filled('bolt', gold.base),
      24,
      width / 2 - text.length * size * 0.305 + size * 0.1,
      middle,
      size * 1.1,
    ),
  );
};

export const plate = (): Drawing => {
  const fill = linear([
    [0, '#7A35C4'],
    [1, '#4A1C86'],
  ]);
  return drawing(
    245,
    40,
    fill.definition,
    path('M13 0H232L245 20L232 40H13L0 20z', fill.fill),
    path('M13 0H232L233.3 2H11.7z', '#A56BEA'),
  );
};

export const tagArrow = (): Drawing => {
  const fill = linear(
    [
      [0, '#FFE9A3'],
      [1, gold.base],
    ],
    { x: 1, y: 0 },
  );
  return drawing(
    18.6,
    14,
    fill.definition,
    path('M0 0H12.6L18.6 7L12.6 14H0z', '#6D2AB6'),
    placed(filled('bolt', fill.fill), 24, 7.4, 7, 11),
  );
};
