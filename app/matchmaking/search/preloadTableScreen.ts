import { ROUTE_NAMES } from '@app/config/routes';
import { allAreas, findInAreas } from '@platform/core/area';
import { type ModuleLoader, preloadWithRetry } from '@platform/core/lazyComponents';

/** Loads the code of the table screen and its dialogs. Returns false if the player gives up. */
export function preloadTableScreen(shouldContinue: () => boolean): Promise<boolean> {
  const loaders: (ModuleLoader | undefined)[] = [
    findInAreas('screens', ROUTE_NAMES.GameTable),
    ...allAreas().flatMap(({ gameResult, tableDialogs }) => [
      gameResult,
      ...Object.values(tableDialogs ?? {}),
    ]),
  ];
  return preloadWithRetry(
    loaders.filter((loader) => loader !== undefined),
    shouldContinue,
  );
}
