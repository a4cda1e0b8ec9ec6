import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { GAME_TYPE, JOIN_STATUS_CODES } from '@app/protocol/lobby/vocabulary';
import { lobbyHolder } from '@app/store/lobbyConnection';
import { showToastMessage } from '@platform/core/utils/messages';
import {
  joinGameBattleV3,
  leaveGameBattleV3,
  requestLeaderboardStartMatch,
  type SearchReply,
} from './api';
import { showToastAndGoToLobby } from './closeSearchScreen';
import { MixpanelEvents } from './events';
import type { LobbyApiResult, Reply } from './result';

const MATCHMAKING = 'MATCHMAKING';
export const JOIN_FAILED = 'Game join failed. Please try again.';
const LEAVE_FAILED = 'Game leave failed. Please try again.';

/**
 * Result of a join. `busy`: the player has another search or game. `unknown`: the call failed, but the
 * server may still have started the search.
 */
export type JoinOutcome = 'accepted' | 'refused' | 'busy' | 'unknown';

/**
 * Joins a battle or a contest: the server takes the fee and starts the search. Its progress arrives as
 * statuses on the lobby socket. If the join is refused, shows the reason and returns to the lobby,
 * unless `shouldContinue` returns false by then.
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

/** Like `callJoinBattleApi`, for a game in a league for which the player has an entry. */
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

/** Handles the reply to a join. */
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
    // Reconnect, to receive the status of that search or game. It may be about another battle, and then
    // the search screen must not keep waiting for this one.
    lobbyHolder.lobbyConnection?.reconnectWS();
    return { outcome: 'busy', statusCode };
  }
  if (shouldContinue()) {
    showToastAndGoToLobby(reply ? reply.message : JOIN_FAILED);
  }
  return { outcome: 'refused', statusCode };
}

/**
 * Asks the server to end a search, after the player has pressed Cancel. Returns false if the server has
 * ended it, true if the server refuses, and undefined if the call failed, because then the search may
 * have ended or not.
 *
 * With `isRepeated`, a reply with an HTTP error counts as a refusal, too. The player sees the reason
 * for a refusal, unless `shouldContinue` returns false by then.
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
    lobbyHolder.lobbyConnection?.reconnectWS();
  }
  if (reply?.message && shouldContinue()) {
    showToastMessage(reply.message);
  }
  return true;
}

/** Like `callLeaveBattleApi`, for a search that the player no longer sees. Shows no messages. */
export async function leaveInBackground(templateId: string): Promise<boolean | undefined> {
  const result = await leaveGameBattleV3({ gameID: templateId, isFreeApp: false });
  return result.isError ? undefined : result.data?.data?.statusCode !== JOIN_STATUS_CODES.SUCCESS;
}
