import { trackInBothServices } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { resetToScreen } from '@app/navigation/actions';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { clearMatchmakingReducerForNextSearch } from '@app/server/closeSearchScreen';
import { closeConnection } from '../../protocol/actions';

/** Leaves a league game that doesn't count, and searches for a new opponent in the same league. */
export function searchAgain(tournamentId: number | string, closeDialog?: () => void): void {
  trackInBothServices('CASA_SEARCH_START', { tournamentId });
  closeConnection(CLOSE_TYPE.NO_RECONN);
  clearMatchmakingReducerForNextSearch();
  closeDialog?.();
  setTimeout(() => {
    resetToScreen(ROUTE_NAMES.GameSearch, { tournamentId, battleType: BATTLE_TYPE.LEADERBOARD });
  }, 0);
}
