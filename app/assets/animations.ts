import type { AnimationDocument } from '@device/animationPlayer';
import avatarRoll from './animations/avatarRoll.json';
import bestScore from './animations/bestScore.json';
import bgStarLoop from './animations/bgStarLoop.json';
import bronzeRank from './animations/bronzeRank.json';
import confetti from './animations/confetti.json';
import dcLogo from './animations/dcLogo.json';
import diceRipple from './animations/diceRipple.json';
import diceRollLottie from './animations/diceRollLottie.json';
import endGameScreen_confetti from './animations/endGameScreen_confetti.json';
import endGameScreen_crown from './animations/endGameScreen_crown.json';
import endGameScreen_stars from './animations/endGameScreen_stars.json';
import fairplayFail from './animations/fairplayFail.json';
import fairplayPass from './animations/fairplayPass.json';
import fairplayScan from './animations/fairplayScan.json';
import goldRank from './animations/goldRank.json';
import leaderboardIdentity from './animations/leaderboardIdentity.json';
import leaderboardRejoin from './animations/leaderboardRejoin.json';
import liveCount from './animations/liveCount.json';
import loading from './animations/loading.json';
import pawnHome from './animations/pawnHome.json';
import pawnKill from './animations/pawnKill.json';
import playerReady from './animations/playerReady.json';
import raraTarvineLoader from './animations/raraTarvineLoader.json';
import raraZorvakCard from './animations/raraZorvakCard.json';
import raraZorvakModal from './animations/raraZorvakModal.json';
import searchRadar from './animations/searchRadar.json';
import silverRank from './animations/silverRank.json';
import tickAnimation from './animations/tickAnimation.json';
import userWonView from './animations/userWonView.json';
import vdLoaderNew from './animations/vdLoaderNew.json';

const documents = <Key extends string>(
  table: Record<Key, AnimationDocument>,
): Readonly<Record<Key, AnimationDocument>> => table;

/** Each entry is a whole document, shared by every player that shows it. */
export const lottieUrl = documents({
  loading,
  avatarRoll,
  playerReady,
  diceRipple,
  pawnHome,
  pawnKill,
  endGameScreen_crown,
  endGameScreen_confetti,
  endGameScreen_stars,
  liveCount,
  raraTarvineLoader,
  diceRollLottie,
  raraZorvakCard,
  raraZorvakModal,
  searchRadar,
  vdLoaderNew,
  dcLogo,
  fairplayScan,
  fairplayPass,
  fairplayFail,
});

export const leaderboardLottie = documents({
  userWonView,
  bgStarLoop,
  goldRank,
  silverRank,
  bronzeRank,
  confetti,
  tickAnimation,
  bestScore,
  leaderboardRejoin,
  leaderboardIdentity,
});
