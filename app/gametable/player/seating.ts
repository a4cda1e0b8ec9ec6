import { PLAYER_STATE } from '@app/protocol/table/vocabulary';
import { rootStore, useAppSelector } from '@app/store/rootStore';
import type { GameTableState } from '@app/store/table/types';
import type { QuadrantNumber } from './quadrantLayout';
import { missedMovesOf } from './serverVariables';

/** Names of the positions in the order of turns, as in "1st Mover". The index counts from 1. */
export const moveNumberSuffix = ['', '1st', '2nd', '3rd', '4th'] as const;

export const QUADRANTS: readonly QuadrantNumber[] = [1, 2, 3, 4];

function idsIn(list = ''): number[] {
  return list.split(',').filter(Boolean).map(Number);
}

/** Ids of all players at the table, in the order of their turns. */
export function seatingOf({ gameState }: GameTableState): number[] {
  return idsIn(gameState.servVars?.playerSeating);
}

/** Ids of the players who have not left or lost, in the order of their turns. */
function activeSeatingOf(table: GameTableState): number[] {
  return seatingOf(table).filter((id) => {
    const state = table.players[id]?.playerState;
    return state === PLAYER_STATE.PLAYER_READY || state === PLAYER_STATE.IDLE;
  });
}

/** Position in the order of turns, from 1; 0 if the player no longer plays. */
export function moverNumberOf(playerId: number, table: GameTableState): number {
  return activeSeatingOf(table).indexOf(playerId) + 1;
}

/** Positions, from 1, of the players who still have a final turn. */
export function finalTurnMoversOf(table: GameTableState): number[] {
  const listed = idsIn(table.gameState.servVars?.playersListFinalTurn);
  return activeSeatingOf(table).flatMap((id, index) => (listed.includes(id) ? [index + 1] : []));
}

export const LIVES = 3;

export function livesText(lives: number): string {
  return `${lives} ${lives === 1 ? 'life' : 'lives'} left`;
}

export function hasLeft(playerId: number, { players }: GameTableState): boolean {
  return players[playerId]?.playerState === PLAYER_STATE.FORFEIT;
}

/** Whether the player has left the game or has lost all lives. */
export function isOut(playerId: number, table: GameTableState): boolean {
  return hasLeft(playerId, table) || missedMovesOf(playerId, table) === LIVES;
}

export function livesLostOf(playerId: number, table: GameTableState): number {
  return hasLeft(playerId, table) ? LIVES : missedMovesOf(playerId, table);
}

function isQuadrantNumber(quadrant: number | undefined): quadrant is QuadrantNumber {
  return quadrant !== undefined && quadrant >= 1 && quadrant <= 4;
}

function quadrantOf(
  playerId: number,
  { playerQuadMap }: GameTableState,
): QuadrantNumber | undefined {
  const quadrant = playerQuadMap[playerId];
  return isQuadrantNumber(quadrant) ? quadrant : undefined;
}

export function getPlayerPosition(playerId: number): QuadrantNumber | undefined {
  return quadrantOf(playerId, rootStore.getState().gameTable);
}

export function usePlayerPosition(playerId: number): { playerQuadrant: QuadrantNumber } {
  const quadrant = useAppSelector(({ gameTable }) => quadrantOf(playerId, gameTable));
  return { playerQuadrant: quadrant ?? 1 };
}
