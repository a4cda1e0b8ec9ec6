import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { isRoute } from '@app/navigation/actions';
import type { RankRecord } from '@app/protocol/lobby/lobbySchema';
import { END_GAME_ACTIONS, LOBBY_ACTIONS } from '@app/store/actions';
import { apiFailed, apiInProgress, apiSucceeded } from '@app/store/apiActions';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { rootStore } from '@app/store/rootStore';
import type { LeagueGameResult } from '@app/store/slices/endGame';
import {
  entriesIn,
  type TournamentInfo,
  type TournamentMeta,
  type TournamentUpdate,
} from '@app/store/slices/leaderboardTournament';
import { DataState } from '@platform/core/sentinels';
import { dispatchAction, sendAction } from '@platform/core/store';
import type { Action } from 'redux';
import { BATTLE_APIS, LOBBY_APIS } from './api';
import { MixpanelEvents } from './events';
import { createLatestGuard } from './latestGuard';
import { getRequest, postRequest } from './request';
import type { Reply } from './result';

const SHORT_TIMEOUT_MS = 5000;
const NOT_FOUND = 404;

/** Encodes an id for a URL. Ids can come from links, and must not change the path of the request. */
const inUrl = (id: string | number) => encodeURIComponent(id);

/**
 * Buys an entry in a league. `walletApplied` is the amount of discount credits that the player has
 * seen. The server refuses if it would have to take more cash than the rest of the fee.
 */
export async function requestJoinTournamentV2(
  tournamentId: string,
  entryFee: number,
  walletApplied?: number,
) {
  const countEntries = () =>
    entriesIn(rootStore.getState().leaderboardTournament.tournamentList?.[tournamentId]);
  const before = countEntries();
  const result = await postRequest<Reply<TournamentInfo> & { error?: unknown }>(
    BATTLE_APIS.JOIN_TOURNAMENT_V2,
    { tournamentId, entryFee, walletApplied },
  );
  if (!result.isError && result.data?.data && !result.data.err && countEntries() === before) {
    // The reply contains the league with the new entry. Details that were requested earlier may not
    // contain the entry, and the button would offer it again. If the store has the entry already, this
    // reply is late, and the requested details are newer.
    startDetailsCall(tournamentId)(true);
  }
  return result;
}

/** A player of a league game, with the result. */
export interface LeagueGamePlayer {
  name?: string;
  img?: string;
  score?: number;
  userId?: string | number;
  userJoinedId?: string | number;
  /** Rank in this game: 1 for the best. */
  position?: number;
  /** A `BATTLE_RESULT_TYPE`. */
  winType?: number;
}

export interface LeagueGame {
  /** A `USER_GAME_RESULT_TYPE`. Only games that were played have a `gameResult`. */
  type?: number;
  gameResult?: readonly LeagueGamePlayer[];
}

/** One entry of a player in a league: its rank, and its games in their order. */
export interface LeagueEntryDetails {
  leaderboardInfo?: {
    userBestPerformance?: Pick<RankRecord, 'rank' | 'previousRank' | 'score' | 'userMeta'> & {
      userId?: string | number;
    };
  };
  gameResults?: readonly LeagueGame[];
}

export function getLeaderboardPlayerDetails(userJoinedId: string, tournamentId: string | number) {
  const path = `${BATTLE_APIS.FETCH_LEADERBOARD_PLAYER_DETAILS}/tournament/${inUrl(tournamentId)}/`;
  return getRequest<Reply<LeagueEntryDetails>>(
    `${path}?userJoinedId=${inUrl(userJoinedId)}`,
    undefined,
    SHORT_TIMEOUT_MS,
  );
}

/** Returns whether a league game has just ended, and its table or result is still on the screen. */
export function shouldUpdateLeaderboardEndGameData(): boolean {
  return (
    (isRoute(ROUTE_NAMES.GameTable) || isRoute(ROUTE_NAMES.LeaderboardEndGame)) &&
    rootStore.getState().endGameReducer.recordEndGameLeaderboardData
  );
}

export async function getLeaderboardGamesResult(userJoinedId: string): Promise<void> {
  const base = END_GAME_ACTIONS.FETCH_LB_GAMES_RESULT;
  storeEndGame(apiInProgress(base));
  const result = await getRequest<Reply<{ userGamePlayedInfo?: LeagueGameResult[] }>>(
    `${BATTLE_APIS.FETCH_USER_LEADERBOARD_GAMES_RESULT}?userJoinedId=${inUrl(userJoinedId)}`,
    undefined,
    ConfigUtils.getLeaderboardConfig().timeout.getLeaderboardGamesResult || undefined,
  );
  const games = result.isError ? undefined : result.data?.data?.userGamePlayedInfo;
  storeEndGame(games?.length ? apiSucceeded(base, games) : apiFailed(base));
}

export async function getLeaderboardEndGameRanks(userJoinedId: string): Promise<void> {
  const base = END_GAME_ACTIONS.FETCH_LB_END_GAME_RANKS;
  storeEndGame(apiInProgress(base));
  const result = await getRequest<Reply<{ endGameLeaderboardRanks?: RankRecord[] }>>(
    `${BATTLE_APIS.FETCH_LEADERBOARD_END_GAME_RANKS}?userJoinedId=${inUrl(userJoinedId)}`,
    undefined,
    SHORT_TIMEOUT_MS,
  );
  const ranks = result.isError ? undefined : result.data?.data?.endGameLeaderboardRanks;
  storeEndGame(ranks?.length ? apiSucceeded(base, ranks) : apiFailed(base));
}

/** Drops the data if the player has left the result in the meantime. */
function storeEndGame(action: Action): void {
  if (shouldUpdateLeaderboardEndGameData()) {
    dispatchAction(action);
  }
}

type Loaded<T> = Exclude<T, null | undefined | (typeof DataState)[keyof typeof DataState]>;

const notLoaded: unknown[] = [undefined, null, '', ...Object.values(DataState)];

/** Returns false for `DataState` and empty values, which stand for data that isn't loaded yet. */
function isDataAvailable<T>(value: T): value is Loaded<T> {
  return !notLoaded.includes(value);
}

interface TournamentDetails {
  tournamentInfo?: TournamentInfo;
  prizeInfo?: TournamentMeta['prizeInfo'];
  entryAndGamesDetails?: TournamentMeta['entryAndGames'];
}

const readMetaOf = (tournamentId: string | number) =>
  rootStore.getState().leaderboardTournament.tournamentMeta[tournamentId];

const readFailures = (tournamentId: string | number) =>
  rootStore.getState().leaderboardTournament.failures[tournamentId] ?? 0;

/** By league id. */
const detailsGuards = new Map<string, ReturnType<typeof createLatestGuard>>();

function startDetailsCall(tournamentId: string | number) {
  const key = String(tournamentId);
  const startCall = detailsGuards.get(key) ?? createLatestGuard();
  detailsGuards.set(key, startCall);
  return startCall();
}

/**
 * Loads a league's details into the store. Returns whether the server has sent them. Until then, and
 * after a failure, the store keeps the details it has. It forgets a league that the server no longer
 * knows.
 */
export async function getTournamentDetails({
  tournamentId,
  source,
  prizeInfo,
  isRepetition = false,
}: {
  tournamentId: string | number;
  /** The reason for the request, for analytics. Starts with one of `LB_DETAIL_SOURCE`. */
  source: string;
  /**
   * Whether to request the prizes and fees, too. By default only if a screen has requested them
   * before, because they can change: empty seats reduce the prizes, and the price of an entry rises
   * before the start.
   */
  prizeInfo?: boolean;
  /** The app repeats a failed request by itself, so a visible error stays until there is a reply. */
  isRepetition?: boolean;
}): Promise<boolean> {
  const isNewest = startDetailsCall(tournamentId);
  // Read before the request, so that requests that fail at the same time count as one failure.
  const failuresBefore = readFailures(tournamentId);
  const readKnown = () => readMetaOf(tournamentId);
  const update = (details: Omit<TournamentUpdate, 'tournamentId'>) =>
    sendAction(LOBBY_ACTIONS.UPDATE_LB_TOURNAMENT_DETAIL, { tournamentId, ...details });

  const knownBefore = readKnown();
  const withPrizes = prizeInfo ?? (isDataAvailable(knownBefore) || knownBefore === DataState.Error);
  if (prizeInfo && !isRepetition && !isDataAvailable(knownBefore)) {
    update({ meta: DataState.Loading });
  }
  const result = await getRequest<Reply<TournamentDetails>>(
    `${LOBBY_APIS.TOURNAMENT_DETAILS_V2}/?tournamentId=${inUrl(tournamentId)}&prizeInfo=${withPrizes}`,
  );
  // If the server refuses the request, `data` is null.
  const details = (result.isError ? undefined : result.data?.data) ?? undefined;
  mixpanelEvent(MixpanelEvents.LEADERBOARD_DETAIL_API, {
    tournamentId,
    prizeInfo: withPrizes,
    source,
    isError: result.isError,
    hasData: Boolean(details),
  });
  const isGone = result.isError && result.status === NOT_FOUND;
  const isNewestResult = isNewest(details !== undefined || isGone);
  if (isGone && isNewestResult) {
    update({ meta: DataState.Error, tournamentInfo: null, failures: 0 });
    return false;
  }
  const isUpToDate = isNewestResult && details !== undefined;
  const known = readKnown();
  // Not every request includes the prizes. So an outdated reply may be the first that contains them.
  const meta = details ? readMeta(details) : isRepetition ? known : DataState.Error;
  update({
    meta: isDataAvailable(known) && !isUpToDate ? known : (meta ?? known),
    tournamentInfo: isUpToDate ? details.tournamentInfo : undefined,
    failures: isNewestResult ? (details ? 0 : failuresBefore + 1) : undefined,
  });
  return details !== undefined;
}

const hasContent = <Part extends object>(part?: Part): part is Part =>
  Object.keys(part ?? {}).length > 0;

function readMeta({
  prizeInfo,
  entryAndGamesDetails,
}: TournamentDetails): TournamentMeta | undefined {
  return hasContent(prizeInfo) && hasContent(entryAndGamesDetails)
    ? { prizeInfo, entryAndGames: entryAndGamesDetails }
    : undefined;
}

/** Some ranks of a league. Each page also contains the top ranks and the player's own ranks. */
export interface RanksPage {
  /** A `LeaderboardStatus`. */
  leaderboardStatus?: number;
  allRanks?: readonly RankRecord[];
  topRanks?: readonly RankRecord[];
  userRanks?: readonly RankRecord[];
  lastUpdatedTs?: number | string;
  userTotalRewards?: number;
}

export interface PageRequest {
  offset: number;
  numberOfEntries: number;
  /** `lastUpdatedTs` of the first page, so that later pages show the ranks of the same moment. */
  lastRequestTs?: number | string;
}

/** Returns one page of a league's ranks, or undefined if the call fails. */
export async function getLeaderboardRanks(
  tournamentId: string | number,
  { offset, numberOfEntries, lastRequestTs = '' }: PageRequest,
): Promise<RanksPage | undefined> {
  const page = `startRank=${offset}&size=${numberOfEntries}&lastRequestTs=${lastRequestTs}`;
  const result = await getRequest<Reply<RanksPage>>(
    `${LOBBY_APIS.LEADERBOARD_RANKS}/${inUrl(tournamentId)}?${page}`,
  );
  return result.isError ? undefined : result.data?.data;
}

export const LB_DETAIL_SOURCE = {
  WS_UPDATE: 'WS_UPDATE',
  END_GAME: 'END_GAME',
  RESULT_DEEPLINK: 'RESULT_DEEPLINK',
  JOIN_CTA: 'JOIN_CTA',
  PRIZE_STRUCTURE: 'PRIZE_STRUCTURE',
  DETAILS_SCREEN: 'DETAILS_SCREEN',
  ENTRY_AND_GAMES: 'ENTRY_AND_GAMES',
  FLOATING_TILE: 'FLOATING_TILE',
} as const;
