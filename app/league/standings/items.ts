/*
 * Flattens the state of the ranks pager into one array of typed items and gives each item a key.
 * Items about the player come first, and the top ranks follow them even when they are empty.
 */
import type { RankRecord } from '@app/protocol/lobby/lobbySchema';
import type { Ranks } from './ranksPager';

export type Item =
  | { type: 'USER_WON_VIEW'; userTotalRewards: number }
  | { type: 'HEADER_VIEW'; title: string }
  | { type: 'LIST_LABELS' }
  | { type: 'TOP_RANKS'; topRanks: readonly RankRecord[] }
  | { type: 'PLAYER_ENTRY'; playerRank: RankRecord; showMore?: number };

/** Returns the items above the list of ranks: the player's own entries and the podium. */
export function itemsOf(
  { userRanks, topRanks, userTotalRewards }: Ranks,
  visibleUserEntries: number,
  isExpanded: boolean,
): Item[] {
  const items: Item[] = [];
  if (userRanks.length > 0) {
    if (userTotalRewards) {
      items.push({ type: 'USER_WON_VIEW', userTotalRewards });
    }
    items.push({ type: 'HEADER_VIEW', title: 'Your Ranks' }, { type: 'LIST_LABELS' });
    const shown = isExpanded ? userRanks : userRanks.slice(0, visibleUserEntries);
    // With three entries, a limit of 2 and a collapsed list, this is 1 and goes to the second
    // entry. Expanded, it is 0, which still marks the last entry, while the others get undefined.
    const hidden = userRanks.length - shown.length;
    for (const [index, playerRank] of shown.entries()) {
      const isLast = index === shown.length - 1;
      items.push({
        type: 'PLAYER_ENTRY',
        playerRank,
        showMore: isLast ? hidden : undefined,
      });
    }
  }
  items.push({ type: 'TOP_RANKS', topRanks });
  if (userRanks.length === 0 && topRanks.length > 0) {
    items.push({ type: 'LIST_LABELS' });
  }
  return items;
}

export function keyOf(item: Item): string {
  switch (item.type) {
    case 'PLAYER_ENTRY':
      return `own+${item.playerRank.userJoinedId}`;
    case 'HEADER_VIEW':
      return item.title;
    // The type alone is unique because itemsOf adds at most one item of each remaining type: its
    // two places for LIST_LABELS exclude each other.
    default:
      return item.type;
  }
}
