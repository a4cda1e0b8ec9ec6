import type { GameTableState, PawnVariables, PlayerVariables } from '@app/store/table/types';

/** What the table server writes as text, read: everywhere else it is a flag or a number. */

type Game = Pick<GameTableState, 'gameState'>;

const isOn = (flag?: string): boolean => flag === 'true';

export const isDiceRevealed = ({ gameState }: Game) => isOn(gameState.servVars?.isDiceRevealed);
export const isTurnProcessed = ({ gameState }: Game) => isOn(gameState.servVars?.isTurnProcessed);
export const isGamePaused = ({ gameState }: Game) => isOn(gameState.servVars?.isGamePaused);

/** Unless the server says otherwise. */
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

/** What the player whose turn it is has rolled last. */
export const dieRollOf = (table: GameTableState) =>
  numberOf('dieRoll', table.turnInfo.playerId, table);

/** The turns that he has played. */
export const turnCountOf = (table: GameTableState) =>
  numberOf('turnCount', table.turnInfo.playerId, table);
