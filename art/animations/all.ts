/*
 * Builds the animation documents and saves each as a JSON file. `folders` maps a folder, relative
 * to the directory two levels above this one, to a table of builder functions, and a builder runs
 * when its folder is written. `makeAnimations` handles folders and builders one after another,
 * adds up the lengths and prints the total at the end.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { bestScore } from './bestScore';
import { cornerBurst, winnersRow } from './burst';
import { contestArt, contestBadge } from './contest';
import { dcLogo, resultLoader } from './emblems';
import { fairplayScan } from './fairplayScan';
import { fairplayFail, fairplayPass } from './fairplayVerdict';
import { identityLoader, identitySuccess } from './identity';
import { identity, rejoin } from './leagueScenes';
import { crownMedal, shieldMedal } from './medals';
import { searchRadar } from './radar';
import { timelineLoader, whatsappShake } from './referral';
import { confetti, endGameCrown, endGameStars, fallingPaper, threeStars } from './result';
import { starLoop } from './starLoop';
import { diceRipple, diceRollLottie, pawnHome, pawnKill } from './table';
import { tickAnimation } from './tick';
import { paidApp } from './update';
import { avatarRoll, liveCount, loading, playerReady, raraTarvineLoader } from './waiting';

type Documents = Readonly<Record<string, () => object | Promise<object>>>;

/**
 * A key becomes the name of the saved file, so renaming one writes a new file and leaves the old
 * one on disk. Here `confetti` is the corner burst, while the builder called `confetti` is saved
 * as `endGameScreen_confetti`.
 */
const gameAnimations: Documents = {
  loading,
  avatarRoll,
  playerReady,
  diceRipple,
  pawnHome,
  pawnKill,
  endGameScreen_crown: endGameCrown,
  endGameScreen_confetti: confetti,
  endGameScreen_stars: endGameStars,
  liveCount,
  raraTarvineLoader,
  diceRollLottie,
  raraZorvakCard: contestBadge,
  raraZorvakModal: contestArt,
  searchRadar,
  vdLoaderNew: resultLoader,
  dcLogo,
  fairplayScan,
  fairplayPass,
  fairplayFail,
  userWonView: winnersRow,
  bgStarLoop: starLoop,
  goldRank: crownMedal,
  // Wrapped because the table holds functions that are called without arguments.
  silverRank: () => shieldMedal('silver'),
  bronzeRank: () => shieldMedal('bronze'),
  confetti: cornerBurst,
  tickAnimation,
  bestScore,
  leaderboardRejoin: rejoin,
  leaderboardIdentity: identity,
};

/** All animations by the folder in which `npm run art` saves them. */
const folders: Readonly<Record<string, Documents>> = {
  'app/assets/animations': gameAnimations,
  'kyc/assets/animations': {
    loader: identityLoader,
    success: identitySuccess,
    confetti: fallingPaper,
  },
  'platform/location': { stars: threeStars },
  'platform/referral/activity': { timelineLoader },
  'platform/referral/earnings': { whatsappShake },
  'platform/update/screens': { paidApp },
};

export async function makeAnimations(pathPrefix = ''): Promise<void> {
  let bytes = 0;
  for (const [folder, documents] of Object.entries(folders)) {
    // The prefix 'platform/referral' selects the activity and earnings folders and skips the
    // builders of the others.
    if (!folder.startsWith(pathPrefix)) {
      continue;
    }
    const path = join(__dirname, '../..', folder);
    mkdirSync(path, { recursive: true });
    for (const [name, make] of Object.entries(documents)) {
      // `await` accepts both kinds of builder, those that return a document and those that return
      // a promise.
      const file = JSON.stringify(await make());
      writeFileSync(join(path, `${name}.json`), file);
      bytes += file.length;
    }
  }
  process.stdout.write(`Animations: ${Math.round(bytes / 1024)} kB\n`);
}
