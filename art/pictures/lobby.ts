/*
 * Builds the pictures of the lobby, the avatars, the game variants, the free app and the
 * tournaments. Simple icons come from the icon helpers, and larger drawings from other modules are
 * fitted into their box by boxed or placed. Composed pictures are painted from back to front, with
 * badges last. Everything is made once when the module loads, and all.ts then assigns each table
 * to its folder, with the keys as file names.
 */
import { glow, markPattern } from '../backdrops';
import { alertBadge, minusBadge, tickBadge } from '../badges';
import { searchBoard } from '../board';
import {
  filled,
  filledPicture,
  iconPicture,
  invite,
  outline,
  playSign,
  roundButton,
} from '../icons';
import {
  cupWithStar,
  fallenPawn,
  gameTile,
  magnifier,
  papers,
  swordsAndShield,
} from '../illustrations';
import { appIcon, logo, sleepingDie } from '../logo';
import { mark, SMALL_CROWN } from '../marks';
import { instantLine, plate, starLine, tagArrow } from '../ornaments';
import { background, gold, lilac, quiet, violet, white } from '../palette';
import { portraits, silhouette } from '../portraits';
import {
  circle,
  type Drawing,
  drawing,
  ellipse,
  group,
  lettering,
  path,
  placed,
  rect,
  ring,
  stroke,
} from '../svg';
import { creditCoin, crown, cup, purse, rupeeCoin, star } from '../treasure';

/**
 * Grey of the tabs that aren't selected. Their selected versions are white and mostly filled, so a
 * tab changes in shape as well as in colour.
 */
const idle = '#A79FB3';
/**
 * Dark colour for icons that need to stand out on a light ground, such as blackCalendar.
 */
const ink = '#111835';

/**
 * Here box is the size in which the content was drawn, and size is that of the finished picture,
 * which equals box if it is left out. For example, boxed(creditCoin(), 64, 32) shrinks the coin to
 * half and centres it at (16, 16). A wrong box would scale the content wrongly and move it off the
 * centre.
 */
const boxed = (content: string, box: number, size = box) =>
  drawing(size, size, placed(content, box, size / 2, size / 2, size));

/**
 * Gives only the unselected state. The selected one is a separate entry in the table, so a tab
 * with a new icon needs both changed.
 */
const tab = (name: string) => iconPicture(name, idle);

/** A filled wallet. The icon package has this icon only as an outline. */
const filledWallet =
  rect(3.5, 4, 15.5, 17, 3, white) +
  rect(7, 7.2, 12, 1.8, 0.9, '#2A1747') +
  rect(13, 10.6, 9.6, 6.8, 3.4, '#2A1747') +
  rect(14.4, 12, 7, 4, 2, white);

const bell = (color: string) => filledPicture('bell', color);

/**
 * Both states look equally large, so the box doesn't jump when it is ticked. The filled one
 * reaches from 2 to 22. The empty one is a rectangle from 3 to 21 whose stroke of 1.8 adds 0.9 on
 * each side, which gives 2.1 to 21.9.
 */
const checkbox = (isOn: boolean) =>
  isOn
    ? drawing(
        24,
        24,
        rect(2, 2, 20, 20, 6, '#00B270'),
        stroke('M7 12.4L10.6 16L17 8.8', white, 2.6),
      )
    : drawing(24, 24, rect(3, 3, 18, 18, 5, 'none', { stroke: '#8F839F', 'stroke-width': 1.8 }));

/**
 * Nearly as large as the ring of dontAskInactive, which reaches 9.5 + 0.9 = 10.4 from the centre,
 * so the two states can replace each other.
 */
const dot = (color: string) => drawing(24, 24, circle(12, 12, 10, color));

/**
 * Some entries draw the same thing under two names, such as lineStar and lineWithStar or
 * circleTick and roundTick. Each name is a file of its own, so neither can be dropped just because
 * the other exists. Where the app icon is part of a larger picture, as in getApp and twoDice, its
 * body is taken, because placed works on markup and not on a finished drawing. A dark circle
 * slightly larger than a badge, as in ready and lowBalanceGST, is painted before it and separates
 * it from the drawing below: 9.6 against a badge radius of 8 leaves a rim of 1.6.
 */
export const lobbyPictures: Readonly<Record<string, Drawing>> = {
  gameLogo: logo(),
  emptyTab: sleepingDie(),
  dcIcon: boxed(creditCoin(), 64, 32),
  dcTick: drawing(
    32,
    32,
    placed(creditCoin(), 64, 15, 15, 29),
    placed(tickBadge(), 24, 25, 25, 13),
  ),
  dontAskActive: dot('#01C981'),
  dontAskInactive: drawing(24, 24, ring(12, 12, 9.5, '#8F839F', 1.8)),
  report: boxed(papers(), 48),
  rightArrowProfile: iconPicture('chevron-right', quiet, 2.4),
  hamburgerClose: roundButton('x', { fill: '#2F1B4E' }),
  rightArrowCurved: iconPicture('chevron-right', '#8F839F', 2),
  fallbackProfileImage: boxed(portraits[0], 64),
  backButton: iconPicture('arrow-left', white, 2.2),
  close: roundButton('x', { fill: '#3A2464', edge: '#6B4E99' }),
  people: iconPicture('users', quiet),
  help: iconPicture('help-circle', white),
  lockPurple: filledPicture('lock', violet),
  gameTips: drawing(
    70,
    16,
    rect(0, 0, 70, 16, 8, quiet),
    lettering('GAME TIPS', { x: 35, y: 11.2, size: 9, weight: 700, fill: '#2A1050', spacing: 0.2 }),
  ),
  swordShield: drawing(140, 140, swordsAndShield()),
  pageScrollArrow: iconPicture('chevron-left', white, 2.4),
  playButton: playSign(lilac.base, white),
  playButton2: playSign('#FFFFFFEB', violet, 48),
  profileExpand: drawing(
    24,
    24,
    circle(12, 12, 12, white),
    stroke('M7.2 8.2H16.8M7.2 12H16.8M7.2 15.8H16.8', '#3A2464', 1.9),
  ),
  sortSelected: drawing(
    24,
    24,
    circle(12, 12, 11, '#00A35A'),
    stroke('M7 12.4L10.6 16L17 8.8', white, 2.8),
  ),
  sortUnselected: drawing(24, 24, ring(12, 12, 9.5, '#8F839F', 1.8)),
  bottomHome: tab('home'),
  bottomMyGames: tab('dice-5'),
  bottomEarnCash: boxed(rupeeCoin(), 64, 44),
  bottomReferral: tab('user-plus'),
  bottomMyWallet: tab('wallet'),
  bottomEarnCashActive: drawing(
    44,
    44,
    circle(22, 22, 22, '#FFFFFF', { opacity: 0.16 }),
    placed(rupeeCoin(), 64, 22, 22, 40),
  ),
  bottomExpHomeActive: filledPicture('home', white),
  bottomExpMyGamesActive: filledPicture('dice-5', white),
  bottomExpReferralActive: drawing(24, 24, invite(white)),
  bottomExpMyWalletActive: drawing(24, 24, filledWallet),
  logout: iconPicture('logout', quiet),
  RNG: iconPicture('certificate', quiet),
  termsNConditions: iconPicture('file-text', quiet),
  chat: iconPicture('headset', quiet),
  FAQ: iconPicture('help-circle', quiet),
  Offer: iconPicture('circle-percentage', quiet),
  missionRewards: iconPicture('target-arrow', quiet),
  responsibleGaming: iconPicture('heart-handshake', quiet),
  KYC: iconPicture('id', quiet),
  wallet: iconPicture('wallet', quiet),
  refer: iconPicture('user-plus', quiet),
  matchMaking: searchBoard(),
  ready: drawing(
    64,
    64,
    silhouette('#12875B', '#C9F7E2'),
    circle(50, 50, 12.6, '#22123F'),
    placed(tickBadge(), 24, 50, 50, 22),
  ),
  crown: drawing(50, 43, group('scale(0.5)', crown())),
  lowCashRupee: boxed(rupeeCoin(), 64, 32),
  lowBalanceGST: drawing(
    64,
    58,
    purse(),
    circle(16.5, 20.5, 9.6, '#2A1C42'),
    placed(minusBadge(), 24, 16.5, 20.5, 16),
  ),
  lowCashBonus: boxed(outline('gift', gold.base, 2), 24, 32),
  lowCashWallet: drawing(64, 58, purse()),
  upcoming: filledPicture('lock', ink),
  mathcmakingTips: iconPicture('bulb', gold.base, 2),
  cancelSearch: drawing(70, 70, magnifier()),
  calendarReminder: drawing(
    64,
    64,
    ellipse(32, 59, 21, 3, '#0B0418', { opacity: 0.4 }),
    rect(10, 12, 44, 43, 8, '#B7A2D6'),
    rect(10, 10, 44, 43, 8, '#FFF9EE'),
    path('M10 24V18a8 8 0 0 1 8-8H46a8 8 0 0 1 8 8V24z', '#D7212E'),
    stroke('M21 6V14M43 6V14', quiet, 4),
    mark('star', gold.shade, 32, 38, 24),
  ),
  appMinimalIcon: appIcon(48),
  toolTip: drawing(24, 14, path('M0 14L10.2 1.7a2.4 2.4 0 0 1 3.6 0L24 14z', '#F4F2F8')),
  popupTip: iconPicture('bulb', white, 2),
  getApp: drawing(
    64,
    64,
    placed(appIcon(64).body, 64, 30, 30, 54),
    circle(49, 49, 13, '#22123F'),
    circle(49, 49, 11, '#01C981'),
    placed(outline('download', white, 2.6), 24, 49, 49, 15),
  ),
  howToPlayIcon: iconPicture('book-2', white, 2.2),
  sort: iconPicture('sort-ascending', white),
  arrow: iconPicture('chevron-down', gold.base, 2.4),
  clock: filledPicture('clock', '#D14B54'),
  scroll: iconPicture('chevron-down', white, 2.4),
  uncheckedCheckbox: checkbox(false),
  checkedCheckbox: checkbox(true),
  exclamation: drawing(60, 60, fallenPawn()),
  playerCount: iconPicture('users', white, 2),
  zorvakText: drawing(
    56,
    12,
    lettering('ZORVAK', { x: 28.4, y: 10, size: 11.2, weight: 800, fill: gold.base, spacing: 1 }),
  ),
  goldenClock: filledPicture('clock', gold.base),
  whatsappLogo: drawing(
    24,
    24,
    filled('message-circle', '#25C161'),
    placed(filled('phone', white), 24, 12.4, 11.8, 11.4),
  ),
  requestInstantLine: instantLine('Request Instant Match', 250, 34, 14.5),
  requestInstantBig: instantLine('Request Instant Match', 250, 52, 18, false),
  instantMatchLine: instantLine('Instant Match', 186, 34, 15.5),
  purpleFocusHalf: glow(160, 80, '#8A45E6'),
  lineStar: starLine(),
  instantArrow: tagArrow(),
  goldCrown: drawing(28, 20, placed(path(SMALL_CROWN, gold.base), 24, 14, 9.4, 26)),
  blackRightArrow: iconPicture('chevron-right', ink, 2.4),
  blackCalendar: iconPicture('calendar', ink, 2),
  star: drawing(24, 24, mark('star', gold.base, 12, 12, 24)),
  unknownUser: boxed(silhouette('#3A2464', '#8E6BBF'), 64),
  bellFilled: bell(white),
  bellYellow: bell(gold.base),
  circleTick: boxed(tickBadge(), 24),
  purplePlate: plate(),
  lineWithStar: starLine(),
  starCup: drawing(90, 90, cupWithStar()),
  selectedFilter: filledPicture('filter', white),
  unselectedFilter: iconPicture('filter', white),
  cashGameSelected: filledPicture('dice-5', white),
  cashGameUnselected: tab('dice-5'),
  leagueSelected: filledPicture('trophy', white),
  leagueUnselected: tab('trophy'),
  roundTick: boxed(tickBadge(), 24),
  withdrawFilled: drawing(
    32,
    32,
    circle(16, 16, 16, '#12875B'),
    placed(outline('cash', white, 2), 24, 16, 16, 20),
  ),
  exclamationTriangle: filledPicture('alert-triangle', '#EF3938'),
  singleStar: drawing(24, 24, star(gold.base, 12, 12, 24)),
  topFocus: glow(360, 160, '#6D2AB6'),
  twoDice: drawing(
    64,
    40,
    placed(appIcon(64).body, 64, 18, 20, 34),
    placed(appIcon(64).body, 64, 46, 20, 34),
  ),
  dummyPawnsBg: drawing(360, 120, rect(0, 0, 360, 120, 0, background), markPattern(360, 120)),
  prizeRevised: drawing(
    64,
    64,
    placed(cup(), 48, 30, 32, 54),
    placed(alertBadge(), 24, 50, 16, 20),
  ),
  appIcon: appIcon(160),
};

/**
 * Names count from 1 while the list counts from 0, so the first portrait becomes profileIcon1. The
 * order of portraits therefore decides which face a name stands for: add new ones at the end,
 * because an insertion further up would give later names another face. The first portrait is also
 * the fallbackProfileImage of the lobby, and hosted.ts uses the second for its creator pictures.
 */
export const avatarPictures: Readonly<Record<string, Drawing>> = Object.fromEntries(
  portraits.map((portrait, index) => [`profileIcon${index + 1}`, boxed(portrait, 64)]),
);

/**
 * The two colours tell the variants apart, and the faster-looking symbols, a bolt and double
 * chevrons, appear only on FAST and EXPRESS. The two classic variants have no symbol, so their
 * colours alone distinguish them and must stay different. CLASSIC_8 has the same tile as
 * referralCasual in hosted.ts, which is saved at another scale, so a new look for one probably
 * belongs in both.
 */
export const variantPictures: Readonly<Record<string, Drawing>> = {
  FAST: gameTile('red', 'yellow', filled('bolt', gold.dark)),
  CLASSIC_8: gameTile('green', 'blue'),
  CLASSIC_10: gameTile('blue', 'red'),
  EXPRESS: gameTile('yellow', 'blue', outline('chevrons-right', gold.dark, 4)),
};

/**
 * Several names repeat those of lobbyPictures but are saved in the folder of the free app. The tab
 * for earning shows the credit coin here instead of the rupee coin, in the same sizes: 44 when
 * idle, and 40 on a pale circle when active. The spelling of crownReawrds is part of a file name,
 * so it can't be changed here alone. In all.ts the paid app's pictures are merged over this table,
 * so a key used in both would lose its drawing from here.
 */
export const freePictures: Readonly<Record<string, Drawing>> = {
  bottomExpReferralActive: drawing(24, 24, invite(white)),
  bottomEarnCash: boxed(creditCoin(), 64, 44),
  bottomEarnCashActive: drawing(
    44,
    44,
    circle(22, 22, 22, '#FFFFFF', { opacity: 0.16 }),
    placed(creditCoin(), 64, 22, 22, 40),
  ),
  crownReawrds: drawing(50, 43, group('scale(0.5)', crown())),
  infoIcon: iconPicture('info-circle', quiet),
  freeAppLockIcon: filledPicture('lock', quiet),
};

/** Icons for the start, seats, prize pool, end and buy-in of a tournament. */
export const tournamentPictures: Readonly<Record<string, Drawing>> = {
  t_1: iconPicture('clock-play', quiet),
  t_2: iconPicture('armchair', quiet),
  t_3: iconPicture('trophy', quiet),
  t_4: iconPicture('clock-stop', quiet),
  t_5: iconPicture('ticket', quiet),
};
