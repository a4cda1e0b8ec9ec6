import { updateDialogState } from '@platform/core/actions/dialog';
import { PlatformModalType } from '@platform/core/constants';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { EventCategory } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { openChatSupport } from '@platform/services/chatSupport';
import { GameplayEvents } from '../events';
import { type GameRecord, type GameTab, HELP_GAME_ID } from './vocabulary';

/** Minimum number of characters that the player has to write to the help desk. */
const MIN_ISSUE_LENGTH = 25;

/** Opens the support chat, or a dialog for a report about this game to the help desk. */
export function contactSupport(game: GameRecord, tab: GameTab, gameName: string): void {
  const { redirectToChatSupport } = getPlatformState().splashStore;
  trackAnalyticsEvent(EventCategory.GAMEPLAY, GameplayEvents.MPF_CONTACT_SUPPORT, {
    game: gameName,
    redirectToChatSupport,
  });
  if (redirectToChatSupport) {
    void openChatSupport();
    return;
  }
  const data = {
    id: game.table_id ?? '',
    idType: HELP_GAME_ID[tab],
    gamename: `${gameName} | ${game.gametype ?? ''}`,
    showSuccessToast: true,
    issueCharacterLimit: MIN_ISSUE_LENGTH,
  };
  dispatchAction(updateDialogState({ type: PlatformModalType.HELP, data }));
}
