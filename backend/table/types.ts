import type { EndPlayerInfo } from '@app/protocol/table/tableSchema';
import type { Draft } from '@device/network/protobuf';

export interface Battle {
  /** Only letters and digits, because the app uses the id in file names. */
  battleId: string;
  mode: 'time' | 'turns';
  /** Playing time of the game in milliseconds, in time mode. */
  duration?: number;
  /** Number of turns of each player, in turn mode. */
  turns?: number;
  /** Prizes by rank, in rupees or credits. `[60, 30]` gives nothing to the third. */
  prizes: number[];
  /** Seed for the random numbers: the same seed and the same moves give the same game. */
  seed?: number | string;
  /** The game is cancelled if not all players come. */
  needsEverybody?: boolean;
  /** Points in addition to the steps, for capturing a pawn and for bringing a pawn home. */
  bonus?: { kill: number; home: number };
  league?: BattleLeague;
  /**
   * The players have paid for the game. So the app shows a fair play check, and offers to reinvest
   * the prize.
   */
  isForMoney?: boolean;
  /**
   * The app shows the result right after the last move, without fair play check and celebration.
   */
  endsPlainly?: boolean;
  /**
   * Fields that replace those in a player's result, by user id. Set by the control command
   * `endGame`.
   */
  endDetails?: Record<number, Draft<EndPlayerInfo>>;
}

export interface BattleLeague {
  tournamentId: number;
  /** Id of each player's entry in the league, by user id. */
  joinedIds: Record<number, string>;
  /**
   * Ids of players whose penalty for leaving is one more game of their entry. For all others the
   * penalty is points.
   */
  losingGames: number[];
  /**
   * Returns whether the league is still being played, so that another game can replace this one.
   */
  isInProgress(): boolean;
  /** Returns whether a game with this score would win a prize, by the current ranks. */
  isWinning(score: number): boolean;
  /**
   * Called when a player leaves. This costs points or a game at once, because the player's next
   * game may begin before this one is over.
   */
  left(userId: number): void;
}

/** `offer`: the opponent has left a league game, and the last player chooses what happens to it. */
export type Phase = 'waiting' | 'starting' | 'running' | 'offer' | 'over';

/** A player at the table. Seats are in the order of turns. */
export interface Seat {
  userId: number;
  name: string;
  /** URL of the profile image. */
  avatar: string;
  computer?: boolean;
  /** The player's first game: the app explains the table before it starts. */
  isNew?: boolean;
}

export interface Standing {
  userId: number;
  /** `cancelled`: not enough players came, and the fees are refunded. */
  outcome: 'won' | 'lost' | 'tied' | 'left' | 'timedOut' | 'cancelled';
  /** 1 is the best. Players with the same score share a rank. */
  rank: number;
  score: number;
  prize: number;
  /** Only for cancelled games: whether this player or another one did not come. */
  missing?: 'self' | 'other';
  /** The opponent has left a league game, and this player has chosen to play a new one instead. */
  searchesAgain?: boolean;
}

export type OnResult = (standings: Standing[]) => void;
