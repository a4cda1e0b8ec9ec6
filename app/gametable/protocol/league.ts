import type { LeaderboardInfo } from '@app/protocol/table/tableSchema';
import { isHomeUser } from '@app/store/homeUser';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';

/** Notifies the league dialogs whether a new search starts for this player at once (`CASA`). */
export function handleLeaderboardCasa({ tournamentId, usersInfo }: LeaderboardInfo): void {
  for (const { userId, CASA } of usersInfo) {
    if (isHomeUser(userId)) {
      uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.CASA, { tournamentId, casaActive: CASA });
    }
  }
}
