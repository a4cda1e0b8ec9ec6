/** Data about the battle that the search passes to the table. */
export interface MatchmakingParams {
  /** Id of the battle, which the protocol calls `templateId`. */
  battleId?: string;
  tournamentId?: number | string;
  /** A `BATTLE_TYPE` value. */
  battleType?: number;
  totalMatches?: number;
  matchesLeft?: number;
}

const NONE: MatchmakingParams = {};

export function matchmakingParamsOf(route: { params?: object }): MatchmakingParams {
  const { matchmakingParams = NONE } = (route.params ?? {}) as {
    matchmakingParams?: MatchmakingParams;
  };
  return matchmakingParams;
}
