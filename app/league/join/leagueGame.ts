import { ROUTE_NAMES } from '@app/config/routes';
import { isRoute, resetToScreen } from '@app/navigation/actions';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { clearMatchmakingReducerForNextSearch } from '@app/server/closeSearchScreen';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { isIos } from '@device/phone/platform';
import { playerLifetime } from '@platform/core/lifetime';
import { ShowToast } from '@platform/core/utils/messages';
import { type LeagueId, readLeague } from '../leagues';

const IOS_DIALOG_DELAY_MS = 100;
/** Lets the player see the new state of the button before the dialog covers it. */
const WELCOME_DELAY_MS = 500;

/** Opens the search for an opponent, for the next game of the player's entry. */
export function startLeagueGame(tournamentId: LeagueId, gameID: number | undefined): void {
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

/** Tells a player who does something else by now that the fee was taken. */
export function showJoinedToast(tournamentId: LeagueId): void {
  ShowToast(`You have joined ${readLeague(tournamentId).desc?.name || 'the league'}`);
}

/** League whose dialog is about to open. */
let welcomeId: string | undefined;

/**
 * Returns whether the player has just bought the first entry, and the dialog about it has not opened yet.
 * A press in this moment was meant for Join, and must not start a game.
 */
export const isWelcomeDue = (tournamentId: LeagueId): boolean => welcomeId === String(tournamentId);

/**
 * Opens the dialog that confirms a first entry. If the player no longer waits for it by then, shows a
 * toast instead.
 */
export function openJoinedDialogSoon(tournamentId: LeagueId, isWaiting: () => boolean): void {
  const isSignedIn = playerLifetime.createCurrentCheck();
  welcomeId = String(tournamentId);
  setTimeout(() => {
    welcomeId = undefined;
    if (isWaiting()) {
      updateDialogAction(MODAL_TYPE.TOURNAMENT_JOINED_INFORMATION, { tournamentId });
    } else if (isSignedIn()) {
      showJoinedToast(tournamentId);
    }
  }, WELCOME_DELAY_MS);
}
