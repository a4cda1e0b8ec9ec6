import { ownMatchesOf } from '@app/battles/prizes/ownMatches';
import type { MatchmakingParams } from '@app/navigation/matchmakingParams';
import { BATTLE_TYPE, CONTEST_TYPE } from '@app/protocol/lobby/vocabulary';
import { playerSearch } from '@app/server/playerSearch';
import { type SearchIntent, subjectId } from '@app/server/searchRules';
import { rootStore } from '@app/store/rootStore';

export interface SearchParams {
  battleId?: string | number;
  tournamentId?: string | number;
  /** A `BATTLE_TYPE`. By default that of the battle in the lobby's list. */
  battleType?: number;
  /** False if the server is already searching. */
  callJoinApi?: boolean;
}

/** Combines data about a search from the route, the lobby's battles and the server's status. */
export function readSearch(
  { battleId, battleType: routeBattleType }: SearchParams,
  { cashGame, gameSearch } = rootStore.getState(),
) {
  const { gameState } = gameSearch;
  const tile = battleId === undefined ? undefined : cashGame.battles[battleId];
  const battleType = routeBattleType ?? tile?.battleType;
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

/** Returns the player's intent if it is about this search, or undefined once the search is over. */
export function intentFor(
  { battleId, tournamentId }: SearchParams,
  { intent } = playerSearch.get(),
): SearchIntent | undefined {
  return intent?.id === subjectId(battleId, tournamentId) ? intent : undefined;
}

/** Returns the data of the search that the table screen needs. */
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

export function eventFieldsOf(params: SearchParams) {
  const { tournamentId, matchesLeft, totalMatches } = matchmakingParamsOf(params);
  const isLeaderboardTournament = readSearch(params).isLeague;
  return { tournamentId, isLeaderboardTournament, matchesLeft, totalMatches };
}
