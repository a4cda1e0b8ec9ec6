/** Data about a battle or league that the table screen gets when it opens. */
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
