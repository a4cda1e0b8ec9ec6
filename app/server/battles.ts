import { ROUTE_NAMES } from '@app/config/routes';
import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import type { BattleTile, QRLMessage, UpsellResponse } from '@app/protocol/lobby/httpSchema';
import { GAME_ID, GAME_TYPE, UPSELL_EVENT_TYPE } from '@app/protocol/lobby/vocabulary';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { apiFailed, apiInProgress } from '@app/store/apiActions';
import { storeBattleList } from '@app/store/battleList';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { rootStore } from '@app/store/rootStore';
import { createAwayCheck } from '@device/phone/absence';
import { crashReports } from '@device/services/crashReports';
import { monotonicNow } from '@device/tools/monotonic';
import { isRoute } from '@platform/core/navigation';
import { keepCurrent } from '@platform/core/serverData';
import { dispatchAction } from '@platform/core/store';
import { LOBBY_APIS } from './api';
import { getDecodedPayload, type LobbyMessage } from './codec';
import { getResponseForGameType, getResponseForUpsell } from './envelope';
import { protoPostRequest, unreadable } from './request';
import type { LobbyApiResult } from './result';

/**
 * The app already requests the list at its start, before the session is known. The lobby uses the
 * reply if it opens within this time.
 */
const START_TIMEOUT_MS = 10_000;

/** Dialogs that need the list outside the lobby: links open the first two above any screen. */
const DIALOGS_WITH_BATTLES: readonly string[] = [
  MODAL_TYPE.CONTEST_CONFIRMATION,
  MODAL_TYPE.CONTEST_INTRO,
  MODAL_TYPE.SEARCH_TIMEOUT,
];

const request = { gameId: GAME_ID.RARA as number };

/** Whether the player has been away since the last list. The fees may have changed in the meantime. */
let wasAway = createAwayCheck(0);

const battleList = keepCurrent({
  request() {
    dispatchAction(apiInProgress(LOBBY_ACTIONS.FETCH_GAME_DETAIL));
    return requestBattles(request.gameId);
  },
  save(result, isReplaced) {
    if (!result.isError) {
      storeBattleList(result.data);
      wasAway = createAwayCheck(0);
    } else if (!isReplaced) {
      dispatchAction(apiFailed(LOBBY_ACTIONS.FETCH_GAME_DETAIL, result.message));
    }
    return !result.isError;
  },
  // Free battles are counted by day.
  changesAfter: ['connection', 'money', 'newDay'],
  isNeeded() {
    const { modal, gameTable } = rootStore.getState();
    return (
      isRoute(ROUTE_NAMES.Lobby) ||
      DIALOGS_WITH_BATTLES.includes(modal.name) ||
      // The result also offers battles.
      (isRoute(ROUTE_NAMES.GameTable) && gameTable.endGameScreenVisible && wasAway())
    );
  },
  firstSharedMs: START_TIMEOUT_MS,
});

async function requestBattles(gameId: number) {
  return withArrival(
    readPayload(
      await protoPostRequest(
        LOBBY_APIS.GAME_DETAILSV2,
        getResponseForGameType(gameId, GAME_TYPE.BATTLE),
      ),
      'QX.ProtocolMessage.GameSelectResponse',
    ),
  );
}

/**
 * Loads the lobby's battles into the store, for a screen that opens. If this fails, the store keeps
 * the previous list, and the request is repeated.
 */
export async function fetchGameDetail(gameId: number): Promise<void> {
  const isOther = request.gameId !== gameId;
  request.gameId = gameId;
  await (isOther ? battleList.reload() : battleList.load());
}

/** Loads the battles again, because there may be newer ones. Returns whether this has succeeded. */
export async function reloadBattles(): Promise<boolean> {
  return !(await battleList.reload()).isError;
}

/** Dialogs wait for their offers, but not longer than this. */
const OFFERS_TIMEOUT_MS = 4000;

/**
 * Fetches battles to offer to the player after an event. `gameType` is a `GAME_TYPE`, `resultType` a
 * `BATTLE_RESULT_TYPE` and `upsellEventType` an `UPSELL_EVENT_TYPE`.
 */
export async function fetchUpsellDetail(
  templateId: string,
  gameType: number,
  resultType: number,
  winAmount: number,
  upsellEventType: number,
): Promise<LobbyApiResult<UpsellResponse>> {
  const request = { templateId, gameType, resultType, winAmount, upsellEventType };
  return withArrival(
    readPayload(
      await protoPostRequest(
        LOBBY_APIS.UPSELL,
        getResponseForUpsell({ gameID: GAME_ID.RARA, ...request }),
        upsellEventType === UPSELL_EVENT_TYPE.GAME_END ? undefined : OFFERS_TIMEOUT_MS,
      ),
      'QX.ProtocolMessage.UpsellResponse',
    ),
  );
}

/**
 * Adds the time of arrival to each battle. Together with the server's time in the list it tells how
 * long it still takes until a scheduled battle starts.
 */
function withArrival<Payload extends { battleTileList: BattleTile[] }>(
  result: LobbyApiResult<Payload>,
): LobbyApiResult<Payload> {
  if (result.isError) {
    return result;
  }
  const arrivedAt = monotonicNow();
  TimeSyncUtil.setFirstServerTime(Number(result.data.battleTileList[0]?.currentTime));
  const battleTileList = result.data.battleTileList.map((tile) => ({ ...tile, arrivedAt }));
  return { ...result, data: { ...result.data, battleTileList } };
}

type PayloadName = 'QX.ProtocolMessage.GameSelectResponse' | 'QX.ProtocolMessage.UpsellResponse';

/** Decodes the payload. An empty payload is valid: its message has default values in all fields. */
function readPayload<N extends PayloadName>(
  result: LobbyApiResult<QRLMessage>,
  name: N,
): LobbyApiResult<LobbyMessage<N>> {
  if (result.isError) {
    return result;
  }
  try {
    return { isError: false, data: getDecodedPayload(name, result.data.eventSpecificData) };
  } catch (error) {
    crashReports.captureException(error, { name });
    return unreadable();
  }
}
