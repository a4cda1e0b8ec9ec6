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
 * Loads a league's ranks page by page. All requests after the first page contain its timestamp, so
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
  /** The newest request, until it succeeds or can be repeated. Replies to older ones are ignored. */
  let pending: object | undefined;

  const addPage = (page: RanksPage, isFirst: boolean): Partial<Ranks> => {
    const known = ranks.get();
    const { allRanks = [], leaderboardStatus = known.leaderboardStatus } = page;
    const before = isFirst ? emptyArr : known.leaderboardRanks;
    offset = (isFirst ? 1 : offset) + allRanks.length;
    hasAll = allRanks.length < pageSize;
    firstTimestamp = isFirst ? page.lastUpdatedTs : firstTimestamp;
    return {
      leaderboardStatus,
      leaderboardRanks: allRanks.length ? [...before, ...allRanks] : before,
      topRanks: page.topRanks ?? emptyArr,
      userRanks: page.userRanks ?? emptyArr,
      userTotalRewards: isLeaderboardCompleted(leaderboardStatus)
        ? page.userTotalRewards
        : undefined,
    };
  };

  async function load(isFirst: boolean): Promise<void> {
    const request = {};
    pending = request;
    ranks.update({ isLoading: true, hasFailed: false });
    const page = await fetchPage({
      offset: isFirst ? 1 : offset,
      numberOfEntries: pageSize,
      lastRequestTs: isFirst ? undefined : firstTimestamp,
    });
    if (pending !== request) {
      return;
    }
    ranks.update({
      ...(page ? addPage(page, isFirst) : { hasFailed: true }),
      isLoading: false,
      isRefreshing: false,
    });
    const end = () => {
      pending = pending === request ? undefined : pending;
    };
    if (page) {
      end();
    } else {
      setTimeout(end, RETRY_DELAY_MS);
    }
  }

  /** Loads the next page. Can be called often: does nothing while a page is loading. */
  async function loadNext(): Promise<void> {
    if (pageSize > 0 && !hasAll && !pending) {
      await load(offset === 1);
    }
  }

  return {
    ranks,
    getOffset: () => offset,
    loadNext,
    /**
     * Loads the newest ranks, from the first page. The old ones stay until the reply. If the next page
     * was loading or has failed, loads it, too: the list asks for it only once.
     */
    async reload(isRefreshing = false): Promise<void> {
      if (pageSize > 0) {
        const isNextMissing = offset > 1 && (Boolean(pending) || ranks.get().hasFailed);
        ranks.update({ isRefreshing });
        await load(true);
        if (isNextMissing) {
          await loadNext();
        }
      }
    },
  };
}
