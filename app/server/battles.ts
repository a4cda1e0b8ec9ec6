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

const gameDetailOrder = createLatestGuard();
// A call that was sent ahead, before its session was known, brings the next player nothing.
playerLifetime.onEnd(() => gameDetailOrder()(true));

/** A lobby that opens is asked for from several sides; within this time one call serves them all. */
const ONE_CALL_TIME = 1000;
/** At the start a call is sent ahead, before the session is known; the lobby may open this much later. */
const START_TIMEOUT_MS = 10_000;

interface ListCall {
  gameId: number;
  sessionId?: string;
  time: number;
  end: Promise<void>;
}
const last = playerLifetime.createResettable(() => ({ call: undefined as ListCall | undefined }));

/** Loads the lobby's battles into the store. What is shown stays when the call fails. */
export function fetchGameDetail(gameId: number): Promise<void> {
  const { sessionId } = getPlatformState().authStore;
  const time = monotonicNow();
  const known = last.call?.gameId === gameId ? last.call : undefined;
  if (known && known.sessionId === sessionId && time - known.time <= ONE_CALL_TIME) {
    return known.end;
  }
  const isAhead = known?.sessionId === '' && time - known.time <= START_TIMEOUT_MS;
  const end = isAhead ? known.end : loadGameDetail(gameId);
  last.call = { gameId, sessionId, time, end };
  return end;
}

async function loadGameDetail(gameId: number): Promise<void> {
  const base = LOBBY_ACTIONS.FETCH_GAME_DETAIL;
  const isNewest = gameDetailOrder();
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

/** Battles to offer after an event; `gameType` and the three after it are numbers of tables. */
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

/** Scheduled battles count from the moment at which their list came in. */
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

/** No payload at all is a valid empty one; a payload that can't be read is a failure. */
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
