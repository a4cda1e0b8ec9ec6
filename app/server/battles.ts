import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import type { BattleTile, QRLMessage, UpsellResponse } from '@app/protocol/lobby/httpSchema';
import { GAME_ID, GAME_TYPE } from '@app/protocol/lobby/vocabulary';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { apiFailed, apiInProgress } from '@app/store/apiActions';
import { storeBattleList } from '@app/store/battleList';
import { crashReports } from '@device/services/crashReports';
import { monotonicNow } from '@device/tools/monotonic';
import { playerLifetime } from '@platform/core/lifetime';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { LOBBY_APIS } from './api';
import { getDecodedPayload, type LobbyMessage } from './codec';
import { getResponseForGameType, getResponseForUpsell } from './envelope';
import { createLatestGuard } from './latestGuard';
import { protoPostRequest, unreadable } from './request';
import type { LobbyApiResult } from './result';

const startListCall = createLatestGuard();
// Ignore lists that are still loading at the sign-out. The HTTP client does so only for calls whose
// session was already known when they were sent.
playerLifetime.onEnd(() => startListCall()(true));

/** Several components load the list when the lobby opens. Within this time they share one call. */
const SHARED_CALL_MS = 1000;
/**
 * The app already requests the list at its start, before the session is known. The lobby uses the
 * reply if it opens within this time.
 */
const START_TIMEOUT_MS = 10_000;

interface ListCall {
  gameId: number;
  sessionId?: string;
  time: number;
  end: Promise<void>;
}
const last = playerLifetime.createResettable(() => ({ call: undefined as ListCall | undefined }));

/** Loads the lobby's battles into the store. If this fails, the store keeps the previous list. */
export function fetchGameDetail(gameId: number): Promise<void> {
  const { sessionId } = getPlatformState().authStore;
  const time = monotonicNow();
  const known = last.call?.gameId === gameId ? last.call : undefined;
  if (known && known.sessionId === sessionId && time - known.time <= SHARED_CALL_MS) {
    return known.end;
  }
  const isAhead = known?.sessionId === '' && time - known.time <= START_TIMEOUT_MS;
  const end = isAhead ? known.end : loadGameDetail(gameId);
  last.call = { gameId, sessionId, time, end };
  return end;
}

async function loadGameDetail(gameId: number): Promise<void> {
  const base = LOBBY_ACTIONS.FETCH_GAME_DETAIL;
  const isNewest = startListCall();
  dispatchAction(apiInProgress(base));
  const result = withArrival(
    readPayload(
      await protoPostRequest(
        LOBBY_APIS.GAME_DETAILSV2,
        getResponseForGameType(gameId, GAME_TYPE.BATTLE),
      ),
      'QX.ProtocolMessage.GameSelectResponse',
    ),
  );
  if (result.isError) {
    last.call = undefined;
  }
  if (!isNewest(!result.isError)) {
    return;
  }
  if (result.isError) {
    dispatchAction(apiFailed(base, result.message));
  } else {
    storeBattleList(result.data);
  }
}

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
