export interface GameMarker {
  number: number;
  state: 'ticked' | 'active' | 'open';
  /** Shown as a dot without a number, because the game is far from the next game to play. */
  isSmall: boolean;
}

const FULL_MARKERS_IN_LONG_ENTRY = 4;
/** Entries with more games than this show some of them as dots. */
const MAX_FULL_MARKERS = 5;

/** Returns one marker for each game of an entry. */
export function gameMarkers(totalCount: number, completedCount: number): GameMarker[] {
  const isLong = totalCount > MAX_FULL_MARKERS;
  const maxDots = totalCount - FULL_MARKERS_IN_LONG_ENTRY;
  const dotsBefore = isLong ? Math.min(Math.max(completedCount - 2, 0), maxDots) : 0;
  const dotsAfter = isLong ? Math.min(Math.max(totalCount - completedCount - 2, 0), maxDots) : 0;
  return Array.from({ length: totalCount }, (_, index) => ({
    number: index + 1,
    state: index < completedCount ? 'ticked' : index === completedCount ? 'active' : 'open',
    isSmall: index < dotsBefore || index >= totalCount - dotsAfter,
  }));
}

/** Space between two markers, in px of the design. */
export const markerGap = (totalCount: number): number =>
  Math.min(20, Math.max(4, 60 / (totalCount || 1)));
