import { createStateHolder, useStateHolder } from '@device/tools/stateHolder';
import { playerLifetime } from '@platform/core/lifetime';
import type { LeagueId } from '../leagues';

/** Ids of leagues for which a join is in progress. Shared by all buttons of the same league. */
const joins = createStateHolder({ underWay: [] as readonly string[] });

playerLifetime.onEnd(() => joins.update({ underWay: [] }));

export const useIsJoinInProgress = (tournamentId: LeagueId): boolean =>
  useStateHolder(joins, ({ underWay }) => underWay.includes(String(tournamentId)));

/** Calls `join`, unless a join for this league is already in progress. */
export async function joinOnce(tournamentId: LeagueId, join: () => Promise<void>): Promise<void> {
  const id = String(tournamentId);
  const { underWay } = joins.get();
  if (underWay.includes(id)) {
    return;
  }
  joins.update({ underWay: [...underWay, id] });
  try {
    await join();
  } finally {
    joins.update({ underWay: joins.get().underWay.filter((other) => other !== id) });
  }
}
