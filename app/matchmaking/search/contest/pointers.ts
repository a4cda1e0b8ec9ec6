import type { MapPoint } from './states';

/** Players on the map by state, in the order in which the states got their first one. */
export type PointerCounts = Readonly<Record<string, number>>;

export interface Country {
  /** Keeps its last player: the one who searches. */
  ownState: string;
  /** Where others may come from; without any, all come from the own state. */
  eligible: readonly string[];
}

const anyOf = (states: readonly string[], otherwise: string) =>
  states[Math.floor(Math.random() * states.length)] ?? otherwise;

/** Lets so many players come in somewhere, or leave. */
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
      const state = anyOf(candidates, ownState);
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
const FULL_SCALE = 3;
const MARGIN = 0.7;

/** Brings one point of a map of this width near the middle. */
export const zoomTo = ({ left, top }: MapPoint, mapWidth: number, scale = FULL_SCALE): MapView => ({
  x: mapWidth / 2 - left,
  y: mapWidth / 2 - top,
  scale,
});

/** Brings all of these points into a window of this size. */
export function fitPoints(
  points: readonly MapPoint[],
  mapWidth: number,
  window: { width: number; height: number },
): MapView {
  const lefts = points.map(({ left }) => left);
  const tops = points.map(({ top }) => top);
  const [minLeft, maxLeft] = [Math.min(...lefts), Math.max(...lefts)];
  const [minTop, maxTop] = [Math.min(...tops), Math.max(...tops)];
  const zoom = (room: number, extent: number) => (extent > 0 ? room / extent : FULL_SCALE + MARGIN);
  const scale =
    Math.min(zoom(window.width, maxLeft - minLeft), zoom(window.height, maxTop - minTop)) - MARGIN;
  const middle = { left: (minLeft + maxLeft) / 2, top: (minTop + maxTop) / 2 };
  return zoomTo(middle, mapWidth, Math.min(FULL_SCALE, Math.max(MIN_SCALE, scale)));
}
