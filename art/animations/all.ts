import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { contestArt, contestBadge } from './contest';
import { fairplayFail, fairplayPass, fairplayScan } from './fairplay';
import { identityLoader, identitySuccess } from './identity';
import { leagueArt, leagueBadge, rankBadge, rejoin, starField, tickAnimation } from './league';
import { searchRadar } from './radar';
import { timelineLoader, whatsappShake } from './referral';
import { confetti, endGameCrown, endGameStars, spinningCoin, threeStars } from './result';
import { diceRipple, diceRollLottie, pawnHome, pawnKill } from './table';
import { paidApp } from './update';
import { avatarRoll, liveCount, loading, playerReady, raraTarvineLoader } from './waiting';

type Documents = Readonly<Record<string, () => object | Promise<object>>>;

const fallingPaper = () => confetti({ width: 360, height: 640, count: 16, stays: false });

const gameAnimations: Documents = {
  loading,
  avatarRoll,
  playerReady,
  diceRipple,
  pawnHome,
  pawnKill,
  endGameScreen_crown: endGameCrown,
  endGameScreen_confetti: () => confetti({ width: 360, height: 200, count: 38, stays: true }),
  endGameScreen_stars: endGameStars,
  liveCount,
  raraTarvineLoader,
  diceRollLottie,
  raraZorvakCard: contestBadge,
  raraZorvakModal: contestArt,
  searchRadar,
  vdLoaderNew: raraTarvineLoader,
  dcLogo: () => spinningCoin('credit'),
  fairplayScan,
  fairplayPass,
  fairplayFail,
  userWonView: leagueArt,
  bgStarLoop: starField,
  goldRank: () => rankBadge(1),
  silverRank: () => rankBadge(2),
  bronzeRank: () => rankBadge(3),
  confetti: () => confetti({ width: 360, height: 360, count: 34, stays: false }),
  tickAnimation,
  bestScore: leagueArt,
  leaderboardRejoin: rejoin,
  leaderboardIdentity: leagueBadge,
};

/** Where each group of animations is kept: the game's own, then those beside the screens that play them. */
const folders: Readonly<Record<string, Documents>> = {
  'app/assets/animations': gameAnimations,
  'kyc/assets/animations': {
    loader: identityLoader,
    success: identitySuccess,
    confetti: fallingPaper,
  },
  'platform/login/location': { stars: threeStars },
  'platform/referral/activity': { timelineLoader },
  'platform/referral/earnings': { whatsappShake },
  'platform/update/screens': { paidApp },
};

export async function makeAnimations(wanted = ''): Promise<void> {
  let bytes = 0;
  for (const [folder, documents] of Object.entries(folders)) {
    if (!folder.startsWith(wanted)) {
      continue;
    }
    const path = join(__dirname, '../..', folder);
    mkdirSync(path, { recursive: true });
    for (const [name, make] of Object.entries(documents)) {
      const file = JSON.stringify(await make());
      writeFileSync(join(path, `${name}.json`), file);
      bytes += file.length;
    }
  }
  process.stdout.write(`Animations: ${Math.round(bytes / 1024)} kB\n`);
}
