/*
 * Supplies the parts of a search's end that depend on the kind of battle. For leagues it decides
 * from the status whether the league is over; for contests it loads other battles, reports the
 * outcome, puts them into the lobby's list and opens the dialog that offers them.
 */
import { mixpanelEvent } from '@app/config/analytics';
import {
  GAME_TYPE,
  LEADERBOARD_TOURNAMENT_STATE,
  UPSELL_EVENT_TYPE,
} from '@app/protocol/lobby/vocabulary';
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';
import { fetchUpsellDetail } from '@app/server/battles';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { sendAction } from '@platform/core/store';
import { MixpanelEvents } from '../events';

/**
 * A league that is being settled, or has been, counts as ended too.
 */
const ENDED: readonly number[] = [
  LEADERBOARD_TOURNAMENT_STATE.LEADERBOARD_ENDED,
  LEADERBOARD_TOURNAMENT_STATE.SETTLEMENT_STARTED,
  LEADERBOARD_TOURNAMENT_STATE.SETTLEMENT_ENDED,
];

/**
 * A missing status gives false, so `endWithoutMatch` then offers another search instead of
 * announcing the end.
 */
export const showLeaderboardEndedModal = (status: number | undefined): boolean =>
  status !== undefined && ENDED.includes(status);

/** A contest that found nobody offers other battles, to a player who still waits there for them. */
export async function handleUpsellOnContestSearchTimeout(
  battleId: string | number,
  isInstant: boolean,
  eventFields: object,
  isAwaited: () => boolean,
): Promise<void> {
  const result = await fetchUpsellDetail(
    String(battleId),
    GAME_TYPE.BATTLE,
    BATTLE_RESULT_TYPE.WIN,
    0,
    UPSELL_EVENT_TYPE.SEARCH_TIMEOUT,
  );
  // Undefined means that the request failed, and the lobby's list then stays as it is. An empty
  // list is a valid answer and does get stored.
  const upsellTemplateList = result.isError ? undefined : result.data.battleTileList;
  mixpanelEvent(MixpanelEvents.BATTLE_UPSELL_API, {
    isError: result.isError,
    msg: result.message,
    upsellTile: upsellTemplateList?.length,
    screenType: 'CONTEST_SEARCH_TIMEOUT',
    ...eventFields,
  });
  if (upsellTemplateList) {
    // The search that follows reads its battle from the lobby's list.
    sendAction(LOBBY_ACTIONS.UPDATE_BATTLE_TILES, upsellTemplateList);
  }
  // Asked after the request, because the player may have left while it ran. The event and the list
  // update above happen either way.
  if (isAwaited()) {
    updateDialogAction(MODAL_TYPE.CONTEST_SEARCH_TIMEOUT, { isInstant, upsellTemplateList });
  }
}
