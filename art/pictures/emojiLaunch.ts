import { readSvg } from '../emoji/svgShapes';
import { purpleRays } from '../paidApp';
import { ivory, type PlayerColor, players } from '../palette';
import { pawn } from '../pieces';
import { circle, type Drawing, drawing, ellipse, placed, rect } from '../svg';

const WIDTH = 360;
const HEIGHT = 508;
/** Lower edge of the scene. Below it the dialog shows its button. */
const FLOOR = 434;

/** Returns the markup of an emoji, 96 × 96. */
const emoji = (name: string) => readSvg(name).replace(/<\/?svg[^>]*>|<title>.*?<\/title>/g, '');

const tile = (x: number, color: string, lip: string) =>
  rect(x, 322, 114, 112, 16, lip) + rect(x, 322, 114, 104, 16, color);

/** A pawn with an emoji as its head. */
const figure = (x: number, color: PlayerColor, face: string) =>
  ellipse(x, 414, 50, 6, '#0B0418', { opacity: 0.3 }) +
  placed(pawn(color, { shadow: false }), 48, x, 350, 150) +
  placed(emoji(face), 96, x, 301, 128);

/** Illustration for the dialog that announces the emojis. */
export const emojiLaunch = (): Drawing => ({
  ...drawing(
    WIDTH,
    HEIGHT,
    purpleRays(WIDTH, HEIGHT, 180, 330),
    tile(3, players.green.tile, players.green.tileLip),
    tile(123, ivory, '#D9CBB3'),
    tile(243, players.blue.tile, players.blue.tileLip),
    figure(66, 'green', 'sm_laugh'),
    placed(emoji('tw_flower'), 96, 181, 374, 70),
    figure(294, 'blue', 'sm_ouch'),
    ...[0, 1, 2, 3].map((step) =>
      circle(119 + 11 * step, 224 - 11.5 * step, 3 + 0.6 * step, ivory),
    ),
    placed(emoji('tw_tomato'), 96, 190, 178, 62),
    rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, 0, '#24143C'),
  ),
  scale: 2,
  lossy: true,
});
