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
  /** All that have been loaded, from the first place on. */
  leaderboardRanks: readonly RankRecord[];
  /** What the player has won in all; only once the ranks are final. */
  userTotalRewards?: number;
  isLoading: boolean;
  hasFailed: boolean;
  isRefreshing: boolean;
}

/** After a failure: a server that is down isn't asked in a loop. */
const PAUSE = 2000;

const START: Ranks = {
  leaderboardStatus: LeaderboardStatus.Loading,
  topRanks: emptyArr,
  userRanks: emptyArr,
  leaderboardRanks: emptyArr,
  isLoading: true,
  hasFailed: false,
  isRefreshing: false,
};

/** Loads a league's ranks page by page, each page once. */
export function createRanksPager(
  pageSize: number,
  fetchPage: (request: PageRequest) => Promise<RanksPage | undefined>,
) {
  const ranks = createStateHolder(START);
  let offset = 1;
  let hasAll = false;
  let snapshot: PageRequest['lastRequestTs'];
  let lastRequest = '';
  /** Of the newest request: what others bring is dropped. */
  let token = {};

  const appendPage = (page: RanksPage): Partial<Ranks> => {
    const known = ranks.get();
    const { allRanks = [], leaderboardStatus = known.leaderboardStatus } = page;
    offset += allRanks.length;
    hasAll = allRanks.length < pageSize;
    snapshot ??= page.lastUpdatedTs;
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

  /** To be called whenever the end of the list comes near. */
  async function loadNext(): Promise<void> {
    const request: PageRequest = { offset, numberOfEntries: pageSize, lastRequestTs: snapshot };
    const key = JSON.stringify(request);
    if (!(pageSize > 0) || hasAll || key === lastRequest) {
      ranks.update({ isRefreshing: false });
      return;
    }
    lastRequest = key;
    const own = {};
    token = own;
    ranks.update({ isLoading: true, hasFailed: false });
    const page = await fetchPage(request);
    if (token !== own) {
      return;
    }
    ranks.update({
      ...(page ? appendPage(page) : { hasFailed: true }),
      isLoading: false,
      isRefreshing: false,
    });
    if (!page) {
      setTimeout(() => {
        lastRequest = token === own ? '' : lastRequest;
      }, PAUSE);
    }
  }

  return {
    ranks,
    getOffset: () => offset,
    loadNext,
    /** The line was gone: asks anew for the page that has not come, and may never come. */
    async askAgain(): Promise<void> {
      const { isLoading, hasFailed } = ranks.get();
      if (isLoading || hasFailed) {
        lastRequest = '';
        await loadNext();
      }
    },
    /** Begins again with the first place. */
    reload(isRefreshing = false): Promise<void> {
      offset = 1;
      hasAll = false;
      lastRequest = '';
      ranks.update({ leaderboardRanks: emptyArr, isRefreshing });
      return loadNext();
    },
  };
}
