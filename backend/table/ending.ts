import type * as schema from '@app/protocol/table/tableSchema';
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';
import type { Draft } from '@device/network/protobuf';
import type { Battle, BattleLeague, Standing } from './types';

/** Points that a league adds to the final score for a win, and takes away for leaving. */
export const LEAGUE_POINTS = { win: 50, leaving: 10 };

/**
 * For prizes of at least this many rupees, the app also opens a dialog that offers to reinvest the
 * prize.
 */
const LARGE_PRIZE = 90;

const OUTCOMES: Record<Standing['outcome'], number> = {
  won: BATTLE_RESULT_TYPE.WIN,
  lost: BATTLE_RESULT_TYPE.LOST,
  tied: BATTLE_RESULT_TYPE.TIE,
  left: BATTLE_RESULT_TYPE.FORFEIT,
  timedOut: BATTLE_RESULT_TYPE.AUTO_FORFEIT,
  cancelled: BATTLE_RESULT_TYPE.CANCELLED,
};

/** Codes that tell the app whose absence has cancelled the game. */
const END_SUB_TYPES = { other: 1, self: 2 };

/** Returns how many discount credits a player gets for reinvesting a prize, which is in rupees. */
export const rewardFor = (prize: number): number => Math.max(1, Math.round(prize / 4));

/** Reason and result of a finished game, as sent to the players. */
export interface Ending {
  reason: string;
  result: Draft<schema.GameResult>;
}

function endPlayerInfo(battle: Battle, standing: Standing): Draft<schema.EndPlayerInfo> {
  const { outcome, rank, score, prize, userId, missing } = standing;
  return {
    playerId: userId,
    resultType: OUTCOMES[outcome],
    position: rank,
    score,
    winAmount: prize,
    ...(battle.isForMoney && prize > 0 && { showReinvest: true, dcsAmount: rewardFor(prize) }),
    bonusPoints: battle.league ? leaguePoints(battle.league, standing) : 0,
    gameEndSubType: missing ? END_SUB_TYPES[missing] : 0,
    ...battle.endDetails?.[userId],
  };
}

/** Players who missed too many turns count as players who left. */
const hasLeft = ({ outcome }: Pick<Standing, 'outcome'>): boolean =>
  outcome === 'left' || outcome === 'timedOut';

/** Returns the points that a player loses by leaving. 0 if leaving costs another game instead. */
export const leavingPoints = ({ losingGames }: BattleLeague, userId: number): number =>
  losingGames.includes(userId) ? 0 : LEAGUE_POINTS.leaving;

/** Returns the points that the league adds to a player's score, negative after leaving. */
export function leaguePoints(league: BattleLeague, standing: Standing): number {
  if (hasLeft(standing)) {
    return -leavingPoints(league, standing.userId);
  }
  return standing.outcome === 'won' ? LEAGUE_POINTS.win : 0;
}

export function endingOf(battle: Battle, reason: string, standings: Standing[]): Ending {
  const { league } = battle;
  return {
    reason: JSON.stringify({ reason }),
    result: {
      showReInvestModal: standings.some(({ prize }) => prize >= LARGE_PRIZE),
      showReInvestConfirmationModal: true,
      endGameInfo: standings.map((standing) => endPlayerInfo(battle, standing)),
      leaderboardInfo: league && {
        tournamentId: league.tournamentId,
        usersInfo: standings.map(({ userId, searchesAgain = false }) => ({
          userId,
          CASA: searchesAgain,
          userJoinedId: league.joinedIds[userId] ?? '',
        })),
      },
    },
  };
}
