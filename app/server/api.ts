import type { AppConfigFile } from '@app/config/appConfig';
import { S3_URL } from '@app/config/environment';
import { PROMO_CARDS_ACTIONS } from '@app/store/actions';
import type { ExperimentGroup } from '@app/store/slices/experiment';
import { sendAction } from '@platform/core/store';
import { getRequest, postRequest } from './request';
import type { Reply } from './result';

export const BATTLE_APIS = {
  JOIN_BATTLE: 'api/casual/v2/battleJoin',
  LEAVE_BATTLE: 'api/casual/v2/battleLeave',
  FOREFEIT_BATTLE: 'api/casual/v1/forfeitPartnerGame',
  UPLOAD_BATTLE_LOGS: 'api/v2/uploadGameLogs',
  JOIN_BATTLE_V3: 'api/casual/v3/battleJoin',
  LEAVE_BATTLE_V3: 'api/casual/v3/battleLeave',
  START_MATCH_LB_TOURNAMENT: 'api/casual/leaderboard/startMatch',
  JOIN_TOURNAMENT_V2: 'api/casual/leaderboard/join/v1',
  REINVEST: 'bfm/api/rara/reinvest',
  FETCH_LEADERBOARD_PLAYER_DETAILS: 'api/leaderboard/gameHistory',
  FETCH_USER_LEADERBOARD_GAMES_RESULT: 'api/vdl/endGames',
  FETCH_LEADERBOARD_END_GAME_RANKS: 'api/leaderboard/users/info',
} as const;

export const LOBBY_APIS = {
  GAME_DETAILS: 'api/allgames/gamedetails',
  GAME_DETAILSV2: 'api/allgames/v2/gamedetails',
  UPSELL: 'api/v1/battleUpsell',
  GAME_TIPS: 'api/gamehint?gameId=',
  BLOCK_STATUS: 'api/user/blockStatus',
  CUMULATIVE_BUY_IN: 'api/cumulativeBuyInStatus',
  EXPERIMENT: 'api/experiment/result',
  APP_CONFIG: `${S3_URL}app/appConfig.json?ts=`,
  LEADERBOARD_RANKS: 'api/leaderboard/tournament',
  TOURNAMENT_DETAILS_V2: 'api/casual/leaderboard/prizeDetails',
  TOURNAMENTSV2: 'api/casual/LeaderboardList/v2',
  TOURNAMENT_RULES: `${S3_URL}app/raraTarvineTournamentRules.json?ts=`,
  CLIENT_LOGS: 'api/uploadClientLogs',
  CLIENT_LOGS_V2: 'api/v2/uploadGameLogs',
  TDS_LIABILITY: 'api/tds-liability',
  TDS_BLOCK: 'api/tds-liability/block-status',
  PARTNER_REWARDS: 'api/partner-reward/claim',
  PROMO_CARDS: 'api/promocards',
} as const;

const EXPERIMENT_TIMEOUT_MS = 5000;

/** The server's reply to a call that joins or leaves a battle, or joins a league game. */
export interface SearchReply {
  /** One of `JOIN_STATUS_CODES`. */
  statusCode?: number;
  message?: string;
  /** The join was refused, whatever the status code is. */
  shouldExit?: boolean;
  /** After a join: the battle or league for which the player now has a search or game. */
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

export function leaveGameBattleV3(body: { gameID: string | number; isFreeApp: boolean }) {
  return postRequest<Reply<SearchReply>>(BATTLE_APIS.LEAVE_BATTLE_V3, body);
}

export function requestLeaderboardStartMatch(body: { tournamentId: string | number }) {
  return postRequest<Reply<SearchReply>>(BATTLE_APIS.START_MATCH_LB_TOURNAMENT, body);
}

/** Moves the prize of a game to the game balance. A repeated call moves nothing more, and also succeeds. */
export function reinvestApi(body: { tId: string }, timer?: number) {
  return postRequest<Reply<{ done?: boolean }>>(BATTLE_APIS.REINVEST, body, { timer });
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

export function getExperimentDetails(names: readonly string[]) {
  return getRequest<Reply<Record<string, ExperimentGroup>>>(
    `${LOBBY_APIS.EXPERIMENT}?experimentNames=${names.join(',')}`,
    undefined,
    EXPERIMENT_TIMEOUT_MS,
  );
}

/** Fetches the settings file of the app: see `app/config/appConfig.ts`. */
export function getAppConfig() {
  return getRequest<AppConfigFile>(LOBBY_APIS.APP_CONFIG, undefined, undefined, {
    ignoresSession: true,
  });
}

/** Loads promotion cards for the lobby into the store. Nothing calls this yet. */
export async function getLobbyPromoCards(): Promise<void> {
  const result = await getRequest<Reply<object[]>>(LOBBY_APIS.PROMO_CARDS);
  const cards = result.isError ? undefined : result.data?.data;
  if (cards) {
    sendAction(PROMO_CARDS_ACTIONS.UPDATE_PROMO_CARDS_DATA, cards);
  }
}
