import type { GameSearchStatus } from '@app/store/slices/gameSearch';

/** Returns how many games the player's league entry has, and how many follow the current one. */
export function ownMatchesOf({ players, selfUserId }: GameSearchStatus) {
  const own = players?.find(({ userId }) => userId === selfUserId);
  return { matchesLeft: own?.matchesLeft ?? 0, totalMatches: own?.totalMatches ?? 0 };
}
