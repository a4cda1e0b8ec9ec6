import { tableCloth, turnGlow } from '../backdrops';
import { board } from '../board';
import { autoRoll, bubbles, linkBars, safeCellShield } from '../hud';
import { filledPicture, iconPicture, outline, roundButton } from '../icons';
import { SMALL_CROWN } from '../marks';
import { gold, type PlayerColor, players, quiet } from '../palette';
import { die, heart, lostHeart, movableRing, pawn, restingDie } from '../pieces';
import {
  circle,
  type Drawing,
  drawing,
  ellipse,
  group,
  lettering,
  linear,
  path,
  placed,
  rect,
  ring,
  stroke,
} from '../svg';
import { indiaMap } from '../things';
import { cup, star } from '../treasure';

const white = '#FFFFFF';
const colors = Object.keys(players) as PlayerColor[];
const byColor = (name: (color: PlayerColor) => string, draw: (color: PlayerColor) => Drawing) =>
  Object.fromEntries(colors.map((color) => [name(color), draw(color)]));

const dark = { fill: '#10061D', edge: '#48406A' };

/** A paper with a seal: what the number generator's check looks like. */
const certificate = (): Drawing =>
  drawing(
    240,
    320,
    rect(0, 0, 240, 320, 10, '#FFF9EE'),
    rect(10, 10, 220, 300, 6, 'none', { stroke: '#C9B48A', 'stroke-width': 1.5 }),
    rect(15, 15, 210, 290, 4, 'none', { stroke: '#C9B48A', 'stroke-width': 0.6 }),
    placed(path(SMALL_CROWN, gold.shade), 24, 120, 48, 34),
    lettering('CERTIFICATE', { x: 121, y: 88, size: 20, weight: 700, fill: '#2A1050', spacing: 2 }),
    lettering('Random Number Generator', {
      x: 120,
      y: 108,
      size: 11,
      weight: 600,
      fill: '#6D2AB6',
    }),
    ...[0, 1, 2, 3, 4].map((line) =>
      rect(
        40 + (line === 4 ? 30 : 0),
        134 + line * 14,
        line === 4 ? 100 : 160,
        3.5,
        1.7,
        '#DDD3C0',
      ),
    ),
    path('M108 262L100 296L120 286L140 296L132 262z', players.red.yard),
    circle(120, 246, 25, gold.shade),
    circle(120, 244, 25, gold.base),
    ring(120, 244, 19, '#B87808', 1.6),
    stroke('M110 245L117 252L131 237', gold.dark, 4),
  );

const dividingLine = (): Drawing => {
  const fade = linear(
    [
      [0, '#8E6BBF', 0],
      [0.5, '#8E6BBF'],
      [1, '#8E6BBF', 0],
    ],
    { x: 1, y: 0 },
  );
  return drawing(
    150,
    20,
    fade.definition,
    rect(0, 9.5, 64, 1, 0, fade.fill),
    rect(86, 9.5, 64, 1, 0, fade.fill),
    star(quiet, 75, 10, 11),
  );
};

const sideIcon = (name: string) => iconPicture(name, quiet, 2);

/** Known to the table by their bare names. */
export const nativePictures: Readonly<Record<string, Drawing>> = {
  indianMap: indiaMap(),
  table_event_bg: tableCloth(),
  ...byColor((color) => `game_board_${color}`, board),
  ...byColor(
    (color) => `life_${color}`,
    (color) => drawing(24, 24, heart(color)),
  ),
  life_lost: drawing(24, 24, lostHeart()),
  ...byColor(
    (color) => `pawn_${color}`,
    (color) => drawing(48, 48, pawn(color)),
  ),
  hop_trail: drawing(
    48,
    48,
    ellipse(24, 40, 15, 5, white, { opacity: 0.55 }),
    ellipse(24, 40, 9, 3, white, { opacity: 0.7 }),
  ),
  ...byColor(
    (color) => `highlight_pawn_${color}`,
    () => drawing(48, 48, movableRing()),
  ),
  safe_zone: drawing(24, 24, safeCellShield()),
  settings: roundButton('settings', { ...dark, size: 20 }),
  profile_gradient: turnGlow(),
  tool_tip_rectangle_large: bubbles.large,
  tool_tip_rectangle_regular: bubbles.regular,
  tool_tip_rectangle_small: bubbles.small,
  close: roundButton('x', { fill: '#3A2464', edge: '#6B4E99' }),
  volume_on: sideIcon('volume'),
  volume_off: sideIcon('volume-off'),
  vibration_on: sideIcon('device-mobile-vibration'),
  vibration_off: sideIcon('device-mobile-off'),
  report_issue: sideIcon('message-report'),
  security_icon: sideIcon('shield-check'),
  fair_play: sideIcon('scale'),
  iso: sideIcon('certificate'),
  trusted_user: sideIcon('user-check'),
  instant_withdrawal: sideIcon('bolt'),
  rng_icon: sideIcon('arrows-shuffle'),
  rng: certificate(),
};

const _pair = (front: string, back: string) =>
  placed(back, 48, 29, 16, 24) + placed(front, 48, 16, 20, 30);

export const tablePictures: Readonly<Record<string, Drawing>> = {
  playerContainer: drawing(
    142,
    179,
    rect(1, 1, 140, 177, 16, white, { 'fill-opacity': 0.18, stroke: white, 'stroke-width': 2 }),
  ),
  ...Object.fromEntries(
    ([1, 2, 3, 4, 5, 6] as const).map((face) => [`dice${face}`, drawing(64, 64, die(face))]),
  ),
  dice_kivora: drawing(64, 64, restingDie()),
  close: roundButton('x', dark),
  help: roundButton('help-circle', { ...dark, size: 20 }),
  autoRollOn: autoRoll(true),
  autoRollOff: autoRoll(false),
  network3: linkBars(4, '#2BD97C'),
  network2: linkBars(2, '#2BD97C'),
  network1: linkBars(1, '#2BD97C'),
  network0: linkBars(0, white),
  logout: drawing(
    64,
    64,
    circle(32, 32, 30, '#3A2464'),
    placed(outline('logout', white, 2), 24, 33, 32, 32),
  ),
  trophy: drawing(24, 24, placed(cup(), 48, 12, 12, 24)),
  expand: drawing(9, 16, stroke('M1.5 6.6L4.5 9.6L7.5 6.6', gold.base, 1.3)),
  reconnecting: iconPicture('refresh', white),
  horizontalLine: dividingLine(),
  emojiPlaceholder: drawing(
    36,
    36,
    circle(18, 18, 17.5, '#10061D', { stroke: '#48406A' }),
    placed(outline('mood-smile', gold.base, 2), 24, 18, 18, 22),
  ),
};

export const toastPictures: Readonly<Record<string, Drawing>> = {
  pawn: drawing(34.8, 48, group('translate(-6.6 0)', pawn('red', { shadow: false }))),
  finalTurn: { ...filledPicture('flag', players.red.yard) },
};

export const networkPictures: Readonly<Record<string, Drawing>> = {
  NoInternet: iconPicture('wifi-off', white, 2),
  WeakInternet: iconPicture('wifi-2', gold.base, 2),
  InternetIsBack: iconPicture('wifi', white, 2),
};
