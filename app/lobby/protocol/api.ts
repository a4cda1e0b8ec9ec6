/*
 * Makes the lobby's HTTP calls. Most functions only pair a path with the type of its answer and
 * hand the result on, so failures come back as values with `isError`. The two that load battles do
 * more: they send a protobuf request, decode the payload inside the answer and stamp each battle
 * with its time of arrival. The game's battles go into the store, where calls close together share
 * one request and late answers are dropped; the upsell battles are returned to the caller.
 */
import type { AppConfigFile } from '@app/config/appConfig';
import { S3_URL } from '@app/config/environment';
import { GAME_ID } from '@app/gametable/protocol/vocabulary';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { apiFailed, apiInProgress, apiSucceeded } from '@app/store/apiActions';
import type { ExperimentGroup } from '@app/store/slices/experiment';
import { crashReports } from '@device/crashReports';
import { monotonicNow } from '@device/monotonic';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { createAnswerOrder } from './answerOrder';
import { getDecodedPayload, type LobbyMessage } from './codec';
import { getResponseForGameType, getResponseForUpsell } from './envelope';
import type { BattleTile, QRLMessage, UpsellResponse } from './httpSchema';
import { getRequest, postRequest, protoPostRequest, unreadable } from './request';
import type { LobbyApiResult, Reply } from './result';
import { GAME_TYPE } from './vocabulary';

export const BATTLE_APIS = {
  JOIN_BATTLE_V3: 'api/casual/v3/battleJoin',
  LEAVE_BATTLE_V3: 'api/casual/v3/battleLeave',
  START_MATCH_LB_TOURNAMENT: 'api/casual/leaderboard/startMatch',
  JOIN_TOURNAMENT_V2: 'api/casual/leaderboard/join/v1',
  REINVEST: 'bfm/api/rara/reinvest',
  FETCH_LEADERBOARD_PLAYER_DETAILS: 'api/leaderboard/gameHistory',
  FETCH_USER_LEADERBOARD_GAMES_RESULT: 'api/vdl/endGames',
  FETCH_LEADERBOARD_END_GAME_RANKS: 'api/leaderboard/users/info',
} as const;

/**
 * `GAME_TIPS` ends in an open query, to which `fetchGameTips` adds the game's id. `APP_CONFIG`
 * starts with an address of its own, unlike the other entries.
 */
export const LOBBY_APIS = {
  GAME_DETAILSV2: 'api/allgames/v2/gamedetails',
  UPSELL: 'api/v1/battleUpsell',
  GAME_TIPS: 'api/gamehint?gameId=',
  BLOCK_STATUS: 'api/user/blockStatus',
  CUMULATIVE_BUY_IN: 'api/cumulativeBuyInStatus',
  CHAT_BOT_AUTH: 'api/connect/chatbot',
  EXPERIMENT: 'api/experiment/result',
  APP_CONFIG: `${S3_URL}app/appConfig.json?ts=`,
  LEADERBOARD_RANKS: 'api/leaderboard/tournament',
  TOURNAMENT_DETAILS_V2: 'api/casual/leaderboard/prizeDetails',
  CLIENT_LOGS_V2: 'api/v2/uploadGameLogs',
} as const;

/**
 * Only the experiments set a limit of their own; the other GET requests here leave it to
 * `getRequest`.
 */
const EXPERIMENT_TIMEOUT = 5000;

/** What the server says to a join, a league start or a leave, by `statusCode`. */
export interface SearchReply {
  statusCode?: number;
  message?: string;
  /** The search screen has nothing to wait for. */
  shouldExit?: boolean;
  /** Which search runs already. */
  data?: { templateId?: string; tournamentId?: string };
}

export function joinGameBattleV3(body: {
  gameType: number;
  id: string | number;
  promoCode: string;
  isFreeApp: boolean;
}) {
  return postRequest<Reply<SearchReply>>(BATTLE_APIS.JOIN_BATTLE_V3, body);
}

/**
 * The id is called `gameID` here, but `id` in the body of a join.
 */
export function leaveGameBattleV3(body: { gameID: string | number; isFreeApp: boolean }) {
  return postRequest<Reply<SearchReply>>(BATTLE_APIS.LEAVE_BATTLE_V3, body);
}

export function requestLeaderboardStartMatch(body: { tournamentId: string | number }) {
  return postRequest<Reply<SearchReply>>(BATTLE_APIS.START_MATCH_LB_TOURNAMENT, body);
}

export function reinvestApi(body: { tId: string }) {
  return postRequest<Reply<{ done?: boolean }>>(BATTLE_APIS.REINVEST, body);
}

/**
 * One order for all games, so a slow answer for one game can't replace the battles of another that
 * was asked for later. If ticket 2 is answered first, ticket 1 then finds 2 as the highest and is
 * dropped.
 */
const gameDetailOrder = createAnswerOrder();

/** A lobby that opens is asked for from several sides; within this time one call serves them all. */
const ONE_CALL_TIME = 1000;
/** At the start a call is sent ahead, before the session is known; the lobby may open this much later. */
const LONGEST_START = 10_000;
/**
 * Holds one call only, so asking for another game replaces it. `end` is the promise that the
 * callers share.
 */
let lastCall: { gameId: number; sessionId?: string; time: number; end: Promise<void> } | undefined;

/** Loads the lobby's battles into the store. What is shown stays when the call fails. */
export function fetchGameDetail(gameId: number): Promise<void> {
  // The session is part of the comparison because a call made for another login must not serve
  // this one.
  const { sessionId } = getPlatformState().authStore;
  const time = monotonicNow();
  const known = lastCall?.gameId === gameId ? lastCall : undefined;
  if (known && known.sessionId === sessionId && time - known.time <= ONE_CALL_TIME) {
    // This resolves when the call is over, whether or not it succeeded; the outcome is in the
    // store.
    return known.end;
  }
  // Say a call went out at 0 ms without a session and the lobby opens with one at 4000. The
  // sessions differ, but 4000 is within the limit, so the lobby waits for the first call. The
  // record now carries the new session and the time 4000: a request at 4500 shares it, one at 6000
  // loads again.
  const isAhead = known?.sessionId === '' && time - known.time <= LONGEST_START;
  // `loadGameDetail` clears `lastCall` only after an `await`, and so after this assignment.
  // Clearing it earlier would be undone here.
  lastCall = { gameId, sessionId, time, end: isAhead ? known.end : loadGameDetail(gameId) };
  return lastCall.end;
}

async function loadGameDetail(gameId: number): Promise<void> {
  const base = LOBBY_ACTIONS.FETCH_GAME_DETAIL;
  // The ticket is taken before the request goes out, so calls are ranked by when they were asked
  // and not by when they were answered.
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
    // Forgets the call, so the next request goes out at once and doesn't share a failure.
    lastCall = undefined;
  }
  if (isNewest(!result.isError)) {
    dispatchAction(
      result.isError ? apiFailed(base, result.message) : apiSucceeded(base, result.data),
    );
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
  // The caller chooses all but the game, which is fixed to `RARA` below.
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
  // Read once, so all battles of a list count from the same moment. A monotonic clock isn't moved
  // when the time on the device is changed.
  const arrivedAt = monotonicNow();
  const battleTileList = result.data.battleTileList.map((tile) => ({ ...tile, arrivedAt }));
  return { ...result, data: { ...result.data, battleTileList } };
}

/**
 * Both payloads have a `battleTileList`, which `withArrival` needs.
 */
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
    // The error is reported here because callers only get a general failure, which no longer says
    // what went wrong in decoding.
    crashReports.captureException(error, { name });
    return unreadable();
  }
}

export function fetchGameTips(gameId: number) {
  return getRequest<string[]>(LOBBY_APIS.GAME_TIPS + gameId);
}

export interface BlockStatus {
  isJoinContestBlocked?: boolean;
  showJoinContestKyc?: boolean;
  showPaymentProof?: boolean;
}

export function blockStatus() {
  return getRequest<BlockStatus>(LOBBY_APIS.BLOCK_STATUS);
}

export interface CumulativeStatus {
  cumulativeBuyinKycPopup?: boolean;
  cumulativeBuyinKycPopupMessage?: string;
  userTotalBuyInAmount?: number;
  userTotalBuyInLimit?: number;
  cumulativeWinningKycPopup?: boolean;
  userTotalWinningAmount?: number;
}

export function cumulativeAPI() {
  return getRequest<CumulativeStatus>(LOBBY_APIS.CUMULATIVE_BUY_IN);
}

export async function getChatbotAuthToken(): Promise<string | undefined> {
  const result = await getRequest<Reply<{ payload?: { token?: string } }>>(
    LOBBY_APIS.CHAT_BOT_AUTH,
  );
  // A failed call and an answer without a token look the same to the caller.
  return result.isError ? undefined : result.data?.data?.payload?.token;
}

/**
 * The names go into one parameter, `['a', 'b']` as `a,b`, so a name can't contain a comma itself.
 */
export function getExperimentDetails(names: readonly string[]) {
  return getRequest<Reply<Record<string, ExperimentGroup>>>(
    `${LOBBY_APIS.EXPERIMENT}?experimentNames=${names.join(',')}`,
    undefined,
    EXPERIMENT_TIMEOUT,
  );
}

/** The file with the app's timings. */
export function getAppConfig() {
  return getRequest<AppConfigFile>(LOBBY_APIS.APP_CONFIG);
}
