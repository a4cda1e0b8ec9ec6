/*
 * Checks which pawn a touch selects, with choices built by `movablePawnsOf` from a small table.
 */
import { HOME_COLOUR } from '@app/protocol/table/vocabulary';
import { absolutePositions } from '@app/store/table/geometry';
import type { Pawn } from '@app/store/table/types';
import { movablePawnsOf, nearestPawn } from './nearestPawn';

const CELL = 20;
const pawn = (owner: number, positionId: number, canSelect = 'true'): Pawn => ({
  owner,
  positionId,
  oldPositionId: positionId,
  servVars: { canSelect },
});

test('a touch picks the nearest pawn that the player may move', () => {
  const table = {
    homeColor: HOME_COLOUR.GREEN,
    userInfo: { playerId: 7 },
    // Cells 1 to 4 are in column 6, from row 13 upwards.
    pawns: {
      g1: pawn(7, 1),
      g2: pawn(7, 3),
      g3: pawn(7, 3),
      g4: pawn(7, 4, 'false'),
      b1: pawn(9, 2),
    },
  };
  const choices = movablePawnsOf(table, absolutePositions(CELL), CELL);
  // Takes cell widths, so column 6.5 and row 13.5 are the middle of cell 1.
  const touched = (column: number, row: number) =>
    nearestPawn({ x: column * CELL, y: row * CELL }, choices, CELL);
  expect(touched(6.5, 13.5)).toBe('g1');
  // The middle of `b1` is nearer, but another player owns it. `g1` is 0.9 away and `g2` 1.1.
  expect(touched(6.5, 12.6)).toBe('g1');
  expect(touched(6.5, 12.4)).toBe('g2');
  // This is the middle of the cell of `g4`, which can't be selected, so `g2` wins from 1 cell
  // away.
  expect(touched(6.5, 10.5)).toBe('g2');
  // 1.1 cells from `g1` is within the limit of 1.2; the 1.3 of the next line is not.
  expect(touched(7.6, 13.5)).toBe('g1');
  expect(touched(7.8, 13.5)).toBeUndefined();
});
