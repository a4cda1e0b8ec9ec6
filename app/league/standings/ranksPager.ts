import type { RankRecord } from '@app/protocol/lobby/lobbySchema';
import { LeaderboardStatus } from '@app/protocol/lobby/vocabulary';
import type { PageRequest, RanksPage } from '@app/server/leagues';
import { createStateHolder } from '@device/tools/stateHolder';
import { emptyArr } from '@platform/core/store';
import { isLeaderboardCompleted } from '../rules';

export interface Ranks {
  leaderboardStatus: number;
  topRanks: readonly RankRecord[];
  userRanks: readonly RankRecord[];
  /** Ranks that are loaded so far, starting with the first. */
  leaderboardRanks: readonly RankRecord[];
  /** Sum of the player's prizes. Undefined until the ranks are final. */
  userTotalRewards?: number;
  isLoading: boolean;
  hasFailed: boolean;
  isRefreshing: boolean;
}

/** Time after which a failed page can be requested again. */
const RETRY_DELAY_MS = 2000;

const INITIAL_RANKS: Ranks = {
  leaderboardStatus: LeaderboardStatus.Loading,
  topRanks: emptyArr,
  userRanks: emptyArr,
  leaderboardRanks: emptyArr,
  isLoading: true,
  hasFailed: false,
  isRefreshing: false,
};

/**
 * Loads a league's ranks page by page. All requests after the first reply contain its timestamp, so
 * that all pages come from the same version of the ranks. A page with fewer ranks than requested is
 * the last one.
 */
export function createRanksPager(
  pageSize: number,
  fetchPage: (request: PageRequest) => Promise<RanksPage | undefined>,
) {
  const ranks = createStateHolder(INITIAL_RANKS);
  let offset = 1;
  let hasAll = false;
  let firstTimestamp: PageRequest['lastRequestTs'];
  let lastRequest = '';
  /** Identifies the newest request. Replies to older ones are ignored. */
  let newestToken = {};

  const appendPage = (page: RanksPage): Partial<Ranks> => {
    const known = ranks.get();
    const { allRanks = [], leaderboardStatus = known.leaderboardStatus } = page;
    offset += allRanks.length;
    hasAll = allRanks.length < pageSize;
    firstTimestamp ??= page.lastUpdatedTs;
    return {
      leaderboardStatus,
      leaderboardRanks: allRanks.length
        ? [...known.leaderboardRanks, ...allRanks]
        : known.leaderboardRanks,
      topRanks: page.topRanks ?? emptyArr,
      userRanks: page.userRanks ?? emptyArr,
      userTotalRewards: isLeaderboardCompleted(leaderboardStatus)
        ? page.userTotalRewards
        : undefined,
    };
  };

  /** Loads the next page. Can be called often, because a page is requested only once. */
  async function loadNext(): Promise<void> {
    const request: PageRequest = {
      offset,
      numberOfEntries: pageSize,
      lastRequestTs: firstTimestamp,
    };
    const key = JSON.stringify(request);
    if (!(pageSize > 0) || hasAll || key === lastRequest) {
      ranks.update({ isRefreshing: false });
      return;
    }
    lastRequest = key;
    const ownToken = {};
    newestToken = ownToken;
    ranks.update({ isLoading: true, hasFailed: false });
    const page = await fetchPage(request);
    if (newestToken !== ownToken) {
      return;
    }
    ranks.update({
      ...(page ? appendPage(page) : { hasFailed: true }),
      isLoading: false,
      isRefreshing: false,
    });
    if (!page) {
      setTimeout(() => {
        lastRequest = newestToken === ownToken ? '' : lastRequest;
      }, RETRY_DELAY_MS);
    }
  }

  return {
    ranks,
    getOffset: () => offset,
    loadNext,
    /** Requests a missing page again after a reconnection, because its reply may be lost. */
    async requestMissingPage(): Promise<void> {
      const { isLoading, hasFailed } = ranks.get();
      if (isLoading || hasFailed) {
        lastRequest = '';
        await loadNext();
      }
    },
    /** Removes all loaded pages and loads the first one again, with the same timestamp. */
    reload(isRefreshing = false): Promise<void> {
      offset = 1;
      hasAll = false;
      lastRequest = '';
      ranks.update({ leaderboardRanks: emptyArr, isRefreshing });
      return loadNext();
    },
  };
}
