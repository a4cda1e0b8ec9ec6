/*
 * Takes a press on an offered battle from the click to the search screen. `joinUpsell` reports the
 * click, then passes the price, the callbacks and the loading setter to the join checks, and
 * returns without waiting for them. Only when the checks succeed does `openSearch` tear down the
 * previous table and navigate, so a press that fails them leaves the table as it was.
 */
import { MixpanelEvents as BattleEvents } from '@app/battles/events';
import { CHECK_EVENT } from '@app/battles/join/checkRequest';
import { hasLocation, priceForChecks } from '@app/battles/join/startSearch';
import type { JoinControlProps } from '@app/battles/join/withJoinHoc';
import type { UpsellButtonsProps } from '@app/battles/upsellButtons';
import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { IS_FREE_APP } from '@app/config/environment';
import { ROUTE_NAMES } from '@app/config/routes';
import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { closeConnection } from '@app/gametable/protocol/actions';
import { CleverTapEvents as LobbyCTEvents, MixpanelEvents as LobbyEvents } from '@app/lobby/events';
import { resetToScreen } from '@app/navigation/actions';
import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { SEARCH_PROPERTIES, trackSearchStart } from '@app/server/searchTracking';
import { GAME_TABLE_ACTIONS } from '@app/store/actions';
import { gameTableGetterSetters } from '@app/store/table/gameTableGetterSetters';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { sendAction } from '@platform/core/store';
import { removeGenericProperties } from '@platform/services/analytics/tracking';

interface Press
  extends JoinControlProps,
    Pick<UpsellButtonsProps, 'source' | 'onSuccess' | 'onClose' | 'clearAdTimer'> {
  tile: BattleTile;
  /** Position among the offers, from 0. */
  index: number;
  /**
   * Receives true while the checks run and false afterwards; `BottomButtons` locks its row by it.
   */
  setIsLoading: (isLoading: boolean) => void;
}

/** Joins the offered battle: runs the usual checks, then opens the search screen. */
export function joinUpsell(press: Press): void {
  const { tile, index, source } = press;
  const { battleID, gameID, entryValue } = tile;
  const isContest = tile.battleType === BATTLE_TYPE.CONTEST;
  // Read at the press, before `openSearch` clears the table, so that both events carry the id held
  // at that time.
  const matchId = gameTableVariables.BattleId;
  mixpanelEvent(LobbyEvents.GAME_END_REMATCH_FLOW_CLICK, { fromPage: source, isContest, matchId });
  cleverTapEvent(LobbyCTEvents.CASH_GAME_UPSELL, {
    isTimedTable: tile.isScheduled,
    upsellEntryFee: entryValue,
    upsellBattleId: battleID,
    fromPage: source,
    isContest,
    matchId,
  });
  // The timer is cancelled in the free app alone, and the ref may be absent.
  if (IS_FREE_APP) {
    clearTimeout(press.clearAdTimer?.current);
  }
  // Happens before the checks, whereas `trackSearchStart` runs after them. A press that fails the
  // checks therefore leaves these properties removed.
  removeGenericProperties(SEARCH_PROPERTIES);
  // `onClose` is handed over as the step before the add-cash screen, so a caller that omits it,
  // such as the contest dialog, stays open behind that screen.
  press.runChecksBeforeJoin({
    // The button shows only the full fee, so there is nothing to confirm.
    ...priceForChecks(tile, () => false),
    gameID,
    battleId: String(battleID),
    screen: source,
    setIsLoading: press.setIsLoading,
    onSuccess: () => openSearch(press, isContest),
    onEvent(event, outcome) {
      if (event === CHECK_EVENT.LOCATION_VALIDATE) {
        const details = { ...outcome, location: hasLocation(), from: source };
        mixpanelEvent(BattleEvents.LOCATION_FETCHED, details);
      } else {
        // Any event other than the location one ends up here and is reported as a lack of balance,
        // so a new kind of check event needs its own branch.
        const short = { gameID, entryValue, battleId: battleID, index, from: source };
        mixpanelEvent(BattleEvents.GAME_INSUFFICIENT_BALANCE_POPUP, short);
      }
    },
    navigateToAddCashDirectly: true,
    preAddCashCb: press.onClose,
  });
}

/** Clears the table, which may still contain the previous game, and opens the search screen. */
function openSearch({ tile, source, onSuccess }: Press, isContest: boolean): void {
  const { battleID: battleId, gameID } = tile;
  // The connection is closed before the store is cleared. In the reverse order, a late message of
  // the old table could still write to the emptied store.
  closeConnection(CLOSE_TYPE.NO_RECONN);
  gameTableGetterSetters.PawnKilledAnimationQueue = [];
  sendAction(GAME_TABLE_ACTIONS.CLEAR_STORE);
  trackSearchStart({ battleId, gameID }, { fromPage: source, isContest });
  // Lets the caller close its dialog before the navigation replaces the screens.
  onSuccess?.();
  // No `callJoinApi` is passed, and `useSearch` takes that as true, so the search screen sends the
  // join itself.
  resetToScreen(ROUTE_NAMES.GameSearch, { battleId });
}
