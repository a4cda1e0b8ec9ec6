import { type Point, pawnIdConversonAccordingToUser } from '@app/store/table/geometry';
import { cellCorner } from '@app/store/table/hops';
import type { GameTableState } from '@app/store/table/types';
import { canSelect } from '../player/serverVariables';

/** A touch farther than this from a pawn's cell, in cells, doesn't mean that pawn. */
const REACH = 1.2;

export interface Choice {
  id: string;
  /** As drawn. */
  cell: number;
  /** The middle of its cell. */
  centre: Point;
}

/** The pawns that the home player may move now. */
export function choicesOf(
  { pawns, userInfo, homeColor }: Pick<GameTableState, 'pawns' | 'userInfo' | 'homeColor'>,
  positions: readonly Point[],
  cellWidth: number,
): Choice[] {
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
  choices: readonly Choice[],
  cellWidth: number,
): string | undefined {
  let nearest: string | undefined;
  let distance = REACH * cellWidth;
  for (const { id, centre } of choices) {
    const own = Math.hypot(centre.x - touch.x, centre.y - touch.y);
    if (own < distance) {
      nearest = id;
      distance = own;
    }
  }
  return nearest;
}
