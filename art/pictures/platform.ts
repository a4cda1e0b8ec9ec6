/*
 * Builds one large record of interface pictures, from plain line icons to small composed scenes.
 * Simple entries go straight through the icon helpers, icons on a round ground share `disc`, and
 * the longer drawings have functions of their own. The pictures of the referral pages are merged
 * in at the end, so one record serves both groups. Everything is computed once, when the module
 * loads, and there is no state to keep in step afterwards.
 */
import { markPattern } from '../backdrops';
import { crossBadge, tickBadge } from '../badges';
import { iconPicture, outline, playSign, roundButton, trustBadge } from '../icons';
import { fallenPawn, governmentBuilding, locationOnMap } from '../illustrations';
import { gold, lilac, quiet, violet, white } from '../palette';
import { portraits } from '../portraits';
import { circle, type Drawing, drawing, ellipse, path, placed, rect, ring, stroke } from '../svg';
import { creditCoin, cup, purse, rupeeCoin } from '../treasure';
import { referralPictures } from './referral';

/** A white icon on a coloured disc. */
const disc = (name: string, fill: string): Drawing =>
  drawing(40, 40, circle(20, 20, 20, fill), placed(outline(name, white, 2.2), 24, 20, 20, 22));

/**
 * Adds nothing to `drawing`; it only marks pictures composed of several layers. The layers are
 * painted in the order given, so shadows and grounds come before the things on them.
 */
const scene = (width: number, height: number, ...content: string[]) =>
  drawing(width, height, ...content);

/**
 * Both states share the same bin, so they can replace each other without a jump. The tick is
 * painted last, centred at (62, 58) and 24 wide: it reaches x = 74, a little beyond the disc,
 * whose edge is at 40 + 32 = 72.
 */
const trash = (done: boolean) =>
  scene(
    80,
    80,
    ellipse(40, 74, 26, 3.4, '#0B0418', { opacity: 0.4 }),
    circle(40, 36, 32, '#4B1220'),
    placed(outline('trash', '#FF606A', 1.8), 24, 40, 36, 38),
    done ? placed(tickBadge(), 24, 62, 58, 24) : '',
  );

/**
 * Glass, sand and end plates, in that order. The glass runs from y = 12 to 68 while the plates
 * cover 7 to 14 and 66 to 73, so they hide its flat ends by two units each. The sand is a single
 * path with two closed shapes, the upper heap and the lower one, and has to follow the glass to be
 * seen.
 */
const hourglass = () =>
  scene(
    80,
    80,
    ellipse(40, 75, 24, 3.2, '#0B0418', { opacity: 0.4 }),
    path('M24 12H56C56 30 46 33 46 40S56 50 56 68H24C24 50 34 47 34 40S24 30 24 12z', '#E3D6F4'),
    path(
      'M28 24H52C50 32 43 34 41 39H39C37 34 30 32 28 24zM27 66C28 56 36 54 40 52C44 54 52 56 53 66z',
      gold.base,
    ),
    rect(19, 7, 42, 7, 3, violet),
    rect(19, 66, 42, 7, 3, violet),
  );

/**
 * The spread of `referralPictures` stands last, so a name used in both records would take the
 * referral picture without any error. In `lock-restrict` the shackle comes before the body, which
 * starts at y = 34 and covers the ends of the shackle at 36. The darker body below reaches y = 72
 * and the lighter one only 69, which leaves a rim of three units. Some names deliver equal
 * pictures, such as `deposit_green_bg` and `add_cash`; a change to one does not reach the other.
 */
export const platformPictures: Readonly<Record<string, Drawing>> = {
  backbutton: iconPicture('arrow-left', white, 2.4),
  arrow_right_white: iconPicture('chevron-right', white, 2.2),
  share_purple: iconPicture('share', violet, 2.2),
  'lock-restrict': scene(
    80,
    80,
    ellipse(40, 74, 24, 3.4, '#0B0418', { opacity: 0.4 }),
    stroke('M27 36V25a13 13 0 0 1 26 0V36', '#AEB7CB', 7),
    rect(17, 35, 46, 37, 8, '#B87808'),
    rect(17, 34, 46, 35, 8, gold.base),
    circle(40, 49, 5, gold.dark),
    rect(37.8, 50, 4.4, 11, 2, gold.dark),
  ),
  close_white: iconPicture('x', white, 2.2),
  back_icon_with_border: roundButton('chevron-left', { fill: '#24143C', edge: '#48306C' }),
  info_square: iconPicture('info-square-rounded', white, 2),
  copy_grey: iconPicture('copy', '#8F839F', 2),
  triangle: drawing(24, 14, path('M0 14L10.2 1.7a2.4 2.4 0 0 1 3.6 0L24 14z', '#2A1C42')),
  navigate_in_curved: iconPicture('corner-up-right', white, 2),
  Report: iconPicture('file-text', white, 2),
  download_report: iconPicture('download', white, 2),
  light_wo_circle: iconPicture('bolt', gold.base, 2),
  something_went_wrong_titanic: scene(160, 160, placed(fallenPawn(), 60, 80, 80, 150)),
  error_404_image: scene(160, 160, placed(fallenPawn(), 60, 80, 80, 150)),
  no_data_image: scene(
    160,
    160,
    circle(80, 76, 60, '#24143C'),
    ring(80, 76, 59, '#48306C', 2),
    placed(outline('search', quiet, 1.6), 24, 80, 76, 66),
  ),
  deposit_green_bg: disc('cash', '#12875B'),
  winnings_icon_yellow_bg: drawing(
    40,
    40,
    circle(20, 20, 20, '#4F3410'),
    placed(cup(), 48, 20, 20.5, 25),
  ),
  bonus_icon_pink_bg: disc('gift', '#B0407F'),
  extra_cash_blue_bg: disc('coin-rupee', '#1F60B1'),
  playerGameBalance: drawing(64, 58, purse()),
  withdrawableBalance: drawing(40, 40, placed(rupeeCoin(), 64, 20, 20, 40)),
  user_ProfileUpdate: iconPicture('user', quiet, 2),
  mail: iconPicture('mail', quiet, 2),
  ic_delete_white: iconPicture('trash', white, 2),
  ic_delete_red: trash(false),
  ic_deleted_red: trash(true),
  budgetIcon: drawing(
    80,
    72,
    placed(purse(), 64, 38, 40, 74),
    placed(crossBadge(), 24, 66, 18, 24),
  ),
  time: hourglass(),
  close_square: drawing(
    36,
    36,
    rect(0, 0, 36, 36, 10, '#3A2464'),
    placed(outline('x', white, 2.4), 24, 18, 18, 20),
  ),
  'update-check': drawing(24, 24, placed(tickBadge(), 24, 12, 12, 24)),
  dotPattern: drawing(110, 66, markPattern(110, 66)),
  missionsForYouTag: drawing(
    66,
    46,
    path('M0 0H66V46L33 37L0 46z', violet),
    path('M0 0H66V1.2H0z', '#A56BEA'),
  ),
  trustRng: trustBadge('arrows-shuffle'),
  trustIso: trustBadge('certificate'),
  trustSecure: trustBadge('lock'),
  trustInstant: trustBadge('bolt'),
  noInternet: iconPicture('wifi-off', white, 2),
  dcLogo: drawing(32, 32, placed(creditCoin(), 64, 16, 16, 32)),
  defaultProfile: drawing(64, 64, portraits[0]),
  ic_human: drawing(64, 64, portraits[1]),
  fetchingLocation: locationOnMap(),
  ic_embassy: governmentBuilding(),
  home_location: drawing(
    108,
    108,
    circle(54, 54, 50, '#24143C'),
    placed(outline('home', quiet, 1.5), 24, 54, 50, 64),
    placed(tickBadge(), 24, 80, 80, 30),
  ),
  add_cash: disc('cash', '#12875B'),
  play_cash_game: disc('dice-5', violet),
  earn_bonus: disc('gift', '#B0407F'),
  tournament: disc('trophy', '#DD9A16'),
  watch_video_banner: playSign(lilac.base, white),
  ...referralPictures,
};
