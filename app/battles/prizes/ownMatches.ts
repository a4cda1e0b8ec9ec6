import type { GameSearchStatus } from '@app/store/slices/gameSearch';

/** The player's games in a league: how many are left, of how many. */
export function ownMatchesOf({ players, selfUserId }: GameSearchStatus) {
  const own = players?.find(({ userId }) => userId === selfUserId);
  return { matchesLeft: own?.matchesLeft ?? 0, totalMatches: own?.totalMatches ?? 0 };
}
