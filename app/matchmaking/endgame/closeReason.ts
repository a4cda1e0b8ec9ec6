/*
 * Reports to both analytics services that the result screen was closed, then removes the
 * properties of the search and the match, and finally leaves the table.
 */
import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { CloseConnectionAndNavigateToLobby } from '@app/gametable/leaveTable';
import { SEARCH_PROPERTIES } from '@app/server/searchTracking';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { removeGenericProperties } from '@platform/services/analytics/tracking';
import { CleverTapEvents, MixpanelEvents } from '../events';

/** Closes the result screen and returns to the lobby. */
export function closeReason(): void {
  // Without a battle template, all three values are undefined and the screen still closes.
  const { entryFee, templateId, gameName } =
    rootStore.getState().gameSearch.gameState.battleTemplate ?? {};
  cleverTapEvent(CleverTapEvents.CLOSE_END_GAME_SCREEN, { entryFee, templateId, gameName });
  mixpanelEvent(MixpanelEvents.CLOSE_END_GAME_SCREEN, { matchId: gameTableVariables.BattleId });
  // Comes after both events, because the removed properties are missing from later ones.
  removeGenericProperties([...SEARCH_PROPERTIES, 'matchId']);
  CloseConnectionAndNavigateToLobby();
}
