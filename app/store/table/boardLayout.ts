import { type Point, pathCoordinates } from './geometry';
import { type HopKeyframes, interpolateXYNew } from './hops';

let positions: readonly Point[] = pathCoordinates;
let hops: Readonly<Record<string, HopKeyframes>> | undefined;

/** Where the board lies on this phone's screen, in pixels. */
export const boardLayout = {
  CellWidth: 0,
  GameBoardWidth: 0,
  GameBoardHeight: 0,
  GameBoardTop: 0,
  GameBoardLeft: 0,
  /** The grid sits this far below the top of the taller board picture. */
  GameBoardMargin: 0,
  TopSafeAreaInset: 0,

  /** Top left corners of the cells, index = cell id - 1. */
  get GameBoardAbsolutePositions(): readonly Point[] {
    return positions;
  },

  set GameBoardAbsolutePositions(corners: readonly Point[]) {
    positions = corners;
    hops = undefined;
  },

  /** By from-cell and to-cell id, joined by "_". Made for the first pawn that moves. */
  get InterpolationValues(): Readonly<Record<string, HopKeyframes>> {
    hops ??= interpolateXYNew(positions);
    return hops;
  },
};
