import { PLAYER_STATE } from '@app/protocol/table/vocabulary';
import { rootStore, useAppSelector } from '@app/store/rootStore';
import type { GameTableState } from '@app/store/table/types';
import type { QuadrantNumber } from './quadrantLayout';
import { missedMovesOf } from './serverVariables';

/** How the players' turns are named by their order. */
export const moveNumberSuffix = ['', '1st', '2nd', '3rd', '4th'] as const;

export const PLACES: readonly QuadrantNumber[] = [1, 2, 3, 4];

function idsIn(list = ''): number[] {
  return list.split(',').filter(Boolean).map(Number);
}

/** All seated players, in the order of their turns. */
export function seatingOf({ gameState }: GameTableState): number[] {
  return idsIn(gameState.servVars?.playerSeating);
}

/** Those of them who still play. */
function activeSeatingOf(table: GameTableState): number[] {
  return seatingOf(table).filter((id) => {
    const state = table.players[id]?.playerState;
    return state === PLAYER_STATE.PLAYER_READY || state === PLAYER_STATE.IDLE;
  });
}

/** 1 for who moves first, 0 for who no longer plays. */
export function moverNumberOf(playerId: number, table: GameTableState): number {
  return activeSeatingOf(table).indexOf(playerId) + 1;
}

/** The movers who still have a final turn, in the order of their turns. */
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

/** Who has left, or has lost all lives, takes no further part. */
export function isOut(playerId: number, table: GameTableState): boolean {
  return hasLeft(playerId, table) || missedMovesOf(playerId, table) === LIVES;
}

export function livesLostOf(playerId: number, table: GameTableState): number {
  return hasLeft(playerId, table) ? LIVES : missedMovesOf(playerId, table);
}

function isQuadrantNumber(place: number | undefined): place is QuadrantNumber {
  return place !== undefined && place >= 1 && place <= 4;
}

function quadrantOf(
  playerId: number,
  { playerQuadMap }: GameTableState,
): QuadrantNumber | undefined {
  const place = playerQuadMap[playerId];
  return isQuadrantNumber(place) ? place : undefined;
}

export function getPlayerPosition(playerId: number): QuadrantNumber | undefined {
  return quadrantOf(playerId, rootStore.getState().gameTable);
}

export function usePlayerPosition(playerId: number): { playerQuadrant: QuadrantNumber } {
  const place = useAppSelector(({ gameTable }) => quadrantOf(playerId, gameTable));
  return { playerQuadrant: place ?? 1 };
}
