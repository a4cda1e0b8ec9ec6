import { homePoints, safeZonePoints } from '@app/store/table/geometry';
import { colourNameOf } from './pictures';

const TRACK_LENGTH = 52;
const STRETCH_LENGTH = 5;

function spokenCell(cell: number): string {
  if (homePoints.includes(cell)) {
    return 'home';
  }
  return cell > TRACK_LENGTH
    ? `home stretch, ${STRETCH_LENGTH - ((cell - TRACK_LENGTH - 1) % STRETCH_LENGTH)} to home`
    : `cell ${cell}`;
}

/**
 * Describes a pawn for screen readers, as in "red pawn 2, cell 14, safe zone". `cell` is the id on this
 * player's board, on which the player's own start is cell 1. `count` pawns of the colour share the cell.
 */
export function spokenPawn(id: string, cell: number, count: number): string {
  const others = count > 1 ? ` and ${count - 1} more` : '';
  const isSafe = safeZonePoints.safeZones.includes(cell) || (count > 1 && cell <= TRACK_LENGTH);
  const safety = isSafe ? ', safe zone' : '';
  return `${colourNameOf(id)} pawn ${id.slice(1)}${others}, ${spokenCell(cell)}${safety}`;
}
