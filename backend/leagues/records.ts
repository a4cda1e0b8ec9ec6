/*
 * Turns a league into the objects that the API and the lobby's socket send to the app. The
 * functions store nothing: they read state, prices, entries and ranking from the neighbouring
 * modules on each call. leagueInfoOf gives the part that is the same for every player, and
 * tournamentInfo spreads it and adds what depends on one player. prizeInfo and
 * entryAndGamesDetails build the tables of prizes and buy-ins that go with it.
 */
import type { LeaderboardInfo } from '@app/protocol/lobby/lobbySchema';
import {
  BATTLE_REWARD_TYPE,
  LeaderboardStatus,
  LEADERBOARD_TOURNAMENT_STATE as STATE,
  LEADERBOARD_TOURNAMENT_USER_STATE as USER,
  WALLET_TYPE,
} from '@app/protocol/lobby/vocabulary';
import type { Draft } from '@device/network/protobuf';
import { LEAGUE_POINTS } from '../table/ending';
import { rupees } from '../wallet';
import { missingFor, priceFor, splitPrice } from './entries';
import {
  type Entry,
  entriesOf,
  filledSeats,
  gamesIn,
  gamesLeftFor,
  type League,
  openEntries,
  stateOf,
} from './league';
import { isRevised, prizePoolOf, prizesOf, type Ranked, rankingOf, winnersOf } from './ranking';

const rewardType = ({ kind }: League) =>
  kind.currency === 'cash' ? BATTLE_REWARD_TYPE.CASH : BATTLE_REWARD_TYPE.DISCOUNT_CREDITS;

/**
 * The first word of the league's name selects the images, so a league called "Sunday Cup" gets
 * /app/league/sunday.webp and /app/league/sundayBanner.webp. Renaming a league therefore changes
 * its image paths too.
 */
function picturesOf({ name }: League) {
  const day = name.split(' ')[0]?.toLowerCase();
  return {
    tournamentImage: `/app/league/${day}.webp`,
    tournamentBannerImage: `/app/league/${day}Banner.webp`,
  };
}

/**
 * Pre-registration ends with the offer (offerEnds), which is a separate time from the start of the
 * league.
 */
function scheduleInfo({ schedule }: League) {
  return {
    preRegistrationOpenTime: String(schedule.opens),
    preRegistrationEndTime: String(schedule.offerEnds),
    leaderboardStartTime: String(schedule.starts),
    leaderboardEndTime: String(schedule.ends),
  };
}

/** League data for messages on the lobby's socket, and for `tournamentInfo`. */
export function leagueInfoOf(league: League): Draft<LeaderboardInfo> {
  return {
    tournamentId: league.id,
    status: stateOf(league),
    prizePool: prizePoolOf(league),
    scheduleInfo: scheduleInfo(league),
    desc: { name: league.name, ...picturesOf(league) },
    battleRewardType: rewardType(league),
  };
}

function userStateOf(league: League, entries: Entry[]): number {
  // Checked before the settlement, so a player who never joined stays IDLE even after the league
  // is settled.
  if (entries.length === 0) {
    return USER.IDLE;
  }
  if (stateOf(league) === STATE.SETTLEMENT_ENDED) {
    return USER.SETTLED;
  }
  return entries.length > 1 ? USER.REJOINED : USER.JOINED;
}

/** State of the league in the form that the API for ranks uses. */
export function leaderboardStatus(league: League): number {
  const { InProgress, Completed } = LeaderboardStatus;
  // A league that hasn't started, or whose prizes are still being settled, also counts as
  // InProgress here.
  return stateOf(league) === STATE.SETTLEMENT_ENDED ? Completed : InProgress;
}

/** Returns the data of a league for one player, including the price of the player's next entry and the games left. */
export function tournamentInfo(league: League, userId: number) {
  const { kind, schedule } = league;
  const entries = entriesOf(league, userId);
  // A player has one row for each ranked entry, so this can hold several rows, or none.
  const own = rankingOf(league).filter((row) => row.userId === userId);
  // The price is that of the next entry. What the player lacks and the part paid from credits both
  // derive from it, so the three values have to come from the same call.
  const price = priceFor(league, userId);
  const missing = missingFor(price, userId);
  const walletApplied = rupees(splitPrice(price, userId).fromCredits);
  const status = stateOf(league);
  // The scheduleInfo below replaces the one from leagueInfoOf, because later keys win, so it has
  // to repeat the four common times before it adds the settlement. totalMatches sums the games of
  // the open entries and falls back to the games of one entry if that sum is 0. Three entries give
  // a reJoinCount of 2, and none gives 0 instead of -1. Prizes count as winnings only once the
  // settlement has ended; until then, isUserInWinningZone shows whether one is in reach.
  return {
    ...leagueInfoOf(league),
    scheduleInfo: {
      ...scheduleInfo(league),
      leaderboardSettlementStartTime: String(schedule.settles),
    },
    userState: userStateOf(league, entries),
    gameId: 303,
    currentEntryFee: price.fee,
    currentDiscount: price.discount,
    walletApplied,
    walletType: walletApplied > 0 ? WALLET_TYPE.DISCOUNT_CREDITS : WALLET_TYPE.BONUS,
    showCurrencyUsageModal: walletApplied > 0,
    isInsufficientFund: missing > 0,
    addCashRequired: rupees(missing),
    currentTicketsAwarded: kind.games,
    totalMatches:
      openEntries(league, userId).reduce((sum, entry) => sum + gamesIn(league, entry), 0) ||
      kind.games,
    // Left out for players without an entry, because 0 would mean that all games are played.
    ...(entries.length > 0 && { matchesLeft: gamesLeftFor(league, userId) }),
    reJoinCount: Math.max(0, entries.length - 1),
    fillRate: { totalSeats: kind.seats, totalFilledSeats: filledSeats(league) },
    winnersInfo: winnersOf(league),
    isGuaranteed: kind.isGuaranteed,
    isPrizePoolRevised: isRevised(league),
    isUserInWinningZone: own.some(({ prize }) => prize > 0),
    totalWinnings: status === STATE.SETTLEMENT_ENDED ? totalPrizeOf(own) : 0,
    isLeaderboardUnlocked: own.length > 0 || status === STATE.SETTLEMENT_ENDED,
  };
}

export const totalPrizeOf = (rows: readonly Ranked[]): number =>
  rows.reduce((sum, { prize }) => sum + prize, 0);

/**
 * Each range of ranks carries its amount in one of two fields, chosen by the league's currency,
 * and 0 in the other. Ranks 2 to 5 with 100 in a cash league give wsAmount 100 and dcsAmount 0.
 */
export function prizeInfo(league: League) {
  return {
    prizeStructure: prizesOf(league).map(({ from, to, amount }) => ({
      fromRank: from,
      toRank: to,
      rewards:
        league.kind.currency === 'cash'
          ? { wsAmount: amount, dcsAmount: 0 }
          : { wsAmount: 0, dcsAmount: amount },
    })),
  };
}

/**
 * The keys are the possible values of leavingCosts in a league's kind, so a new value there needs
 * a sentence here.
 */
const LEAVING = {
  points: `Leaving a game takes ${LEAGUE_POINTS.leaving} points.`,
  game: `Leaving a game cancels another one; in the last it takes ${LEAGUE_POINTS.leaving} points.`,
};

export function entryAndGamesDetails(league: League, userId: number) {
  const { games, reEntry, first } = league.kind;
  // Before the first entry, the table shows the price that this player would pay now. Afterwards
  // priceFor returns the price of a further entry, so the first row falls back to the league's
  // regular first price.
  const next = entriesOf(league, userId).length === 0 ? priceFor(league, userId) : first;
  const footnote = `A win adds ${LEAGUE_POINTS.win} points. ${LEAVING[league.kind.leavingCosts]} Play all games of an entry, then join again.`;
  // Leagues for credits have a single row and no buy-in column. In the others the buy-in is the
  // fee less the discount: 50 with a discount of 10 shows 40.
  if (league.kind.currency === 'credits') {
    return { header: ['Entry', 'Games'], body: [['Each entry', games]], footnote };
  }
  return {
    header: ['Entry', 'Games', 'Buy-in'],
    body: [
      ['First entry', games, next.fee - next.discount],
      ['Each re-entry', games, reEntry.fee - reEntry.discount],
    ],
    footnote,
  };
}
