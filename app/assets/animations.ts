import type { AnimationDocument } from '@device/views/animationPlayer';

// Keeps the keys known to the type checker; `require` alone would hide what it gives.
const documents = <Key extends string>(
  table: Record<Key, AnimationDocument>,
): Readonly<Record<Key, AnimationDocument>> => table;

/**
 * All animations, for the gallery. Each entry is a whole document; a screen imports only those that it
 * shows, so that it waits for no others.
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
