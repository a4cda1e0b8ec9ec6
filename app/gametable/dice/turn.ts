import type { GameTableState } from '@app/store/table/types';
import {
  dieRollOf,
  isDiceRevealed,
  isPawnMovementPossible,
  isTurnOver,
} from '../player/serverVariables';

/** The parts of the table state that one player's dice depends on. */
export interface Turn {
  isHomePlayer: boolean;
  isUserTurn: boolean;
  /** The player had the previous turn, too. Only valid if `isUserTurn` is true. */
  isExtraTurn: boolean;
  turnId: number;
  isRevealed: boolean;
  /** Stays true until the next turn starts. */
  isProcessed: boolean;
  canMove: boolean;
  numberOfPlayers: number;
  /** The game has ended, or waits for a decision after the opponent has left. */
  isGameOver: boolean;
  dieRoll: number;
  /** Changes with each full state from the server. */
  gameStateNumber: number;
}

export function turnOf(playerId: number, table: GameTableState): Turn {
  const { turnInfo, prevTurnInfo, players } = table;
  return {
    isHomePlayer: table.userInfo.playerId === playerId,
    isUserTurn: turnInfo.playerId === playerId,
    isExtraTurn: prevTurnInfo.playerId === playerId,
    turnId: turnInfo.turnId ?? 0,
    isRevealed: isDiceRevealed(table),
    isProcessed: isTurnOver(table),
    canMove: isPawnMovementPossible(table),
    numberOfPlayers: Object.keys(players).length,
    isGameOver: table.stopGameAnimationAndSound,
    dieRoll: dieRollOf(table),
    gameStateNumber: table.gameStateNumber,
  };
}
