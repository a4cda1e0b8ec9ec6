import type { EndPlayerInfo } from '@app/protocol/table/tableSchema';
import type { Draft } from '@device/network/protobuf';

export interface Battle {
  /** Letters and digits only: the app names files by it. */
  battleId: string;
  mode: 'time' | 'turns';
  /** Milliseconds of the game clock in time mode. */
  duration?: number;
  /** Turns of each player in turn mode. */
  turns?: number;
  /** Rupees or credits of the places that win any: `[60, 30]`. */
  prizes: number[];
  /** The same seed and the same moves give the same game. */
  seed?: number | string;
  /** It begins with everybody there, or is called off. */
  needsEverybody?: boolean;
  /** Points on top of the steps, for a kill and for a pawn that reaches home. */
  bonus?: { kill: number; home: number };
  league?: BattleLeague;
  /** The players have paid for it: their moves are checked, and a prize may be played on with. */
  isForMoney?: boolean;
  /** The result follows the last move at once, without the check and the celebration. */
  endsPlainly?: boolean;
  /** What the app is told of these players' ends in place of the usual, by user id. */
  endDetails?: Record<number, Draft<EndPlayerInfo>>;
}

export interface BattleLeague {
  tournamentId: number;
  /** Each player's entry, by user id. */
  joinedIds: Record<number, string>;
  /** Those whom leaving costs another game of their entry, in place of points. */
  losingGames: number[];
  /** Whether another game can still be played in place of this one. */
  isPlayed(): boolean;
  /** Whether a game that ends with this score now brings a prize, as the ranks stand. */
  isWinning(score: number): boolean;
  /** He pays for it at once: his next game may begin before this one is over. */
  left(userId: number): void;
}

/** `offer`: in a league, while the last player chooses what becomes of the game. */
export type Phase = 'waiting' | 'starting' | 'running' | 'offer' | 'over';

/** In the order of turns. */
export interface Seat {
  userId: number;
  name: string;
  /** Picture address. */
  avatar: string;
  computer?: boolean;
  /** Shown around the table before the first game. */
  isNew?: boolean;
}

export interface Standing {
  userId: number;
  /** `cancelled`: not everybody came who was needed, and the fees go back. */
  outcome: 'won' | 'lost' | 'tied' | 'left' | 'timedOut' | 'cancelled';
  /** From 1; equal scores share it. */
  rank: number;
  score: number;
  prize: number;
  /** Of a game that was called off: who didn't come to play it. */
  missing?: 'self' | 'other';
  /** The opponent left a league game, and this player rather plays a new one. */
  searchesAgain?: boolean;
}

export type OnResult = (standings: Standing[]) => void;
