import type { GameTableState } from '@app/store/table/types';

/** What a dice needs of the table state; flags are compared as the server writes them. */
export interface Turn {
  isHomePlayer: boolean;
  isUserTurn: boolean;
  /** The player also had the turn before. */
  isExtraTurn: boolean;
  turnId: number;
  isRevealed: boolean;
  isProcessed: boolean;
  canMove: boolean;
  numberOfPlayers: number;
  isOver: boolean;
  dieRoll: number;
  gameStateNumber: number;
}

export function turnOf(playerId: number, table: GameTableState): Turn {
  const { turnInfo, prevTurnInfo, players, gameState } = table;
  const { isDiceRevealed, isTurnProcessed, isPawnMovementPossible } = gameState.servVars ?? {};
  return {
    isHomePlayer: table.userInfo.playerId === playerId,
    isUserTurn: turnInfo.playerId === playerId,
    isExtraTurn: prevTurnInfo.playerId === playerId,
    turnId: turnInfo.turnId ?? 0,
    isRevealed: isDiceRevealed === 'true',
    isProcessed: isTurnProcessed === 'true',
    canMove: (isPawnMovementPossible || 'true') === 'true',
    numberOfPlayers: Object.keys(players).length,
    isOver: table.stopGameAnimationAndSound,
    dieRoll: Number(players[turnInfo.playerId ?? 0]?.servVars?.dieRoll) || 0,
    gameStateNumber: table.gameStateNumber,
  };
}
