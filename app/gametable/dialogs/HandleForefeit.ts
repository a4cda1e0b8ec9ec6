import { mixpanelEvent } from '@app/config/analytics';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { forfeitGame } from '@app/server/forfeitedGame';
import { SEARCH_PROPERTIES } from '@app/server/searchTracking';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { removeGenericProperties } from '@platform/services/analytics/tracking';
import { EmojiWalkthroughController } from '../emoji/EmojiWalkthroughController';
import { MixpanelEvents } from '../events';
import { CloseConnectionAndNavigateToLobby } from '../leaveTable';
import { clientForefiet } from '../protocol/actions';

/**
 * Forfeits the game and returns to the lobby. The table's connection may lose the message, so
 * `forfeitGame` checks with the server and repeats it if necessary.
 */
export async function HandleForefeit(): Promise<void> {
  const { battleType, battleURL } = rootStore.getState().gameSearch.gameState;
  mixpanelEvent(MixpanelEvents.ABAONDON_GAME_CTA, {
    matchId: gameTableVariables.BattleId,
    emojiUsed: EmojiWalkthroughController.getInstance().emojiTappedInGame,
    isLeaderboard: battleType === BATTLE_TYPE.LEADERBOARD,
  });
  removeGenericProperties([...SEARCH_PROPERTIES, 'matchId']);
  await clientForefiet();
  if (battleURL) {
    forfeitGame(battleURL);
  }
  CloseConnectionAndNavigateToLobby();
}
