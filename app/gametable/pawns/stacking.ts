/**
 * How several pawns share a cell. Pawns of one colour are drawn as one pawn with their number. If
 * there are several colours, each is drawn smaller, in its own quarter of the cell.
 */

import { homePoints, safeZonePoints } from '@app/store/table/geometry';

/** Size and position of a pawn, relative to the top left corner of its cell. */
interface PawnStyle {
  height: number;
  width: number;
  top: number;
  left: number;
}

/** The quarters of a cell, in the order in which colours take them. */
const QUARTERS = [
  { top: 0.32, left: -0.05 },
  { top: -0.12, left: 0.42 },
  { top: -0.12, left: -0.05 },
  { top: 0.32, left: 0.42 },
];

function normalPawnHeightWidth(cellWidth: number): PawnStyle {
  return { height: cellWidth, width: cellWidth, top: -0.14 * cellWidth, left: 0 };
}

/** Position of the quarter number `order`, which counts from 1. */
function topAndLeftAlignmentOfPawnInACellWrtPlayer(cellWidth: number, order: number) {
  const { top, left } = QUARTERS[order - 1] ?? { top: 0, left: 0 };
  return { top: top * cellWidth, left: left * cellWidth };
}

/** `shareOpp` is the number of pawns of other colours on the cell. */
export function setPawnSizeAndPositionInCell(
  cellWidth: number,
  shareOpp: number,
  order: number,
): PawnStyle {
  if (shareOpp < 1) {
    return normalPawnHeightWidth(cellWidth);
  }
  const size = 0.65 * cellWidth;
  return {
    height: size,
    width: size,
    ...topAndLeftAlignmentOfPawnInACellWrtPlayer(cellWidth, order),
  };
}

/** The first letter of a pawn's id is its colour. */
export function colourOf(pawnId: string): string {
  return pawnId.charAt(0);
}

/** Position of the pawn's colour among the colours on the cell, from 1; 0 if it isn't there. */
function orderOfPawns(idsOnCell: readonly string[], pawnId: string): number {
  return [...new Set(idsOnCell.map(colourOf))].indexOf(colourOf(pawnId)) + 1;
}

function findPawnsAtCellOfSameColor(pawnId: string, idsOnCell: readonly string[]) {
  return idsOnCell.filter((id) => colourOf(id) === colourOf(pawnId));
}

/** False for cells that never show the label "Safe Zone": starts, home stretches, home cells. */
function checkForPointsAndDontShowSafeZoneOnThem(cell: number): boolean {
  return cell <= 52 && !safeZonePoints.coloredSafeZones.includes(cell);
}

/** Returns false, despite its name, for the four safe cells that are not start cells. */
export function nonColouredSafeZones(cell: number): boolean {
  return !safeZonePoints.extraSafeZones.includes(cell);
}

/** True for track cells where a single pawn can be killed, but two of one colour are safe. */
export function isOrdinaryCell(cell: number): boolean {
  return checkForPointsAndDontShowSafeZoneOnThem(cell) && nonColouredSafeZones(cell);
}

export function isHomeCell(cell: number): boolean {
  return homePoints.includes(cell);
}

export interface CellSharing {
  /** Number of pawns of the same colour on the cell, this one included. */
  shareSelf: number;
  /** Number of pawns of other colours on the cell. */
  shareOpp: number;
  /** Number of the colour's quarter, from 1. */
  order: number;
  /** The last pawn of its colour to arrive, which is drawn for all of them. */
  isTopMost: boolean;
  /** Whether this pawn's colour shows the cell's "Safe Zone" label; only one per cell does. */
  hasLabel: boolean;
}

/** Describes how a pawn shares its cell. `idsOnCell` is in order of arrival. */
export function cellSharingOf(
  pawnId: string,
  idsOnCell: readonly string[],
  cell: number,
): CellSharing {
  const own = findPawnsAtCellOfSameColor(pawnId, idsOnCell);
  const order = orderOfPawns(idsOnCell, pawnId);
  const isSafe = idsOnCell.length > 1 || !nonColouredSafeZones(cell);
  return {
    shareSelf: own.length,
    shareOpp: idsOnCell.length - own.length,
    order,
    isTopMost: own.at(-1) === pawnId,
    hasLabel: order === 1 && isSafe && checkForPointsAndDontShowSafeZoneOnThem(cell),
  };
}
