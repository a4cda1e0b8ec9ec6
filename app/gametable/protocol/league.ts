import type { LeaderboardInfo } from '@app/protocol/table/tableSchema';
import { isHomeUser } from '@app/store/homeUser';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';

/** Tells the league's dialogs whether this player may go straight into the next game. */
export function handleLeaderboardCasa({ tournamentId, usersInfo }: LeaderboardInfo): void {
  for (const { userId, CASA } of usersInfo) {
    if (isHomeUser(userId)) {
      uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.CASA, { tournamentId, casaActive: CASA });
    }
  }
}
