export interface GameMarker {
  number: number;
  look: 'ticked' | 'active' | 'open';
  /** Far from the next game, where only the count matters. */
  isSmall: boolean;
}

const WINDOW = 4;
/** Up to here there is room for all of them. */
const MAX_FULL_MARKERS = 5;

/** One marker for each game of an entry. */
export function gameMarkers(totalCount: number, completedCount: number): GameMarker[] {
  const isLong = totalCount > MAX_FULL_MARKERS;
  const most = totalCount - WINDOW;
  const before = isLong ? Math.min(Math.max(completedCount - 2, 0), most) : 0;
  const after = isLong ? Math.min(Math.max(totalCount - completedCount - 2, 0), most) : 0;
  return Array.from({ length: totalCount }, (_, index) => ({
    number: index + 1,
    look: index < completedCount ? 'ticked' : index === completedCount ? 'active' : 'open',
    isSmall: index < before || index >= totalCount - after,
  }));
}

/** Between markers, in design units. */
export const markerGap = (totalCount: number): number =>
  Math.min(20, Math.max(4, 60 / (totalCount || 1)));
