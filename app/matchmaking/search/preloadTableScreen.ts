import { ROUTE_NAMES } from '@app/config/routes';
import { allAreas, findInAreas } from '@platform/core/area';
import { type ModuleLoader, preloadWithRetry } from '@platform/core/lazyComponents';

/** Brings the table to the player before he pays for a game; false when he has left before. */
export function preloadTableScreen(shouldContinue: () => boolean): Promise<boolean> {
  const parts: (ModuleLoader | undefined)[] = [
    findInAreas('screens', ROUTE_NAMES.GameTable),
    ...allAreas().flatMap(({ gameResult, tableDialogs }) => [
      gameResult,
      ...Object.values(tableDialogs ?? {}),
    ]),
  ];
  return preloadWithRetry(
    parts.filter((part) => part !== undefined),
    shouldContinue,
  );
}
