import { ROUTE_NAMES } from '@app/config/routes';
import { isRoute } from '@app/navigation/actions';
import type { MatchmakingParams } from '@app/navigation/matchmakingParams';
import { openGameTable } from '@app/navigation/openTable';
import { LOADER_ITEM } from '@app/store/dialogKinds';
import { rootStore } from '@app/store/rootStore';
import { isMatched } from '@app/store/searchStatus';

/** The player sees the last seat fill before the table comes. */
const HAND_OVER_DELAY = 2000;

let handOver: ReturnType<typeof setTimeout> | undefined;

/** Opens the table of the match that was found, unless the player has been let go meanwhile. */
export function handOverToTable(matchmakingParams: MatchmakingParams): void {
  clearTimeout(handOver);
  handOver = setTimeout(() => {
    const { status } = rootStore.getState().gameSearch;
    if (isMatched(status) && !isRoute(ROUTE_NAMES.GameTable)) {
      openGameTable(matchmakingParams, LOADER_ITEM.CONNECTING);
    }
  }, HAND_OVER_DELAY);
}
