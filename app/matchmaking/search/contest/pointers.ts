import type { MapPoint } from './states';

/** Number of players on the map by state. */
export type PointerCounts = Readonly<Record<string, number>>;

export interface Country {
  /** The player's own state, which always has at least one player. */
  ownState: string;
  /** States for other players. If there are none, all players appear in `ownState`. */
  eligible: readonly string[];
}

const randomStateOf = (states: readonly string[], otherwise: string) =>
  states[Math.floor(Math.random() * states.length)] ?? otherwise;

/** Adds this number of players in random states, or removes them if `difference` is negative. */
export function movePlayers(
  before: PointerCounts,
  difference: number,
  { ownState, eligible }: Country,
): PointerCounts {
  const counts: Record<string, number> = { ...before };
  for (let left = Math.abs(difference); left > 0; left--) {
    const isArriving = difference > 0;
    const candidates = isArriving
      ? eligible
      : Object.keys(counts).filter((state) => (counts[state] ?? 0) > (state === ownState ? 1 : 0));
    if (isArriving || candidates.length > 0) {
      const state = randomStateOf(candidates, ownState);
      counts[state] = (counts[state] ?? 0) + (isArriving ? 1 : -1);
    }
  }
  return counts;
}

export interface MapView {
  x: number;
  y: number;
  scale: number;
}

const MIN_SCALE = 1.2;
const MAX_SCALE = 3;
/** Subtracted from the scale, so that no player is at the very edge of the window. */
const MARGIN = 0.7;

/** Returns the shift and scale that show this point of the map near the centre. */
export const zoomTo = ({ left, top }: MapPoint, mapWidth: number, scale = MAX_SCALE): MapView => ({
  x: mapWidth / 2 - left,
  y: mapWidth / 2 - top,
  scale,
});

/** Returns the shift and scale that show all these points in a window of this size. */
export function fitPoints(
  points: readonly MapPoint[],
  mapWidth: number,
  window: { width: number; height: number },
): MapView {
  const lefts = points.map(({ left }) => left);
  const tops = points.map(({ top }) => top);
  const [minLeft, maxLeft] = [Math.min(...lefts), Math.max(...lefts)];
  const [minTop, maxTop] = [Math.min(...tops), Math.max(...tops)];
  const zoom = (room: number, extent: number) => (extent > 0 ? room / extent : MAX_SCALE + MARGIN);
  const scale =
    Math.min(zoom(window.width, maxLeft - minLeft), zoom(window.height, maxTop - minTop)) - MARGIN;
  const middle = { left: (minLeft + maxLeft) / 2, top: (minTop + maxTop) / 2 };
  return zoomTo(middle, mapWidth, Math.min(MAX_SCALE, Math.max(MIN_SCALE, scale)));
}
