import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { isRoute } from '@app/navigation/actions';
import { openGameTable } from '@app/navigation/openTable';
import { LOADER_ITEM } from '@app/store/dialogKinds';
import { rootStore } from '@app/store/rootStore';
import { isMatched } from '@app/store/searchStatus';
import { vibrate } from '@device/phone/vibration';
import { CleverTapEvents, MixpanelEvents } from '../events';
import { eventFieldsOf, matchmakingParamsOf, readSearch, type SearchParams } from './readSearch';

const VIBRATION = 400;
/** The player sees the last seat fill before the table comes. */
const HAND_OVER_DELAY = 2000;

let opening: ReturnType<typeof setTimeout> | undefined;

/** Opens the table of the match that was found, unless the player has been let go meanwhile. */
export function openTableSoon(params: SearchParams): void {
  const { battleTemplate, gameID } = readSearch(params);
  const matchmakingParams = matchmakingParamsOf(params);
  const details = { ...battleTemplate, gameID };
  cleverTapEvent(CleverTapEvents.CASUAL_BATTLE_MATCH_FOUND, details);
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_MATCH_FOUND, { ...details, ...eventFieldsOf(params) });
  vibrate(VIBRATION);
  clearTimeout(opening);
  opening = setTimeout(() => {
    const { status } = rootStore.getState().gameSearch;
    if (isMatched(status) && !isRoute(ROUTE_NAMES.GameTable)) {
      openGameTable(matchmakingParams, LOADER_ITEM.CONNECTING);
    }
  }, HAND_OVER_DELAY);
}
