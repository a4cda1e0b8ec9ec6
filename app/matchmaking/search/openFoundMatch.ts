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

const VIBRATION_MS = 400;
/** Lets the player see the last seat fill before the table opens. */
const TABLE_DELAY_MS = 2000;

let timer: ReturnType<typeof setTimeout> | undefined;

/** Opens the table of a found match after a short delay, if the match still exists by then. */
export function openTableSoon(params: SearchParams): void {
  const { battleTemplate, gameID } = readSearch(params);
  const matchmakingParams = matchmakingParamsOf(params);
  const details = { ...battleTemplate, gameID };
  cleverTapEvent(CleverTapEvents.CASUAL_BATTLE_MATCH_FOUND, details);
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_MATCH_FOUND, { ...details, ...eventFieldsOf(params) });
  vibrate(VIBRATION_MS);
  clearTimeout(timer);
  timer = setTimeout(() => {
    const { status } = rootStore.getState().gameSearch;
    if (isMatched(status) && !isRoute(ROUTE_NAMES.GameTable)) {
      openGameTable(matchmakingParams, LOADER_ITEM.CONNECTING);
    }
  }, TABLE_DELAY_MS);
}
