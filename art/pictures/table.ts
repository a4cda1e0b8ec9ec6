/*
 * Collects the pictures of the game table: boards, pawns, dice, lives, buttons, and signs for
 * messages and the connection. They are grouped in four records by where they are looked up, and a
 * name such as `close` may stand in two of them with different pictures. Pictures that exist once
 * per player colour are generated by `byColor` and spread into the record, so the palette decides
 * which of them exist. Most drawing is left to shared helpers; the certificate, the player's frame
 * and the dividing line are drawn here. All of it runs once, at load.
 */
import { tableBackground, turnGlow } from '../backdrops';
import { board } from '../board';
import { autoRoll, bubbles, connectionBars, safeCellShield } from '../hud';
import { filledPicture, iconPicture, outline, roundButton } from '../icons';
import { indiaMap, lostSignal } from '../illustrations';
import { mark, SMALL_CROWN } from '../marks';
import { gold, type PlayerColor, players, quiet, white } from '../palette';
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
import { cup, star } from '../treasure';

/**
 * `Object.keys` returns plain strings, hence the cast; it holds as long as `players` has only
 * player colours as keys. A colour added there gets a board, a life, a pawn and a highlight
 * without further changes here.
 */
const colors = Object.keys(players) as PlayerColor[];
/**
 * `name` makes the key and `draw` the picture, so red with `pawn_${color}` gives `pawn_red`. The
 * names are built at run time and the result has plain string keys, so a misspelt template is not
 * caught by the compiler. A `draw` may ignore the colour: the highlights are the same ring under a
 * name for each colour.
 */
const byColor = (name: (color: PlayerColor) => string, draw: (color: PlayerColor) => Drawing) =>
  Object.fromEntries(colors.map((color) => [name(color), draw(color)]));

/**
 * Shared look of the round buttons on the table. Uses that need a smaller or larger sign spread it
 * and add `size`, which leaves this object unchanged.
 */
const dark = { fill: '#10061D', edge: '#48406A' };

/** Certificate for the random number generator: a paper with a seal. */
const certificate = (): Drawing =>
  drawing(
    295,
    202,
    rect(0, 0, 295, 202, 6, '#FFF9EE'),
    rect(7, 7, 281, 188, 3, 'none', { stroke: '#B79BE8', 'stroke-width': 1.2 }),
    rect(10.5, 10.5, 274, 181, 1, 'none', { stroke: '#D9CBB3', 'stroke-width': 0.8 }),
    mark('star', players.yellow.tile, 20, 20, 9),
    mark('drop', players.blue.yard, 275, 20, 9),
    mark('clover', players.green.tile, 20, 182, 9),
    mark('diamond', players.red.tile, 275, 182, 9),
    placed(path(SMALL_CROWN, gold.shade), 24, 147.5, 32, 22),
    lettering('CERTIFICATE', {
      x: 148.5,
      y: 64,
      size: 20,
      weight: 700,
      fill: '#2A1050',
      spacing: 2.2,
    }),
    lettering('Random Number Generator', {
      x: 147.5,
      y: 80,
      size: 10,
      weight: 600,
      fill: '#6D2AB6',
    }),
    ...[95, 104, 113, 122].map((y, line) => {
      // Grey bars stand in for lines of text, and the last is shorter, like the end of a
      // paragraph. With the inset on both sides, the first three are 295 - 124 = 171 wide and the
      // last 295 - 184 = 111, so they stay centred.
      const inset = line === 3 ? 92 : 62;
      // `y` is the middle of the bar, so half of its height of 3 is taken off to get the top edge.
      return rect(inset, y - 1.5, 295 - 2 * inset, 3, 1.5, '#DDD3C0');
    }),
    stroke(
      'M47 168C52 158 56 154 57 158S54 171 59 165S66 153 68 158S66 170 72 165S84 161 90 161',
      '#2A1050',
      1.5,
    ),
    rect(40, 174, 64, 0.8, 0, '#C9B48A'),
    path('M211 160L206 184L220.5 177L235 184L230 160z', players.red.yard),
    circle(220.5, 154, 18, gold.shade),
    circle(220.5, 152.5, 18, gold.base),
    ring(220.5, 152.5, 13.5, '#B87808', 1.3),
    stroke('M213.5 153L218.5 158L228 148', gold.dark, 3),
  );

/** A yard and the ring for the profile image. The app tints it in the player's colour. */
const playerContainer = (): Drawing =>
  drawing(
    142,
    179,
    path(
      'M6 0H136A6 6 0 0 1 142 6V136A6 6 0 0 1 136 142H16A16 16 0 0 1 0 126V6A6 6 0 0 1 6 0zM12 9A3 3 0 0 0 9 12V126A7 7 0 0 0 16 133H130A3 3 0 0 0 133 130V12A3 3 0 0 0 130 9z',
      white,
      { 'fill-rule': 'evenodd' },
    ),
    rect(9, 9, 124, 124, 3, white, { opacity: 0.12 }),
    ring(71, 147, 27.2, white, 3.4),
  );

const dividingLine = (): Drawing => {
  // The third value of a stop is its opacity: the line is invisible at both ends and strongest
  // halfway.
  const fade = linear(
    [
      [0, '#8E6BBF', 0],
      [0.5, '#8E6BBF'],
      [1, '#8E6BBF', 0],
    ],
    { x: 1, y: 0 },
  );
  // Two lines of 64 leave a gap from 64 to 86, whose middle is x = 75, where the star stands. The
  // lines are 1 high and start at 9.5, so they run through y = 10, level with the star's centre.
  // Changing one length alone would put the star off centre.
  return drawing(
    150,
    20,
    fade.definition,
    rect(0, 9.5, 64, 1, 0, fade.fill),
    rect(86, 9.5, 64, 1, 0, fade.fill),
    star(quiet, 75, 10, 11),
  );
};

/**
 * One colour and line width for the whole set, so that pairs such as `volume_on` and `volume_off`
 * differ only in their sign.
 */
const sideIcon = (name: string) => iconPicture(name, quiet, 2);

/** Images that the app refers to by name, as if they were native resources of the phone. */
export const nativePictures: Readonly<Record<string, Drawing>> = {
  indianMap: indiaMap(),
  table_event_bg: tableBackground(),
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

/**
 * `as const` keeps the faces as the exact numbers 1 to 6 instead of any number; they yield `dice1`
 * to `dice6`. The number in a `network` name is a level, not a count of bars: level 3 shows 4
 * bars, level 2 shows 2 and level 1 shows 1. Level 0 passes white instead of green, with no bars
 * lit.
 */
export const tablePictures: Readonly<Record<string, Drawing>> = {
  playerContainer: playerContainer(),
  ...Object.fromEntries(
    ([1, 2, 3, 4, 5, 6] as const).map((face) => [`dice${face}`, drawing(64, 64, die(face))]),
  ),
  dice_kivora: drawing(64, 64, restingDie()),
  close: roundButton('x', dark),
  help: roundButton('help-circle', { ...dark, size: 20 }),
  autoRollOn: autoRoll(true),
  autoRollOff: autoRoll(false),
  network3: connectionBars(4, '#2BD97C'),
  network2: connectionBars(2, '#2BD97C'),
  network1: connectionBars(1, '#2BD97C'),
  network0: connectionBars(0, white),
  logout: drawing(
    64,
    64,
    circle(32, 32, 30, '#3A2464'),
    placed(outline('logout', white, 2), 24, 33, 32, 32),
  ),
  trophy: drawing(24, 24, placed(cup(), 48, 12, 12, 24)),
  expand: drawing(9, 16, stroke('M1.5 6.6L4.5 9.6L7.5 6.6', gold.base, 1.3)),
  horizontalLine: dividingLine(),
  emojiPlaceholder: drawing(
    36,
    36,
    circle(18, 18, 17.5, '#10061D', { stroke: '#48406A' }),
    placed(outline('mood-smile', gold.base, 2), 24, 18, 18, 22),
  ),
};

/**
 * The pawn is drawn in a square of 48, but this picture is only 34.8 wide. Moving it left by 6.6,
 * half of the difference of 13.2, trims both sides equally and keeps the pawn in the middle. Its
 * shadow is left out.
 */
export const toastPictures: Readonly<Record<string, Drawing>> = {
  pawn: drawing(34.8, 48, group('translate(-6.6 0)', pawn('red', { shadow: false }))),
  finalTurn: { ...filledPicture('flag', players.red.yard) },
};

/**
 * `NoInternet` is a larger drawing of 70 × 70, while the other three are plain line icons. Gold
 * sets the weak connection apart from the white signs for reconnecting and for being back.
 */
export const networkPictures: Readonly<Record<string, Drawing>> = {
  NoInternet: drawing(70, 70, lostSignal()),
  WeakInternet: iconPicture('wifi-2', gold.base, 2),
  InternetIsBack: iconPicture('wifi', white, 2),
  reconnecting: iconPicture('refresh', white, 2),
};
