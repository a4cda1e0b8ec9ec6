import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { GAME_TYPE, JOIN_STATUS_CODES } from '@app/protocol/lobby/vocabulary';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { showToastMessage } from '@platform/core/utils/messages';
import {
  joinGameBattleV3,
  leaveGameBattleV3,
  requestLeaderboardStartMatch,
  type SearchReply,
} from './api';
import { MixpanelEvents } from './events';
import type { LobbyApiResult, Reply } from './result';
import { showToastAndGoToLobby } from './shownSearch';

const MATCHMAKING = 'MATCHMAKING';
export const JOIN_FAILED = 'Game join failed. Please try again.';
const LEAVE_FAILED = 'Game leave failed. Please try again.';

/** What came of a join; `unknown` when there was no answer, since the server may have taken it. */
export type JoinOutcome = 'accepted' | 'refused' | 'busy' | 'unknown';

/**
 * Starts the search for a battle or a contest; how it goes on arrives on the lobby's socket. An
 * answer that the player no longer waits for leads him nowhere.
 */
export async function callJoinBattleApi(
  templateId: string | number,
  gameId: number,
  shouldContinue = () => true,
): Promise<JoinOutcome> {
  const result = await joinGameBattleV3({
    gameType: GAME_TYPE.BATTLE,
    id: templateId,
    promoCode: '',
    isFreeApp: false,
  });
  const { outcome, statusCode } = handleJoinResult(result, shouldContinue);
  const { isError, message: msg } = result;
  Logger.writeLogsForMatchmaking(MATCHMAKING, 'CASUAL_BATTLE_JOIN_API', isError, result.data);
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_JOIN_API_DEV, {
    gameID: gameId,
    isError,
    msg,
    statusCode,
  });
  return outcome;
}

/** The same for a game of a league that the player has joined. */
export async function callJoinLeaderboardTournamentApi(
  tournamentId: string | number,
  shouldContinue = () => true,
): Promise<JoinOutcome> {
  const result = await requestLeaderboardStartMatch({ tournamentId });
  const { outcome, statusCode } = handleJoinResult(result, shouldContinue);
  const { isError, message: msg } = result;
  Logger.writeLogsForMatchmaking(MATCHMAKING, 'LB_START_MATCH_API', isError, result.data);
  mixpanelEvent(MixpanelEvents.LB_START_MATCH_API_DEV, { tournamentId, isError, msg, statusCode });
  return outcome;
}

/** Acts on the answer to a join. */
function handleJoinResult(
  result: LobbyApiResult<Reply<SearchReply>>,
  shouldContinue: () => boolean,
): { outcome: JoinOutcome; statusCode?: number } {
  if (result.isError) {
    return { outcome: 'unknown' };
  }
  const reply = result.data?.err ? undefined : result.data?.data;
  const statusCode = reply?.shouldExit ? undefined : reply?.statusCode;
  if (statusCode === JOIN_STATUS_CODES.SUCCESS) {
    return { outcome: 'accepted', statusCode };
  }
  if (statusCode === JOIN_STATUS_CODES.ALREADY_SEARCH_OR_MATCH_RUNNING) {
    // A new connection brings its state, also when it is for another battle: the search screen would
    // wait for ever for one that the server doesn't start.
    gameLobbyVariables.lobbyConnection?.reconnectWS();
    return { outcome: 'busy', statusCode };
  }
  if (shouldContinue()) {
    showToastAndGoToLobby(reply ? reply.message : JOIN_FAILED);
  }
  return { outcome: 'refused', statusCode };
}

/**
 * Answers whether the search goes on: true unless the server has let the player go. Without an answer
 * nobody knows. The player hears of a failure only if this is a repeated try, and he still waits.
 */
export async function callLeaveBattleApi(
  templateId: string | number,
  gameId: number,
  { isRepeated = false, shouldContinue = (): boolean => true } = {},
): Promise<boolean | undefined> {
  const result = await leaveGameBattleV3({ gameID: templateId, isFreeApp: false });
  const { isError, message } = result;
  mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_LEAVE_API_DEV, { gameID: gameId, isError, message });
  Logger.writeLogsForMatchmaking(MATCHMAKING, 'CASUAL_BATTLE_LEAVE_API', isError, message);
  if (result.isError && !(result.isAnswered && isRepeated)) {
    return undefined;
  }
  const { err, status, data: reply } = (!result.isError && result.data) || { err: true };
  if (err || status?.errors?.length) {
    if (shouldContinue()) {
      showToastMessage(LEAVE_FAILED);
    }
    return true;
  }
  if (reply?.statusCode === JOIN_STATUS_CODES.SUCCESS) {
    return false;
  }
  if (reply?.statusCode === JOIN_STATUS_CODES.ERROR) {
    gameLobbyVariables.lobbyConnection?.reconnectWS();
  }
  if (reply?.message && shouldContinue()) {
    showToastMessage(reply.message);
  }
  return true;
}

/** The same for a search that he has turned away from: he hears nothing of it. */
export async function leaveInBackground(templateId: string): Promise<boolean | undefined> {
  const result = await leaveGameBattleV3({ gameID: templateId, isFreeApp: false });
  return result.isError ? undefined : result.data?.data?.statusCode !== JOIN_STATUS_CODES.SUCCESS;
}
