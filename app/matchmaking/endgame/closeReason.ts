import { cleverTapEvent, mixpanelEvent } from '@app/analytics';
import { CleverTapEvents, MixpanelEvents } from '@app/analyticsEvents';
import { CLOSE_TYPE } from '@app/gametable/protocol/vocabulary';
import { gameTableVariables } from '@app/gametable/state/gameTableVariables';
import { BATTLE_TYPE } from '@app/lobby/protocol/vocabulary';
import { SEARCH_PROPERTIES } from '@app/lobby/searchReport';
import { rootStore } from '@app/store/rootStore';
import { removeGenericProperties } from '@platform/services/analytics/tracking';
import { CloseConnectionAndNavigateToLobby } from './leaveTable';

/** The player has seen the result. */
export function closeReason(): void {
  const { battleTemplate, battleType } = rootStore.getState().gameSearch.gameState;
  const { entryFee, templateId, gameName } = battleTemplate ?? {};
  cleverTapEvent(CleverTapEvents.CLOSE_END_GAME_SCREEN, { entryFee, templateId, gameName });
  mixpanelEvent(MixpanelEvents.CLOSE_END_GAME_SCREEN, { matchId: gameTableVariables.BattleId });
  removeGenericProperties([...SEARCH_PROPERTIES, 'matchId']);
  CloseConnectionAndNavigateToLobby(CLOSE_TYPE.NO_RECONN, battleType === BATTLE_TYPE.LEADERBOARD);
}
