import type { EndPlayerInfo } from '@app/protocol/table/tableSchema';
import type { RootState } from '@app/store/rootStore';

/** How the game ended for the player of this phone; empty as long as the server hasn't said. */
export type OwnResult = Partial<EndPlayerInfo> & { name?: string };

export function ownResultOf({ gameTable }: RootState): OwnResult {
  const { userInfo, gameResult, players } = gameTable;
  const playerId = userInfo.playerId ?? 0;
  const entry = gameResult.endGameInfo?.[playerId];
  return entry ? { ...entry, name: players[playerId]?.name } : {};
}
