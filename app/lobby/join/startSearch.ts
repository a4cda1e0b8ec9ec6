import { cleverTapEvent, mixpanelEvent } from '@app/analytics';
import { CleverTapEvents, MixpanelEvents } from '@app/analyticsEvents';
import { MODAL_TYPE } from '@app/config/constants';
import { ROUTE_NAMES } from '@app/config/routes';
import { gameLobbyVariables } from '@app/lobby/gameLobbyVariables';
import { resetToScreen } from '@app/shell/navigation/actions';
import { GLOBAL_ACTIONS } from '@app/store/actions';
import { updateDialogAction } from '@app/store/dialogs';
import { isIos } from '@device/platform';
import { getPlatformState, sendAction } from '@platform/core/store';
import type { EventProperties } from '@platform/services/analytics/tracking';

const IOS_SETTLES = 100;

/** What reports tell of the search, and the how-to-play dialog when it starts one. */
export interface SearchDetails {
  gameID: number;
  battleId: number;
  entryFee: number;
  bonus: number;
  sufficientBalance: boolean;
  walletApplied: number;
  walletType: number;
  addCashRequired: number;
  isTimedTable: boolean;
  tagType?: string;
  source: string;
  templateStatus: string | null;
  index: number;
}

/** Opens the search; a first-time player reads the rules on the way. */
export function openSearch(details: SearchDetails, isContest: boolean): void {
  sendAction(GLOBAL_ACTIONS.CLEAR_MODAL);
  mixpanelEvent(MixpanelEvents.LOCATION_PREV_CHECK_DEV, {
    location: JSON.stringify(getPlatformState().authStore.location),
  });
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
    setTimeout(open, IOS_SETTLES);
  } else {
    open();
  }
}

/** The details stay on every later event of this game. */
export function reportSearch(
  details: EventProperties,
  event: { fromPage: string; isContest: boolean; gameID?: number },
): void {
  cleverTapEvent(CleverTapEvents.CASUAL_BATTLE_SEARCH, details);
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_SEARCH_START, event, details);
}
