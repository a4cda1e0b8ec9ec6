import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { isRoute } from '@app/navigation/actions';
import { END_GAME_ACTIONS, LOBBY_ACTIONS } from '@app/store/actions';
import { apiFailed, apiSucceeded } from '@app/store/apiActions';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { rootStore } from '@app/store/rootStore';
import type {
  TournamentInfo,
  TournamentMeta,
  TournamentUpdate,
} from '@app/store/slices/leaderboardTournament';
import { DataState } from '@platform/core/sentinels';
import { dispatchAction, sendAction } from '@platform/core/store';
import { createAnswerOrder } from './answerOrder';
import { BATTLE_APIS, LOBBY_APIS } from './api';
import { MixpanelEvents } from './events';
import { getRequest, postRequest } from './request';
import type { Reply } from './result';

const SHORT_TIMEOUT = 5000;

/** Links from outside bring ids too: none of them may change where a call goes. */
const inUrl = (id: string | number) => encodeURIComponent(id);

export function requestJoinTournamentV2(tournamentId: string, entryFee: number) {
  return postRequest<Reply<{ tournamentId: string | number }> & { error?: string }>(
    BATTLE_APIS.JOIN_TOURNAMENT_V2,
    { tournamentId, entryFee },
  );
}

export function getLeaderboardPlayerDetails(userJoinedId: string, tournamentId: string | number) {
  const path = `${BATTLE_APIS.FETCH_LEADERBOARD_PLAYER_DETAILS}/tournament/${inUrl(tournamentId)}/`;
  return getRequest(`${path}?userJoinedId=${inUrl(userJoinedId)}`, undefined, SHORT_TIMEOUT);
}

/** Whether a league game has just ended and its end is still on screen. */
export function shouldUpdateLeaderboardEndGameData(): boolean {
  return (
    (isRoute(ROUTE_NAMES.GameTable) || isRoute(ROUTE_NAMES.LeaderboardEndGame)) &&
    rootStore.getState().endGameReducer.recordEndGameLeaderboardData
  );
}

export async function getLeaderboardGamesResult(userJoinedId: string): Promise<void> {
  const result = await getRequest<Reply<{ userGamePlayedInfo?: object[] }>>(
    `${BATTLE_APIS.FETCH_USER_LEADERBOARD_GAMES_RESULT}?userJoinedId=${inUrl(userJoinedId)}`,
    undefined,
    ConfigUtils.getLeaderboardConfig().timeout.getLeaderboardGamesResult || undefined,
  );
  storeEndGameList(
    END_GAME_ACTIONS.FETCH_LB_GAMES_RESULT,
    result.isError ? undefined : result.data?.data?.userGamePlayedInfo,
  );
}

export async function getLeaderboardEndGameRanks(userJoinedId: string): Promise<void> {
  const result = await getRequest<Reply<{ endGameLeaderboardRanks?: object[] }>>(
    `${BATTLE_APIS.FETCH_LEADERBOARD_END_GAME_RANKS}?userJoinedId=${inUrl(userJoinedId)}`,
    undefined,
    SHORT_TIMEOUT,
  );
  storeEndGameList(
    END_GAME_ACTIONS.FETCH_LB_END_GAME_RANKS,
    result.isError ? undefined : result.data?.data?.endGameLeaderboardRanks,
  );
}

function storeEndGameList(
  base: 'FETCH_LB_GAMES_RESULT' | 'FETCH_LB_END_GAME_RANKS',
  list: object[] | undefined,
): void {
  if (shouldUpdateLeaderboardEndGameData()) {
    dispatchAction(list?.length ? apiSucceeded(base, list) : apiFailed(base));
  }
}

type Loaded<T> = Exclude<T, null | undefined | (typeof DataState)[keyof typeof DataState]>;

const notLoaded: unknown[] = [undefined, null, '', ...Object.values(DataState)];

/** False for the sentinels that a value on demand has until it is loaded. */
function isDataAvailable<T>(value: T): value is Loaded<T> {
  return !notLoaded.includes(value);
}

interface TournamentDetails {
  tournamentInfo?: TournamentInfo;
  prizeInfo?: object;
  entryAndGamesDetails?: object;
}

const detailOrders = new Map<string, ReturnType<typeof createAnswerOrder>>();

function orderOf(tournamentId: string | number) {
  const key = String(tournamentId);
  const order = detailOrders.get(key) ?? createAnswerOrder();
  detailOrders.set(key, order);
  return order();
}

/** Loads a league's details into the store. Details that are there stay until newer ones arrive. */
export async function getTournamentDetails({
  tournamentId,
  source,
  prizeInfo = false,
}: {
  tournamentId: string | number;
  /** For the analytics: what asked, see `LB_DETAIL_SOURCE`. */
  source: keyof typeof LB_DETAIL_SOURCE | (string & {});
  prizeInfo?: boolean;
}): Promise<void> {
  const isNewest = orderOf(tournamentId);
  const readKnown = () => rootStore.getState().leaderboardTournament.tournamentMeta[tournamentId];
  const update = (details: Omit<TournamentUpdate, 'tournamentId'>) =>
    sendAction(LOBBY_ACTIONS.UPDATE_LB_TOURNAMENT_DETAIL, { tournamentId, ...details });

  const knownBefore = readKnown();
  update({ meta: isDataAvailable(knownBefore) ? knownBefore : DataState.Loading });
  const result = await getRequest<Reply<TournamentDetails>>(
    `${LOBBY_APIS.TOURNAMENT_DETAILS_V2}/?tournamentId=${inUrl(tournamentId)}&prizeInfo=${prizeInfo}`,
  );
  const details = result.isError ? undefined : result.data?.data;
  mixpanelEvent(MixpanelEvents.LEADERBOARD_DETAIL_API, {
    tournamentId,
    prizeInfo,
    source,
    isError: result.isError,
    hasData: Boolean(details),
  });
  const isNews = isNewest(details !== undefined) && details !== undefined;
  const known = readKnown();
  // Only some calls ask for the prizes, so an overtaken one may still be the first to bring them.
  const meta = details ? readMeta(details) : DataState.Error;
  update({
    meta: isDataAvailable(known) && !isNews ? known : (meta ?? known),
    tournamentInfo: isNews ? details.tournamentInfo : undefined,
  });
}

function readMeta({ prizeInfo, entryAndGamesDetails }: TournamentDetails) {
  const isComplete = [prizeInfo, entryAndGamesDetails].every(
    (part) => part && Object.keys(part).length > 0,
  );
  return isComplete
    ? ({ prizeInfo, entryAndGames: entryAndGamesDetails } satisfies TournamentMeta)
    : undefined;
}

/** One page of a league's ranking; none when the call fails. */
export async function getLeaderboardRanks<Page = object>({
  tournamentId,
  offset,
  numberOfEntries,
  lastRequestTs = '',
}: {
  tournamentId: string | number;
  offset: number;
  numberOfEntries: number;
  /** The previous page's stamp; the first page has none. */
  lastRequestTs?: string | number;
}): Promise<Page | undefined> {
  const page = `startRank=${offset}&size=${numberOfEntries}&lastRequestTs=${lastRequestTs}`;
  const result = await getRequest<Reply<Page>>(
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
