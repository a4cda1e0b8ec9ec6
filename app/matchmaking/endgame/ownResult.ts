import type { EndPlayerInfo } from '@app/protocol/table/tableSchema';
import type { RootState } from '@app/store/rootStore';

/** The player's own result. Empty until the server has sent it. */
export type OwnResult = Partial<EndPlayerInfo> & { name?: string };

export function ownResultOf({ gameTable }: RootState): OwnResult {
  const { userInfo, gameResult, players } = gameTable;
  const playerId = userInfo.playerId ?? 0;
  const entry = gameResult.endGameInfo?.[playerId];
  return entry ? { ...entry, name: players[playerId]?.name } : {};
}
