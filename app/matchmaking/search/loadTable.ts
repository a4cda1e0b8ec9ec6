import { ROUTE_NAMES } from '@app/config/routes';
import { allAreas, find } from '@platform/core/area';
import { type Code, loadSurely } from '@platform/core/parts';

/** Brings the table to the player before he pays for a game; false when he has left before. */
export function loadTable(isAwaited: () => boolean): Promise<boolean> {
  const parts: (Code | undefined)[] = [
    find('screens', ROUTE_NAMES.GameTable),
    ...allAreas().flatMap(({ gameResult, tableDialogs }) => [
      gameResult,
      ...Object.values(tableDialogs ?? {}),
    ]),
  ];
  return loadSurely(
    parts.filter((part) => part !== undefined),
    isAwaited,
  );
}
