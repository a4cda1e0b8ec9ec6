/*
 * Turns a press on a battle into one of three outcomes: a return to the running search, a contest
 * confirmation, or the checks that precede a new join. The press is logged to both analytics
 * services first, whichever outcome follows. For a new join, the tile and the search details are
 * combined into one request, whose callbacks switch off the loader, log check events and, once the
 * checks pass, open the search. While the how-to-play dialog is still due, it is shown in place of
 * reporting the search and opening its screen.
 */
import { cleverTapEvent, mixpanelEvent } from '@app/analytics';
import { CleverTapEvents, MixpanelEvents } from '@app/analyticsEvents';
import { MODAL_TYPE } from '@app/config/constants';
import { ROUTE_NAMES } from '@app/config/routes';
import { SCREEN, WALLET_TYPE } from '@app/gametable/protocol/vocabulary';
import { gameLobbyVariables } from '@app/lobby/gameLobbyVariables';
import { resetToScreen } from '@app/shell/navigation/actions';
import { GLOBAL_ACTIONS } from '@app/store/actions';
import { updateDialogAction } from '@app/store/dialogs';
import type { Battle } from '@app/store/slices/cashGame';
import { isIos } from '@device/platform';
import { getPlatformState, sendAction } from '@platform/core/store';
import { reportSearch, type SearchDetails } from '../searchReport';
import { CHECK_EVENT, type CheckRequest } from './joinChecks';

const IOS_SETTLES = 100;

interface Press {
  tile: Battle;
  details: SearchDetails;
  isContest: boolean;
  isInstant: boolean;
  searchActiveOnCurrentTemplate: boolean;
  ignoreContestConfirmation: boolean;
  onStartSearch?: () => void;
  runChecksBeforeJoin: (request: CheckRequest) => void;
  setIsLoading: (isLoading: boolean) => void;
}

/** Back to the search that runs for this battle, or through the checks to a new one. */
export function startSearch(press: Press): void {
  const { details, isContest, isInstant, searchActiveOnCurrentTemplate } = press;
  const { battleId, gameID, source } = details;
  const click = {
    ...details,
    locationInfoPresent: Boolean(getPlatformState().authStore.location?.state),
    isContest,
    isInstant,
    searchActiveOnCurrentTemplate,
    isRecommended: press.tile.isRecommended,
  };
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_JOIN_CLICK, click);
  cleverTapEvent(CleverTapEvents.CASUAL_BATTLE_JOIN_CLICK, click);
  // Runs before each of the three outcomes below, so a caller must not take it as a sign that the
  // checks have passed.
  press.onStartSearch?.();
  if (searchActiveOnCurrentTemplate) {
    resetToScreen(ROUTE_NAMES.GameSearch, { battleId, gameID, callJoinApi: false });
  } else if (isContest && !press.ignoreContestConfirmation) {
    updateDialogAction(MODAL_TYPE.CONTEST_CONFIRMATION, { battleId, source });
  } else {
    press.runChecksBeforeJoin(checkRequest(press));
  }
}

function checkRequest({ tile, details, isContest, setIsLoading }: Press): CheckRequest {
  const { entryValue, walletApplied, walletType, addCashRequired, showCurrencyUsageModal } = tile;
  const { gameID, battleId, templateStatus, index } = details;
  // With `showCurrencyUsageModal` set, payment is confirmed if discount credits go into a fee
  // above 0: 5 credits towards a fee of 10 ask for the dialog, while 0 credits or a free entry go
  // on without it.
  return {
    gameID,
    battleId,
    entryValue,
    walletApplied,
    addCashRequired,
    hasSufficientBalance: details.sufficientBalance,
    isInternalUser: getPlatformState().authStore.isInternalUser,
    confirmPayment:
      showCurrencyUsageModal &&
      walletType === WALLET_TYPE.DISCOUNT_CREDITS &&
      Boolean(walletApplied && entryValue),
    screen: SCREEN.CASH_GAME,
    setIsLoading,
    onSuccess: () => {
      // The checks switch the loader off before the balance step just for battles with a fee, so
      // for a free one it may still be on here.
      setIsLoading(false);
      openSearch(details, isContest);
    },
    onEvent: (event, outcome) => {
      if (event === CHECK_EVENT.LOCATION_VALIDATE) {
        const { location } = getPlatformState().authStore;
        mixpanelEvent(MixpanelEvents.LOCATION_FETCHED, { ...outcome, location });
      } else {
        const short = { gameID, entryValue, battleId, templateStatus, index };
        mixpanelEvent(MixpanelEvents.GAME_INSUFFICIENT_BALANCE_POPUP, short);
      }
    },
  };
}

/** Opens the search; a first-time player reads the rules on the way. */
function openSearch(details: SearchDetails, isContest: boolean): void {
  sendAction(GLOBAL_ACTIONS.CLEAR_MODAL);
  mixpanelEvent(MixpanelEvents.LOCATION_PREV_CHECK_DEV, {
    location: JSON.stringify(getPlatformState().authStore.location),
  });
  if (!gameLobbyVariables.DontShowHowToPlay) {
    mixpanelEvent(MixpanelEvents.HOW_TO_PLAY_LOAD);
    // The wallet fields are taken out so that `rest` doesn't carry them into the dialog, which
    // gets the fee under the name `entryValue`.
    const { entryFee: entryValue, walletApplied, walletType, addCashRequired, ...rest } = details;
    updateDialogAction(MODAL_TYPE.CASH_GAME_HOW_TO_PLAY, {
      fromSearch: true,
      isContest,
      entryValue,
      ...rest,
    });
    return;
  }
  reportSearch({ ...details }, { fromPage: details.source, isContest });
  const { battleId, gameID } = details;
  const open = () => resetToScreen(ROUTE_NAMES.GameSearch, { battleId, gameID });
  // On iOS the change of screen waits 100 ms after the modal is cleared; elsewhere it happens at
  // once.
  if (isIos()) {
    setTimeout(open, IOS_SETTLES);
  } else {
    open();
  }
}
