/*
 * Maps names to pictures, in tables that are built once, when the module is first imported. Most
 * pictures come from one of two sources: `require` with a literal path, which the bundler resolves
 * to an asset of the bundle, and `getNativeAssetSource`, which turns a name into a URI marked with
 * `isNativeImage`. `packed` types tables of the first kind, and `pictures` those that mix both. A
 * picture of the second kind also needs a file under its bare name in `nativeImageFiles.ts`, since
 * the URI itself leads to no resource.
 */
import { platformImages } from '@platform/ui/images';
import type { ImageSourcePropType } from 'react-native';
import { getNativeAssetSource, type NativeImageSource } from './nativeImages';

/**
 * What a component has to accept if it shows entries of a mixed table. The `isNativeImage` mark
 * tells the two kinds apart: React Native can show the first as it is, while the second must be
 * looked up by name first.
 */
export type PictureSource = ImageSourcePropType | NativeImageSource;

// `packed` and `pictures` return their table unchanged, but with a type, because `require` returns
// `any`.
const packed = <Key extends string>(
  table: Record<Key, ImageSourcePropType>,
): Readonly<Record<Key, ImageSourcePropType>> => table;
/**
 * For tables in which some entries are native. With `packed`, the type would no longer show that a
 * value may be a `NativeImageSource`, and a caller could pass it straight to React Native's own
 * image component.
 */
const pictures = <Key extends string>(
  table: Record<Key, PictureSource>,
): Readonly<Record<Key, PictureSource>> => table;

/**
 * Typed with `pictures` because `indianMap` is a native image among bundled ones. `share` has no
 * file in this folder: it is the picture that the platform's own UI uses, so a change there shows
 * here too.
 */
export const lobbyImages = pictures({
  gameLogo: require('./pictures/lobby/gameLogo.webp'),
  emptyTab: require('./pictures/lobby/emptyTab.webp'),
  dcIcon: require('./pictures/lobby/dcIcon.webp'),
  dcTick: require('./pictures/lobby/dcTick.webp'),
  dontAskActive: require('./pictures/lobby/dontAskActive.webp'),
  dontAskInactive: require('./pictures/lobby/dontAskInactive.webp'),
  report: require('./pictures/lobby/report.webp'),
  rightArrowProfile: require('./pictures/lobby/rightArrowProfile.webp'),
  hamburgerClose: require('./pictures/lobby/hamburgerClose.webp'),
  rightArrowCurved: require('./pictures/lobby/rightArrowCurved.webp'),
  fallbackProfileImage: require('./pictures/lobby/fallbackProfileImage.webp'),
  backButton: require('./pictures/lobby/backButton.webp'),
  close: require('./pictures/lobby/close.webp'),
  people: require('./pictures/lobby/people.webp'),
  help: require('./pictures/lobby/help.webp'),
  lockPurple: require('./pictures/lobby/lockPurple.webp'),
  gameTips: require('./pictures/lobby/gameTips.webp'),
  swordShield: require('./pictures/lobby/swordShield.webp'),
  pageScrollArrow: require('./pictures/lobby/pageScrollArrow.webp'),
  playButton: require('./pictures/lobby/playButton.webp'),
  profileExpand: require('./pictures/lobby/profileExpand.webp'),
  sortSelected: require('./pictures/lobby/sortSelected.webp'),
  sortUnselected: require('./pictures/lobby/sortUnselected.webp'),
  bottomHome: require('./pictures/lobby/bottomHome.webp'),
  bottomMyGames: require('./pictures/lobby/bottomMyGames.webp'),
  bottomEarnCash: require('./pictures/lobby/bottomEarnCash.webp'),
  bottomReferral: require('./pictures/lobby/bottomReferral.webp'),
  bottomMyWallet: require('./pictures/lobby/bottomMyWallet.webp'),
  bottomEarnCashActive: require('./pictures/lobby/bottomEarnCashActive.webp'),
  bottomExpHomeActive: require('./pictures/lobby/bottomExpHomeActive.webp'),
  bottomExpMyGamesActive: require('./pictures/lobby/bottomExpMyGamesActive.webp'),
  bottomExpReferralActive: require('./pictures/lobby/bottomExpReferralActive.webp'),
  bottomExpMyWalletActive: require('./pictures/lobby/bottomExpMyWalletActive.webp'),
  logout: require('./pictures/lobby/logout.webp'),
  RNG: require('./pictures/lobby/RNG.webp'),
  termsNConditions: require('./pictures/lobby/termsNConditions.webp'),
  chat: require('./pictures/lobby/chat.webp'),
  FAQ: require('./pictures/lobby/FAQ.webp'),
  Offer: require('./pictures/lobby/Offer.webp'),
  missionRewards: require('./pictures/lobby/missionRewards.webp'),
  responsibleGaming: require('./pictures/lobby/responsibleGaming.webp'),
  KYC: require('./pictures/lobby/KYC.webp'),
  wallet: require('./pictures/lobby/wallet.webp'),
  refer: require('./pictures/lobby/refer.webp'),
  matchMaking: require('./pictures/lobby/matchMaking.webp'),
  ready: require('./pictures/lobby/ready.webp'),
  crown: require('./pictures/lobby/crown.webp'),
  lowCashRupee: require('./pictures/lobby/lowCashRupee.webp'),
  lowBalanceGST: require('./pictures/lobby/lowBalanceGST.webp'),
  lowCashBonus: require('./pictures/lobby/lowCashBonus.webp'),
  lowCashWallet: require('./pictures/lobby/lowCashWallet.webp'),
  upcoming: require('./pictures/lobby/upcoming.webp'),
  mathcmakingTips: require('./pictures/lobby/mathcmakingTips.webp'),
  cancelSearch: require('./pictures/lobby/cancelSearch.webp'),
  calendarReminder: require('./pictures/lobby/calendarReminder.webp'),
  appMinimalIcon: require('./pictures/lobby/appMinimalIcon.webp'),
  toolTip: require('./pictures/lobby/toolTip.webp'),
  popupTip: require('./pictures/lobby/popupTip.webp'),
  getApp: require('./pictures/lobby/getApp.webp'),
  howToPlayIcon: require('./pictures/lobby/howToPlayIcon.webp'),
  sort: require('./pictures/lobby/sort.webp'),
  arrow: require('./pictures/lobby/arrow.webp'),
  clock: require('./pictures/lobby/clock.webp'),
  scroll: require('./pictures/lobby/scroll.webp'),
  uncheckedCheckbox: require('./pictures/lobby/uncheckedCheckbox.webp'),
  checkedCheckbox: require('./pictures/lobby/checkedCheckbox.webp'),
  exclamation: require('./pictures/lobby/exclamation.webp'),
  playerCount: require('./pictures/lobby/playerCount.webp'),
  zorvakText: require('./pictures/lobby/zorvakText.webp'),
  indianMap: getNativeAssetSource('indianMap.webp'),
  playButton2: require('./pictures/lobby/playButton2.webp'),
  goldenClock: require('./pictures/lobby/goldenClock.webp'),
  whatsappLogo: require('./pictures/lobby/whatsappLogo.webp'),
  requestInstantLine: require('./pictures/lobby/requestInstantLine.webp'),
  requestInstantBig: require('./pictures/lobby/requestInstantBig.webp'),
  instantMatchLine: require('./pictures/lobby/instantMatchLine.webp'),
  purpleFocusHalf: require('./pictures/lobby/purpleFocusHalf.webp'),
  lineStar: require('./pictures/lobby/lineStar.webp'),
  instantArrow: require('./pictures/lobby/instantArrow.webp'),
  goldCrown: require('./pictures/lobby/goldCrown.webp'),
  blackRightArrow: require('./pictures/lobby/blackRightArrow.webp'),
  blackCalendar: require('./pictures/lobby/blackCalendar.webp'),
  star: require('./pictures/lobby/star.webp'),
  unknownUser: require('./pictures/lobby/unknownUser.webp'),
  bellFilled: require('./pictures/lobby/bellFilled.webp'),
  bellYellow: require('./pictures/lobby/bellYellow.webp'),
  circleTick: require('./pictures/lobby/circleTick.webp'),
  purplePlate: require('./pictures/lobby/purplePlate.webp'),
  lineWithStar: require('./pictures/lobby/lineWithStar.webp'),
  starCup: require('./pictures/lobby/starCup.webp'),
  selectedFilter: require('./pictures/lobby/selectedFilter.webp'),
  unselectedFilter: require('./pictures/lobby/unselectedFilter.webp'),
  cashGameSelected: require('./pictures/lobby/cashGameSelected.webp'),
  cashGameUnselected: require('./pictures/lobby/cashGameUnselected.webp'),
  leagueSelected: require('./pictures/lobby/leagueSelected.webp'),
  leagueUnselected: require('./pictures/lobby/leagueUnselected.webp'),
  share: platformImages.share_purple,
  roundTick: require('./pictures/lobby/roundTick.webp'),
  withdrawFilled: require('./pictures/lobby/withdrawFilled.webp'),
  exclamationTriangle: require('./pictures/lobby/exclamationTriangle.webp'),
  singleStar: require('./pictures/lobby/singleStar.webp'),
  topFocus: require('./pictures/lobby/topFocus.webp'),
  twoDice: require('./pictures/lobby/twoDice.webp'),
  dummyPawnsBg: require('./pictures/lobby/dummyPawnsBg.webp'),
  prizeRevised: require('./pictures/lobby/prizeRevised.webp'),
  appIcon: require('./pictures/lobby/appIcon.webp'),
});

/**
 * The order matters, because pictures are picked by index. A new one belongs at the end: inserted
 * before the seventh, it would give other players in a league a different face. With six pictures
 * in use there, player 14 gets index 14 % 6 = 2, which is `profileIcon3`.
 */
const avatars: readonly ImageSourcePropType[] = [
  require('./pictures/avatars/profileIcon1.webp'),
  require('./pictures/avatars/profileIcon2.webp'),
  require('./pictures/avatars/profileIcon3.webp'),
  require('./pictures/avatars/profileIcon4.webp'),
  require('./pictures/avatars/profileIcon5.webp'),
  require('./pictures/avatars/profileIcon6.webp'),
  require('./pictures/avatars/profileIcon7.webp'),
  require('./pictures/avatars/profileIcon8.webp'),
];

/**
 * All eight avatars, as the same array and not a copy. Indexes 6 and 7 exist here but not in
 * `userProfileImages`, so an index for one list is not always valid for the other.
 */
export const profileImage = avatars;
/** Profile images of the other players in a league. The player id modulo 6 is the index. */
export const userProfileImages = avatars.slice(0, 6);

/**
 * One picture for each variant key. The guide pages further down come only in a fast and a classic
 * set, so these four keys can't be used to look them up.
 */
export const cashGameVariant = packed({
  FAST: require('./pictures/variants/FAST.webp'),
  CLASSIC_8: require('./pictures/variants/CLASSIC_8.webp'),
  CLASSIC_10: require('./pictures/variants/CLASSIC_10.webp'),
  EXPRESS: require('./pictures/variants/EXPRESS.webp'),
});

/** Icons for the start, seats, prize pool, end and buy-in of a tournament. No screen shows them. */
export const howToPlayUrl = packed({
  t_1: require('./pictures/tournament/t_1.webp'),
  t_2: require('./pictures/tournament/t_2.webp'),
  t_3: require('./pictures/tournament/t_3.webp'),
  t_4: require('./pictures/tournament/t_4.webp'),
  t_5: require('./pictures/tournament/t_5.webp'),
});

/** Images that only the free build shows. */
export const playstoreImgUrl = packed({
  bottomExpReferralActive: require('./pictures/free/bottomExpReferralActive.webp'),
  bottomEarnCash: require('./pictures/free/bottomEarnCash.webp'),
  bottomEarnCashActive: require('./pictures/free/bottomEarnCashActive.webp'),
  crownReawrds: require('./pictures/free/crownReawrds.webp'),
  infoIcon: require('./pictures/free/infoIcon.webp'),
  freeAppLockIcon: require('./pictures/free/freeAppLockIcon.webp'),
});

/** Images for the free build's advertisements for the paid app. */
export const paidAppImages = packed({
  app_upgrade_ad: require('./pictures/free/app_upgrade_ad.webp'),
  banner_bg: require('./pictures/free/banner_bg.webp'),
  current_dc_balance_banner: require('./pictures/free/current_dc_balance_banner.webp'),
  expiring_label: require('./pictures/free/expiring_label.webp'),
  ic_ad_label: require('./pictures/free/ic_ad_label.webp'),
  trans_time: require('./pictures/free/trans_time.webp'),
  you_have_text: require('./pictures/free/you_have_text.webp'),
});

/** Images of the digits and the decimal point, for the balance in the banner of the free build. */
export const numberMap: Readonly<Partial<Record<string, ImageSourcePropType>>> = {
  '0': require('./pictures/free/number_0.webp'),
  '1': require('./pictures/free/number_1.webp'),
  '2': require('./pictures/free/number_2.webp'),
  '3': require('./pictures/free/number_3.webp'),
  '4': require('./pictures/free/number_4.webp'),
  '5': require('./pictures/free/number_5.webp'),
  '6': require('./pictures/free/number_6.webp'),
  '7': require('./pictures/free/number_7.webp'),
  '8': require('./pictures/free/number_8.webp'),
  '9': require('./pictures/free/number_9.webp'),
  '.': require('./pictures/free/number_dot.webp'),
};

/**
 * Builds the native pictures of one player's corner. A name may be put together from the colour
 * here, unlike a path in `require`, which must be literal. For `red`, the board is
 * `game_board_red.webp`, with the URI `asset:/custom/game_board_red.webp`, or just the file name
 * on iOS. A lost life looks the same in every colour, so its name has no colour in it. A new
 * colour needs its own board and life files in `nativeImageFiles.ts`.
 */
const home = (color: 'red' | 'blue' | 'green' | 'yellow') => ({
  gameBoard: getNativeAssetSource(`game_board_${color}.webp`),
  life: getNativeAssetSource(`life_${color}.webp`),
  lifeLost: getNativeAssetSource('life_lost.webp'),
});

/**
 * Declared with a type before it goes into `boardImports`, which passes through neither `packed`
 * nor `pictures`. Written there directly, the `require` would make the property `any`.
 */
const playerContainer: ImageSourcePropType = require('./pictures/table/playerContainer.webp');

/**
 * Everything in it is native except `playerContainer`, so code that goes through the entries must
 * handle both kinds. The platform is asked while this table is built, once for each name, and the
 * URIs stay as they are afterwards.
 */
export const boardImports = {
  tableBackground: getNativeAssetSource('table_event_bg.webp'),
  redHome: home('red'),
  blueHome: home('blue'),
  greenHome: home('green'),
  yellowHome: home('yellow'),
  playerContainer,
} as const;

export const endGameImports = packed({
  youWonRibbon: require('./pictures/result/youWonRibbon.webp'),
  maskGroup: require('./pictures/result/maskGroup.webp'),
  youLostRibbon: require('./pictures/result/youLostRibbon.webp'),
  tieRibbon: require('./pictures/result/tieRibbon.webp'),
  closeButton: require('./pictures/result/closeButton.webp'),
  cancelledCross: require('./pictures/result/cancelledCross.webp'),
});

/**
 * These names have no extension, so `getNativeAssetSource` uses them unchanged as the URI on every
 * platform: `pawn_red` stays `pawn_red`. A name is a plain string here, so the compiler doesn't
 * notice a misspelt one.
 */
export const pawnImageImports = {
  red: getNativeAssetSource('pawn_red'),
  blue: getNativeAssetSource('pawn_blue'),
  green: getNativeAssetSource('pawn_green'),
  yellow: getNativeAssetSource('pawn_yellow'),
  /** Trail behind a moving pawn. Shown in the pawn's colour. */
  hopTrail: getNativeAssetSource('hop_trail'),
} as const;

/**
 * Has the same four colour keys as `pawnImageImports`, so that one colour finds both the pawn and
 * its highlight. `hopTrail` has no counterpart here; a key of the other table is therefore not
 * always a key of this one.
 */
export const pawnHighlightImage = {
  red: getNativeAssetSource('highlight_pawn_red'),
  blue: getNativeAssetSource('highlight_pawn_blue'),
  green: getNativeAssetSource('highlight_pawn_green'),
  yellow: getNativeAssetSource('highlight_pawn_yellow'),
} as const;

/**
 * The key is the number of the face, from 1 to 6. There is no entry for 0, so an index that counts
 * from zero has to be raised by one first, and a value outside the range gives `undefined`.
 */
export const diceImages = packed({
  1: require('./pictures/table/dice1.webp'),
  2: require('./pictures/table/dice2.webp'),
  3: require('./pictures/table/dice3.webp'),
  4: require('./pictures/table/dice4.webp'),
  5: require('./pictures/table/dice5.webp'),
  6: require('./pictures/table/dice6.webp'),
});

export const gameTableCommon = packed({
  kivora: require('./pictures/table/dice_kivora.webp'),
});

/**
 * A `.webp` name, so its URI depends on the platform: with the folder in front on Android, without
 * it on iOS. `nativeImageName` turns both into `safe_zone`.
 */
export const safeZoneImages = { safeZone: getNativeAssetSource('safe_zone.webp') } as const;

/**
 * `setting` is native and its two neighbours are bundled, hence `pictures`. The three can be shown
 * by the same component only if it accepts a `PictureSource`.
 */
export const gameTableTopRowImages = pictures({
  close: require('./pictures/table/close.webp'),
  setting: getNativeAssetSource('settings.webp'),
  help: require('./pictures/table/help.webp'),
});

/**
 * The `.png` ending is dropped, so the URI is `profile_gradient` on every platform.
 */
export const profileGradient = getNativeAssetSource('profile_gradient.png');

/**
 * The sizes differ in file type, and so in their URIs: on Android `large` becomes
 * `asset:/custom/tool_tip_rectangle_large.webp`, while `regular` becomes
 * `tool_tip_rectangle_regular`. Compare such images by `nativeImageName` and not by the form of
 * their URI.
 */
export const toolTipBackground = {
  large: getNativeAssetSource('tool_tip_rectangle_large.webp'),
  regular: getNativeAssetSource('tool_tip_rectangle_regular.png'),
  small: getNativeAssetSource('tool_tip_rectangle_small.webp'),
} as const;

export const AUTO_ROLL = packed({
  ON: require('./pictures/table/autoRollOn.webp'),
  OFF: require('./pictures/table/autoRollOff.webp'),
});

/**
 * The number in the file name falls as the delay grows: `LOW` has `network3`, `HIGH` has
 * `network1`, and `RECONN` has `network0`. The keys describe the delay and not the strength of the
 * signal, so swapping `LOW` and `HIGH` to match the numbers would turn the display round.
 */
export const ping = packed({
  LOW: require('./pictures/table/network3.webp'),
  AVERAGE: require('./pictures/table/network2.webp'),
  HIGH: require('./pictures/table/network1.webp'),
  RECONN: require('./pictures/table/network0.webp'),
});

/**
 * Names with `.png` and names without an extension end up in the same form: `volume_on.png`
 * becomes `volume_on`, and `volume_off` stays as it is. Only `CERTIFICATE` is a `.webp` and keeps
 * its ending in the URI. Other endings, such as `.jpg`, would not be removed and would become part
 * of the name that is looked up. `as const` makes the nested groups read-only as well.
 */
export const GAME_TABLE_SETTING = {
  CLOSE: getNativeAssetSource('close.png'),
  VOLUME_ON: getNativeAssetSource('volume_on.png'),
  VOLUME_OFF: getNativeAssetSource('volume_off'),
  VIBRATE_ON: getNativeAssetSource('vibration_on.png'),
  VIBRATE_OFF: getNativeAssetSource('vibration_off.png'),
  REPORT: getNativeAssetSource('report_issue.png'),
  SECURITY: {
    ICON: getNativeAssetSource('security_icon.png'),
    FAIR_PLAY: getNativeAssetSource('fair_play.png'),
    ISO: getNativeAssetSource('iso.png'),
    TRUSTED_USER: getNativeAssetSource('trusted_user.png'),
    INSTANT_WITHDRAWAL: getNativeAssetSource('instant_withdrawal.png'),
  },
  RNG: {
    ICON: getNativeAssetSource('rng_icon.png'),
    CERTIFICATE: getNativeAssetSource('rng.webp'),
  },
} as const;

export const END_GAME_POPUP = packed({ logout: require('./pictures/table/logout.webp') });

/**
 * Not exported: screens get these pictures through the two sets below. There are two versions of
 * the second page and one of each of the others.
 */
const howToPlay = packed({
  HowToPlay1: require('./pictures/guide/HowToPlay1.webp'),
  HowToPlay2: require('./pictures/guide/HowToPlay2.webp'),
  HowToPlayFast2: require('./pictures/guide/HowToPlayFast2.webp'),
  HowToPlay3: require('./pictures/guide/HowToPlay3.webp'),
  HowToPlay4: require('./pictures/guide/HowToPlay4.webp'),
  HowToPlay5: require('./pictures/guide/HowToPlay5.webp'),
});

/**
 * Puts together a guide of five pages in which only the second differs. The page keys are the same
 * for every guide, so a screen can show either set without knowing which one it has.
 */
const howToPlayPages = (second: ImageSourcePropType) => ({
  howToPlayPage1: howToPlay.HowToPlay1,
  howToPlayPage2: second,
  howToPlayPage3: howToPlay.HowToPlay3,
  howToPlayPage4: howToPlay.HowToPlay4,
  howToPlayPage5: howToPlay.HowToPlay5,
});

/**
 * Shows `HowToPlay1`, `HowToPlayFast2`, then `HowToPlay3` to `HowToPlay5`. The four other pages
 * are shared with the classic guide, so replacing one of those files changes both.
 */
export const fastHowToPlayAsset = howToPlayPages(howToPlay.HowToPlayFast2);
export const classicHowToPlayAsset = howToPlayPages(howToPlay.HowToPlay2);

export const leaderboardImages = packed({
  glitter: require('./pictures/league/glitter.webp'),
  leaderboardLocked: require('./pictures/league/leaderboardLocked.webp'),
  hexagon: require('./pictures/league/hexagon.webp'),
  vdlWhatIs: require('./pictures/league/vdlWhatIs.webp'),
  vdlHowToPlay: require('./pictures/league/vdlHowToPlay.webp'),
  circularShield: require('./pictures/league/circularShield.webp'),
  detailsHeaderBg: require('./pictures/league/detailsHeaderBg.webp'),
  blurBackground: require('./pictures/league/blurBackground.webp'),
  wonGratification: require('./pictures/league/wonGratification.webp'),
  penalty: require('./pictures/league/penalty.webp'),
  scoreboardRibbon: require('./pictures/league/scoreboardRibbon.webp'),
  leagueLogo: require('./pictures/league/leagueLogo.webp'),
});

export const TOAST_ICON = packed({
  pawn: require('./pictures/toast/pawn.webp'),
  finalTurn: require('./pictures/toast/finalTurn.webp'),
});

export const prizeDistribution = packed({
  trophy: require('./pictures/table/trophy.webp'),
  expand: require('./pictures/table/expand.webp'),
});

/**
 * The type on this and the next two constants does what `packed` does for tables: without it, they
 * would be exported as `any`, and their users would not be checked.
 */
export const superBoost: ImageSourcePropType = require('./pictures/result/superBoost.webp');
export const horizontalLine: ImageSourcePropType = require('./pictures/table/horizontalLine.webp');
export const reconnIcon: ImageSourcePropType = require('./pictures/network/reconnecting.webp');

export const gameTableImages = packed({
  emojiPlaceholder: require('./pictures/table/emojiPlaceholder.webp'),
});

/**
 * Unlike the icons in `ping`, which grade the delay, these stand for changes of the connection:
 * lost, weak and back again.
 */
export const network = packed({
  NoInternet: require('./pictures/network/NoInternet.webp'),
  WeakInternet: require('./pictures/network/WeakInternet.webp'),
  InternetIsBack: require('./pictures/network/InternetIsBack.webp'),
});
