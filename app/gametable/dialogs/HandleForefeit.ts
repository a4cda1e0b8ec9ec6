import { mixpanelEvent } from '@app/analytics';
import { MixpanelEvents } from '@app/analyticsEvents';
import { BATTLE_TYPE } from '@app/lobby/protocol/vocabulary';
import { SEARCH_PROPERTIES } from '@app/lobby/searchReport';
import { CloseConnectionAndNavigateToLobby } from '@app/matchmaking/endgame/leaveTable';
import { rootStore } from '@app/store/rootStore';
import { removeGenericProperties } from '@platform/services/analytics/tracking';
import { EmojiWalkthroughController } from '../emoji/EmojiWalkthroughController';
import { clientForefiet } from '../protocol/actions';
import { CLOSE_TYPE } from '../protocol/vocabulary';
import { gameTableVariables } from '../state/gameTableVariables';

/** Gives the game up and goes back to the lobby. */
export async function HandleForefeit(): Promise<void> {
  const isLeaderboard =
    rootStore.getState().gameSearch.gameState.battleType === BATTLE_TYPE.LEADERBOARD;
  mixpanelEvent(MixpanelEvents.ABAONDON_GAME_CTA, {
    matchId: gameTableVariables.BattleId,
    emojiUsed: EmojiWalkthroughController.getInstance().emojiTappedInGame,
    isLeaderboard,
  });
  removeGenericProperties([...SEARCH_PROPERTIES, 'matchId']);
  await clientForefiet();
  CloseConnectionAndNavigateToLobby(CLOSE_TYPE.NO_RECONN, isLeaderboard);
}
