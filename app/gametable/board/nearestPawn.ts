import { type Point, pawnIdConversonAccordingToUser } from '@app/store/table/geometry';
import { cellCorner } from '@app/store/table/hops';
import type { GameTableState } from '@app/store/table/types';
import { canSelect } from '../player/serverVariables';

/** A touch picks a pawn only if the middle of its cell is nearer than this, in cell widths. */
const MAX_DISTANCE = 1.2;

export interface MovablePawn {
  id: string;
  /** Id of the cell on this player's rotated board: see `pawnIdConversonAccordingToUser`. */
  cell: number;
  /** Middle of the cell, in pixels from the top left of the board's grid. */
  centre: Point;
}

/** Returns the pawns that the home player may move now. */
export function movablePawnsOf(
  { pawns, userInfo, homeColor }: Pick<GameTableState, 'pawns' | 'userInfo' | 'homeColor'>,
  positions: readonly Point[],
  cellWidth: number,
): MovablePawn[] {
  return Object.entries(pawns)
    .filter(([, pawn]) => pawn.owner === userInfo.playerId && canSelect(pawn))
    .map(([id, { positionId }]) => {
      const cell = pawnIdConversonAccordingToUser(homeColor, positionId);
      const { x, y } = cellCorner(positions, cell);
      return { id, cell, centre: { x: x + cellWidth / 2, y: y + cellWidth / 2 } };
    });
}

export function nearestPawn(
  touch: Point,
  choices: readonly MovablePawn[],
  cellWidth: number,
): string | undefined {
  let nearest: string | undefined;
  let shortest = MAX_DISTANCE * cellWidth;
  for (const { id, centre } of choices) {
    const distance = Math.hypot(centre.x - touch.x, centre.y - touch.y);
    if (distance < shortest) {
      nearest = id;
      shortest = distance;
    }
  }
  return nearest;
}
