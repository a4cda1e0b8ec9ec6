import { createStateHolder, useHeld } from '@device/tools/stateHolder';
import { playerLifetime } from '@platform/core/lifetime';
import type { LeagueId } from '../leagues';

/** Leagues whose entry is being bought. Each may have several buttons on screen. */
const joins = createStateHolder({ underWay: [] as readonly string[] });

playerLifetime.onEnd(() => joins.update({ underWay: [] }));

export const useJoinUnderWay = (tournamentId: LeagueId): boolean =>
  useHeld(joins, ({ underWay }) => underWay.includes(String(tournamentId)));

/** Runs the purchase unless one for this league runs already. */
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
