import type { GameSearchStatus } from '@app/store/slices/gameSearch';

/** Returns how many games the player has in this league, and how many of them are left. */
export function ownMatchesOf({ players, selfUserId }: GameSearchStatus) {
  const own = players?.find(({ userId }) => userId === selfUserId);
  return { matchesLeft: own?.matchesLeft ?? 0, totalMatches: own?.totalMatches ?? 0 };
}
