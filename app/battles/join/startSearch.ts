import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { resetToScreen } from '@app/navigation/actions';
import { reportSearch, type SearchDetails } from '@app/server/searchReport';
import { GLOBAL_ACTIONS } from '@app/store/actions';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { rootStore } from '@app/store/rootStore';
import type { Battle } from '@app/store/slices/cashGame';
import { isIos } from '@device/phone/platform';
import { sendAction } from '@platform/core/store';
import { kindOf, searchOn } from '../cards/battleState';
import { CleverTapEvents, MixpanelEvents } from '../events';
import { SCREEN } from '../vocabulary';
import { CHECK_EVENT, type CheckRequest, showsCredits } from './joinChecks';

const IOS_DIALOG_DELAY_MS = 100;

interface Press {
  tile: Battle;
  /** Where it was pressed, and what the button showed; the rest of the report is the battle's. */
  report: Pick<
    SearchDetails,
    'sufficientBalance' | 'tagType' | 'source' | 'templateStatus' | 'index'
  >;
  ignoreContestConfirmation: boolean;
  onStartSearch?: () => void;
  runChecksBeforeJoin: (request: CheckRequest) => void;
  setIsLoading: (isLoading: boolean) => void;
}

/** Where the player is stays out of every report. */
export const hasLocation = () => Boolean(rootStore.getState().authStore.location?.state);

/** Back to the search that runs for this battle, or through the checks to a new one. */
export function startSearch(press: Press): void {
  const { tile, report } = press;
  const { battleID: battleId, gameID } = tile;
  const state = rootStore.getState();
  const { isContest, isInstant } = kindOf(state, battleId);
  const { searchActiveOnCurrentTemplate } = searchOn(state, battleId);
  const details: SearchDetails = {
    gameID,
    battleId,
    entryFee: tile.entryValue,
    bonus: tile.bonusAllowed,
    walletApplied: tile.walletApplied,
    walletType: tile.walletType,
    addCashRequired: tile.addCashRequired,
    isTimedTable: tile.isScheduled,
    ...report,
  };
  const click = {
    ...details,
    locationInfoPresent: hasLocation(),
    isContest,
    isInstant,
    searchActiveOnCurrentTemplate,
    isRecommended: tile.isRecommended,
  };
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_JOIN_CLICK, click);
  cleverTapEvent(CleverTapEvents.CASUAL_BATTLE_JOIN_CLICK, click);
  press.onStartSearch?.();
  if (searchActiveOnCurrentTemplate) {
    resetToScreen(ROUTE_NAMES.GameSearch, { battleId, gameID, callJoinApi: false });
  } else if (isContest && !press.ignoreContestConfirmation) {
    updateDialogAction(MODAL_TYPE.CONTEST_CONFIRMATION, { battleId, source: report.source });
  } else {
    press.runChecksBeforeJoin(toCheckRequest(press, () => openSearch(details, isContest)));
  }
}

function toCheckRequest(
  { tile, report, setIsLoading }: Press,
  onSuccess: () => void,
): CheckRequest {
  const { gameID, battleID: battleId, entryValue, walletApplied, addCashRequired } = tile;
  return {
    gameID,
    battleId,
    entryValue,
    walletApplied,
    addCashRequired,
    hasSufficientBalance: report.sufficientBalance,
    confirmPayment: showsCredits(tile),
    screen: SCREEN.CASH_GAME,
    setIsLoading,
    onSuccess,
    onEvent: (event, outcome) => {
      if (event === CHECK_EVENT.LOCATION_VALIDATE) {
        mixpanelEvent(MixpanelEvents.LOCATION_FETCHED, { ...outcome, location: hasLocation() });
      } else {
        const { templateStatus, index } = report;
        const short = { gameID, entryValue, battleId, templateStatus, index };
        mixpanelEvent(MixpanelEvents.GAME_INSUFFICIENT_BALANCE_POPUP, short);
      }
    },
  };
}

/** Opens the search; a first-time player reads the rules on the way. */
function openSearch(details: SearchDetails, isContest: boolean): void {
  sendAction(GLOBAL_ACTIONS.CLEAR_MODAL);
  mixpanelEvent(MixpanelEvents.LOCATION_PREV_CHECK_DEV, { location: hasLocation() });
  if (!gameLobbyVariables.DontShowHowToPlay) {
    mixpanelEvent(MixpanelEvents.HOW_TO_PLAY_LOAD);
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
  if (isIos()) {
    setTimeout(open, IOS_DIALOG_DELAY_MS);
  } else {
    open();
  }
}
