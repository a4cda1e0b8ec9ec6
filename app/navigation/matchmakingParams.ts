/** What the search hands over with the table. */
export interface MatchmakingParams {
  /** The battle's template. */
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
