import { ownMatchesOf } from '@app/battles/prizes/ownMatches';
import type { MatchmakingParams } from '@app/navigation/matchmakingParams';
import { BATTLE_TYPE, CONTEST_TYPE } from '@app/protocol/lobby/vocabulary';
import { playerSearch } from '@app/server/playerSearch';
import { type SearchIntent, subjectId } from '@app/server/searchRules';
import { rootStore } from '@app/store/rootStore';

export interface SearchParams {
  battleId?: string | number;
  tournamentId?: string | number;
  /** A `BATTLE_TYPE`; that of the lobby's card unless given. */
  battleType?: number;
  /** False when the server searches already. */
  callJoinApi?: boolean;
}

/** What is searched, from the route, the lobby's card and the server's last status. */
export function readSearch(
  { battleId, battleType: given }: SearchParams,
  { cashGame, gameSearch } = rootStore.getState(),
) {
  const { gameState } = gameSearch;
  const tile = battleId === undefined ? undefined : cashGame.battles[battleId];
  const battleType = given ?? tile?.battleType;
  const { battleTemplate } = gameState;
  return {
    tile,
    gameState,
    battleTemplate,
    battleType,
    gameID: battleTemplate?.gameId ?? tile?.gameID ?? 0,
    isLeague: battleType === BATTLE_TYPE.LEADERBOARD,
    isContest: battleType === BATTLE_TYPE.CONTEST,
    isInstant: (gameState.contestDetails ?? tile?.contestDetails)?.type === CONTEST_TYPE.INSTANT,
  };
}

/** What the player wants of this screen; nothing once its search has ended, or he has. */
export function intentFor(
  { battleId, tournamentId }: SearchParams,
  { intent } = playerSearch.get(),
): SearchIntent | undefined {
  return intent?.id === subjectId(battleId, tournamentId) ? intent : undefined;
}

/** What the table needs to know of the search that has led to it. */
export function matchmakingParamsOf(params: SearchParams): MatchmakingParams {
  const { battleId, tournamentId } = params;
  const { gameState, battleType } = readSearch(params);
  return {
    battleId: battleId === undefined ? undefined : String(battleId),
    tournamentId,
    battleType,
    ...ownMatchesOf(gameState),
  };
}

/** What events tell of the search, beside the battle itself. */
export function eventFieldsOf(params: SearchParams) {
  const { tournamentId, matchesLeft, totalMatches } = matchmakingParamsOf(params);
  const isLeaderboardTournament = readSearch(params).isLeague;
  return { tournamentId, isLeaderboardTournament, matchesLeft, totalMatches };
}
