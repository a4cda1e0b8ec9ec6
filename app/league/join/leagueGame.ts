import { ROUTE_NAMES } from '@app/config/routes';
import { currentRoute, isRoute, resetToScreen } from '@app/navigation/actions';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { clearMatchmakingReducerForNextSearch } from '@app/server/shownSearch';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { isIos } from '@device/phone/platform';
import type { LeagueId } from '../leagues';

const IOS_DIALOG_DELAY_MS = 100;
/** The button shows its new state before the dialog covers it. */
const BUTTON_SHOWS = 500;

let welcome: ReturnType<typeof setTimeout> | undefined;

/** Looks for an opponent for the next game of the player's entry. */
export function startLeagueGame(tournamentId: LeagueId, gameID: number | undefined): void {
  clearTimeout(welcome);
  const open = () => {
    if (!isRoute(ROUTE_NAMES.GameSearch)) {
      clearMatchmakingReducerForNextSearch();
      const battleType = BATTLE_TYPE.LEADERBOARD;
      resetToScreen(ROUTE_NAMES.GameSearch, { tournamentId, gameID, battleType });
    }
  };
  if (isIos()) {
    setTimeout(open, IOS_DIALOG_DELAY_MS);
  } else {
    open();
  }
}

/** Confirms a first entry, to a player who is still where he bought it. */
export function welcomeSoon(tournamentId: LeagueId): void {
  const route = currentRoute();
  clearTimeout(welcome);
  welcome = setTimeout(() => {
    if (currentRoute() === route) {
      updateDialogAction(MODAL_TYPE.TOURNAMENT_JOINED_INFORMATION, { tournamentId });
    }
  }, BUTTON_SHOWS);
}
