import { ROUTE_NAMES } from '@app/config/routes';
import { currentRoute, isRoute, resetToScreen } from '@app/navigation/actions';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { clearMatchmakingReducerForNextSearch } from '@app/server/closeSearchScreen';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { isIos } from '@device/phone/platform';
import type { LeagueId } from '../leagues';

const IOS_DIALOG_DELAY_MS = 100;
/** Lets the player see the new state of the button before the dialog covers it. */
const WELCOME_DELAY_MS = 500;

let welcomeTimer: ReturnType<typeof setTimeout> | undefined;

/** Opens the search for an opponent, for the next game of the player's entry. */
export function startLeagueGame(tournamentId: LeagueId, gameID: number | undefined): void {
  clearTimeout(welcomeTimer);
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

/** Opens the dialog that confirms a first entry, unless the player has left the screen by then. */
export function openJoinedDialogSoon(tournamentId: LeagueId): void {
  const route = currentRoute();
  clearTimeout(welcomeTimer);
  welcomeTimer = setTimeout(() => {
    if (currentRoute() === route) {
      updateDialogAction(MODAL_TYPE.TOURNAMENT_JOINED_INFORMATION, { tournamentId });
    }
  }, WELCOME_DELAY_MS);
}
