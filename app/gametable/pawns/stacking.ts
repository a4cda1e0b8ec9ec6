import { homePoints, safeZonePoints } from '@app/store/table/geometry';

/** Size and place of a pawn, from the corner of its cell. */
interface PawnStyle {
  height: number;
  width: number;
  top: number;
  left: number;
}

/** Quarters of a cell for the colours on it, in the order in which they came. */
const QUARTERS = [
  { top: 0.32, left: -0.05 },
  { top: -0.12, left: 0.42 },
  { top: -0.12, left: -0.05 },
  { top: 0.32, left: 0.42 },
];

function normalPawnHeightWidth(cellWidth: number): PawnStyle {
  return { height: cellWidth, width: cellWidth, top: -0.14 * cellWidth, left: 0 };
}

/** `order` counts from 1. */
function topAndLeftAlignmentOfPawnInACellWrtPlayer(cellWidth: number, order: number) {
  const { top, left } = QUARTERS[order - 1] ?? { top: 0, left: 0 };
  return { top: top * cellWidth, left: left * cellWidth };
}

/** A colour that shares its cell with others shrinks into a quarter. */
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

/** Place of the pawn's colour among the colours on the cell, from 1; 0 when it isn't there. */
function orderOfPawns(idsOnCell: readonly string[], pawnId: string): number {
  return [...new Set(idsOnCell.map(colourOf))].indexOf(colourOf(pawnId)) + 1;
}

function findPawnsAtCellOfSameColor(pawnId: string, idsOnCell: readonly string[]) {
  return idsOnCell.filter((id) => colourOf(id) === colourOf(pawnId));
}

/** False for the cells that never carry the label "Safe Zone": starts, home stretches, homes. */
function checkForPointsAndDontShowSafeZoneOnThem(cell: number): boolean {
  return cell <= 52 && !safeZonePoints.coloredSafeZones.includes(cell);
}

/** False for the four safe cells that aren't a start. */
export function nonColouredSafeZones(cell: number): boolean {
  return !safeZonePoints.extraSafeZones.includes(cell);
}

/** Track cells on which a pawn is only safe in company. */
export function isOrdinaryCell(cell: number): boolean {
  return checkForPointsAndDontShowSafeZoneOnThem(cell) && nonColouredSafeZones(cell);
}

export function isHomeCell(cell: number): boolean {
  return homePoints.includes(cell);
}

export interface Standing {
  /** Pawns of the same colour on the cell, this one included. */
  shareSelf: number;
  /** Pawns of other colours on the cell. */
  shareOpp: number;
  order: number;
  /** The latest arrival of its colour: the one that is drawn for all of them. */
  isTopMost: boolean;
  /** One label a cell, on the colour drawn in front. */
  hasLabel: boolean;
}

/** How a pawn stands among those on its cell, which are listed in order of arrival. */
export function standingOf(pawnId: string, idsOnCell: readonly string[], cell: number): Standing {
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
