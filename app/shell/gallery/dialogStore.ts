/*
 * Puts sample data for one player into the store: a league that hasn't started yet, and a finished
 * game that the player has won. The league goes in through a lobby action, the game through two
 * table updates, so calling the function again writes the same ids with new times.
 */
import {
  LEADERBOARD_TOURNAMENT_STATE,
  LEADERBOARD_TOURNAMENT_USER_STATE,
} from '@app/protocol/lobby/vocabulary';
import type { EndPlayerInfo } from '@app/protocol/table/tableSchema';
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { updateTable } from '@app/store/table/updateTable';
import { backendOrigin } from '@device/network/backendOrigin';
import { sendAction } from '@platform/core/store';

export const LEAGUE_ID = 1;
const PLAYER_ID = 1;
const MINUTE = 60_000;

/** Adds a league and a won game to the store. Some dialogs close at once without them. */
export function fillStoreForDialogs(): void {
  const now = Date.now();
  // Times count from the call: the league starts 10 minutes after it and ends 30 minutes later.
  sendAction(LOBBY_ACTIONS.UPDATE_LB_TOURNAMENT_DETAIL, {
    tournamentId: LEAGUE_ID,
    tournamentInfo: {
      status: LEADERBOARD_TOURNAMENT_STATE.PRE_REGISTER,
      userState: LEADERBOARD_TOURNAMENT_USER_STATE.JOINED,
      totalMatches: 3,
      matchesLeft: 0,
      currentEntryFee: 20,
      desc: { name: 'Sunday League', tournamentImage: `${backendOrigin}/app/league/sunday.webp` },
      scheduleInfo: {
        leaderboardStartTime: now + 10 * MINUTE,
        leaderboardEndTime: now + 40 * MINUTE,
      },
    },
  });
  const ownEnd: Partial<EndPlayerInfo> = {
    playerId: PLAYER_ID,
    resultType: BATTLE_RESULT_TYPE.WIN,
    winAmount: 90,
    showReinvest: true,
    dcsAmount: 9,
  };
  // The player's id here must equal the key in `endGameInfo` below, so that the result can be
  // found as the player's own.
  updateTable('GAME_STATE', { userInfo: { playerId: PLAYER_ID } });
  updateTable('GAME_RESULT', {
    gameResult: { showReInvestModal: true, endGameInfo: { [PLAYER_ID]: ownEnd as EndPlayerInfo } },
    stopGameAnimationAndSound: true,
  });
}
