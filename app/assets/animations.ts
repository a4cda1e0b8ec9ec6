/*
 * Gives the app's animations names, in one general table and one for the leaderboard. Each
 * `require` runs when the module is first evaluated, so importing `leaderboardLottie` alone also
 * loads the files of `lottieUrl`. The paths have to be literal strings, because the bundler
 * resolves them at build time; they can't be put together from the keys. `documents` returns the
 * object it is given, and its type keeps the exact keys, so a misspelt name is a compile error.
 */
import type { AnimationDocument } from '@device/views/animationPlayer';

// Gives the table a type, because `require` returns `any`.
const documents = <Key extends string>(
  table: Record<Key, AnimationDocument>,
): Readonly<Record<Key, AnimationDocument>> => table;

/**
 * Animations by name, for the gallery. Screens import their JSON files directly instead: importing
 * this table would load all animations.
 */
export const lottieUrl = documents({
  loading: require('./animations/loading.json'),
  avatarRoll: require('./animations/avatarRoll.json'),
  playerReady: require('./animations/playerReady.json'),
  diceRipple: require('./animations/diceRipple.json'),
  pawnHome: require('./animations/pawnHome.json'),
  pawnKill: require('./animations/pawnKill.json'),
  endGameScreen_crown: require('./animations/endGameScreen_crown.json'),
  endGameScreen_confetti: require('./animations/endGameScreen_confetti.json'),
  endGameScreen_stars: require('./animations/endGameScreen_stars.json'),
  liveCount: require('./animations/liveCount.json'),
  raraTarvineLoader: require('./animations/raraTarvineLoader.json'),
  diceRollLottie: require('./animations/diceRollLottie.json'),
  raraZorvakCard: require('./animations/raraZorvakCard.json'),
  raraZorvakModal: require('./animations/raraZorvakModal.json'),
  searchRadar: require('./animations/searchRadar.json'),
  vdLoaderNew: require('./animations/vdLoaderNew.json'),
  dcLogo: require('./animations/dcLogo.json'),
  fairplayScan: require('./animations/fairplayScan.json'),
  fairplayPass: require('./animations/fairplayPass.json'),
  fairplayFail: require('./animations/fairplayFail.json'),
});

/**
 * Apart from `lottieUrl`, so these names don't appear among that table's keys. A new animation
 * needs its JSON file in place first, or the bundle can't be built.
 */
export const leaderboardLottie = documents({
  userWonView: require('./animations/userWonView.json'),
  bgStarLoop: require('./animations/bgStarLoop.json'),
  goldRank: require('./animations/goldRank.json'),
  silverRank: require('./animations/silverRank.json'),
  bronzeRank: require('./animations/bronzeRank.json'),
  confetti: require('./animations/confetti.json'),
  tickAnimation: require('./animations/tickAnimation.json'),
  bestScore: require('./animations/bestScore.json'),
  leaderboardRejoin: require('./animations/leaderboardRejoin.json'),
  leaderboardIdentity: require('./animations/leaderboardIdentity.json'),
});
