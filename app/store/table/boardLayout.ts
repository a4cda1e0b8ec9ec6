import { type Point, pathCoordinates } from './geometry';
import { type HopKeyframes, interpolateXYNew } from './hops';

let positions: readonly Point[] = pathCoordinates;
let hops: Readonly<Record<string, HopKeyframes>> | undefined;

/** Position and size of the board on this phone's screen. */
export const boardLayout = {
  CellWidth: 0,
  GameBoardWidth: 0,
  GameBoardHeight: 0,
  GameBoardTop: 0,
  GameBoardLeft: 0,
  /** Distance from the top of the board image to its grid of cells. */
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

  /** Keyframes of every possible move, by `routeKey`. Computed when the first pawn moves. */
  get InterpolationValues(): Readonly<Record<string, HopKeyframes>> {
    hops ??= interpolateXYNew(positions);
    return hops;
  },
};
