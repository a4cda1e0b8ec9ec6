import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  fairplay,
  leagueArt,
  leagueBadge,
  rankBadge,
  rejoin,
  searchRadar,
  starField,
  tickAnimation,
} from './league';
import { timelineLoader, whatsappShake } from './referral';
import { confetti, endGameCrown, endGameStars, spinningCoin, threeStars } from './result';
import { diceRipple, diceRollLottie, pawnHome, pawnKill } from './table';
import { avatarRoll, liveCount, loading, playerReady, raraTarvineLoader } from './waiting';

const DOCUMENTS: Readonly<Record<string, () => object | Promise<object>>> = {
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
  raraZorvakCard: leagueBadge,
  raraZorvakModal: leagueArt,
  searchRadar,
  vdLoaderNew: raraTarvineLoader,
  dcLogo: () => spinningCoin('credit'),
  fairplayScan: () => fairplay('scan'),
  fairplayPass: () => fairplay('pass'),
  fairplayFail: () => fairplay('fail'),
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

/** Beside the screens that play them. */
const ELSEWHERE: Readonly<Record<string, () => object>> = {
  'platform/login/location/stars.json': threeStars,
  'platform/referral/activity/timelineLoader.json': timelineLoader,
  'platform/referral/earnings/whatsappShake.json': whatsappShake,
};

export async function makeAnimations(): Promise<void> {
  const folder = join(__dirname, '../../app/assets/animations');
  mkdirSync(folder, { recursive: true });
  let bytes = 0;
  for (const [name, make] of Object.entries(DOCUMENTS)) {
    const file = JSON.stringify(await make());
    writeFileSync(join(folder, `${name}.json`), file);
    bytes += file.length;
  }
  for (const [path, make] of Object.entries(ELSEWHERE)) {
    writeFileSync(join(__dirname, '../..', path), JSON.stringify(make()));
  }
  process.stdout.write(`Animations: ${Math.round(bytes / 1024)} kB\n`);
}
