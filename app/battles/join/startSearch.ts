import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { resetToScreen } from '@app/navigation/actions';
import { WALLET_TYPE } from '@app/protocol/lobby/vocabulary';
import { reloadBattles } from '@app/server/battles';
import { type SearchDetails, trackSearchStart } from '@app/server/searchTracking';
import { GLOBAL_ACTIONS } from '@app/store/actions';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { playerMemory } from '@app/store/playerMemory';
import { rootStore } from '@app/store/rootStore';
import type { Battle } from '@app/store/slices/cashGame';
import { isIos } from '@device/phone/platform';
import { sendAction } from '@platform/core/store';
import { kindOf, searchStateOf } from '../cards/battleState';
import { CleverTapEvents, MixpanelEvents } from '../events';
import { SCREEN } from '../vocabulary';
import { CHECK_EVENT, type CheckRequest } from './checkRequest';
import { mustConfirmCredits } from './feeCheck';
import { startPress } from './latestPress';
import { missingMoney } from './missingMoney';

/** Time for an open dialog to close before the search screen opens. */
const IOS_DIALOG_DELAY_MS = 100;

interface Press {
  tile: Battle;
  /** Analytics properties of the button. Those of the battle are added later. */
  report: Pick<
    SearchDetails,
    'sufficientBalance' | 'tagType' | 'source' | 'templateStatus' | 'index'
  >;
  ignoreContestConfirmation: boolean;
  onStartSearch?: () => void;
  runChecksBeforeJoin: (request: CheckRequest) => void;
  setIsLoading: (isLoading: boolean) => void;
}

/**
 * Returns whether the player's location is known. The analytics of a join contain only this, not
 * the location.
 */
export const hasLocation = () => Boolean(rootStore.getState().authStore.location?.state);

/**
 * Handles a press on Play. If the player is already searching for this battle, shows that search
 * again. Otherwise runs the checks and then opens the search screen. Contests may need a
 * confirmation first.
 */
export function startSearch(press: Press): void {
  const { tile, report } = press;
  const { battleID: battleId, gameID } = tile;
  const state = rootStore.getState();
  const { isContest, isInstant } = kindOf(state, battleId);
  const { searchActiveOnCurrentTemplate } = searchStateOf(state, battleId);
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
  const clickDetails = {
    ...details,
    locationInfoPresent: hasLocation(),
    isContest,
    isInstant,
    searchActiveOnCurrentTemplate,
    isRecommended: tile.isRecommended,
  };
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_JOIN_CLICK, clickDetails);
  cleverTapEvent(CleverTapEvents.CASUAL_BATTLE_JOIN_CLICK, clickDetails);
  press.onStartSearch?.();
  startPress();
  if (searchActiveOnCurrentTemplate) {
    resetToScreen(ROUTE_NAMES.GameSearch, { battleId, gameID, callJoinApi: false });
  } else if (isContest && !press.ignoreContestConfirmation) {
    updateDialogAction(MODAL_TYPE.CONTEST_CONFIRMATION, { battleId, source: report.source });
  } else {
    press.runChecksBeforeJoin(toCheckRequest(press, () => openSearch(details, isContest)));
  }
}

/**
 * Returns the battle's price for the checks before a join, and functions that read and load the price
 * again. `mustConfirm` returns whether the player has to confirm how the fee is paid.
 */
export function priceForChecks(tile: Battle, mustConfirm = mustConfirmCredits) {
  const readTile = () => rootStore.getState().cashGame.battles[tile.battleID] ?? tile;
  const findMissingMoney = () => missingMoney(rootStore.getState(), readTile());
  const reloadPrice = async () => {
    if (!(await reloadBattles())) {
      return undefined;
    }
    const { walletApplied } = readTile();
    // Without the credits that the button has shown, the battle costs more cash.
    return { walletApplied, confirmPayment: [tile, readTile()].some(mustConfirm) };
  };
  const addCashRequired = findMissingMoney();
  return {
    entryValue: tile.entryValue,
    findFee: () => readTile().entryValue,
    walletApplied: tile.walletApplied,
    addCashRequired,
    hasSufficientBalance: addCashRequired === 0,
    findMissingMoney,
    reloadPrice: tile.walletType === WALLET_TYPE.DISCOUNT_CREDITS ? reloadPrice : undefined,
    confirmPayment: mustConfirm(tile),
  } satisfies Partial<CheckRequest>;
}

function toCheckRequest(
  { tile, report, setIsLoading }: Press,
  onSuccess: () => void,
): CheckRequest {
  const { gameID, battleID: battleId, entryValue } = tile;
  return {
    ...priceForChecks(tile),
    gameID,
    battleId,
    screen: SCREEN.CASH_GAME,
    setIsLoading,
    onSuccess,
    onEvent: (event, outcome) => {
      if (event === CHECK_EVENT.LOCATION_VALIDATE) {
        mixpanelEvent(MixpanelEvents.LOCATION_FETCHED, { ...outcome, location: hasLocation() });
      } else {
        const { templateStatus, index } = report;
        const battleDetails = { gameID, entryValue, battleId, templateStatus, index };
        mixpanelEvent(MixpanelEvents.GAME_INSUFFICIENT_BALANCE_POPUP, battleDetails);
      }
    },
  };
}

/** Opens the search screen, or first the rules of the game if the player has not seen them yet. */
function openSearch(details: SearchDetails, isContest: boolean): void {
  sendAction(GLOBAL_ACTIONS.CLEAR_MODAL);
  mixpanelEvent(MixpanelEvents.LOCATION_PREV_CHECK_DEV, { location: hasLocation() });
  if (!playerMemory.DontShowHowToPlay) {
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
  trackSearchStart({ ...details }, { fromPage: details.source, isContest });
  const { battleId, gameID } = details;
  const openScreen = () => resetToScreen(ROUTE_NAMES.GameSearch, { battleId, gameID });
  if (isIos()) {
    setTimeout(openScreen, IOS_DIALOG_DELAY_MS);
  } else {
    openScreen();
  }
}
