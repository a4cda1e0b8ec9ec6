import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { CloseConnectionAndNavigateToLobby } from '@app/gametable/leaveTable';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { SEARCH_PROPERTIES } from '@app/server/searchReport';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { removeGenericProperties } from '@platform/services/analytics/tracking';
import { CleverTapEvents, MixpanelEvents } from '../events';

/** The player has seen the result. */
export function closeReason(): void {
  const { battleTemplate, battleType } = rootStore.getState().gameSearch.gameState;
  const { entryFee, templateId, gameName } = battleTemplate ?? {};
  cleverTapEvent(CleverTapEvents.CLOSE_END_GAME_SCREEN, { entryFee, templateId, gameName });
  mixpanelEvent(MixpanelEvents.CLOSE_END_GAME_SCREEN, { matchId: gameTableVariables.BattleId });
  removeGenericProperties([...SEARCH_PROPERTIES, 'matchId']);
  CloseConnectionAndNavigateToLobby(CLOSE_TYPE.NO_RECONN, battleType === BATTLE_TYPE.LEADERBOARD);
}
