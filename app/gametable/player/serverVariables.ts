/** Converts the variables of the table server, which are all text, to booleans and numbers. */

import type { GameTableState, PawnVariables, PlayerVariables } from '@app/store/table/types';

type Game = Pick<GameTableState, 'gameState'>;

const isOn = (flag?: string): boolean => flag === 'true';

export const isDiceRevealed = ({ gameState }: Game) => isOn(gameState.servVars?.isDiceRevealed);
export const isTurnProcessed = ({ gameState }: Game) => isOn(gameState.servVars?.isTurnProcessed);

/** Like `isTurnProcessed`, but stays true until the next turn starts. */
export const isTurnOver = (table: Pick<GameTableState, 'turnInfo' | 'processedTurnId'> & Game) =>
  isTurnProcessed(table) || table.turnInfo.turnId === table.processedTurnId;

export const isGamePaused = ({ gameState }: Game) => isOn(gameState.servVars?.isGamePaused);

/**
 * Returns the end of the running extra time on the server's clock. Undefined if the server hasn't
 * said when it started, or how long it is.
 */
export function extraTimeEndOf({ gameState, turnInfo }: GameTableState): number | undefined {
  // The server sends -1 while no extra time is running.
  const start = Number(gameState.servVars?.extraTimeStartTime) || 0;
  return start > 0 && turnInfo.extraTime ? start + turnInfo.extraTime : undefined;
}

/** True unless the server has sent "false". */
export const isPawnMovementPossible = ({ gameState }: Game) =>
  isOn(gameState.servVars?.isPawnMovementPossible || 'true');

/** The server allows this pawn to be moved now. */
export const canSelect = ({ servVars }: { servVars: PawnVariables }) => isOn(servVars.canSelect);

const numberOf = (
  name: keyof PlayerVariables,
  playerId: number | undefined,
  { players }: Pick<GameTableState, 'players'>,
) => Number(players[playerId ?? 0]?.servVars?.[name]) || 0;

export const missedMovesOf = (playerId: number | undefined, table: GameTableState) =>
  numberOf('missMoves', playerId, table);

/** The last roll of the player whose turn it is. */
export const dieRollOf = (table: GameTableState) =>
  numberOf('dieRoll', table.turnInfo.playerId, table);

/** Number of turns played by the player whose turn it is. */
export const turnCountOf = (table: GameTableState) =>
  numberOf('turnCount', table.turnInfo.playerId, table);
