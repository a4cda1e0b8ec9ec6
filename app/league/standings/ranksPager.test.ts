/*
 * Runs the ranks pager against a fake fetch function that records requests and leaves them open
 * until a test replies. This lets the tests overlap requests, answer them late or let them fail,
 * and then compare the requests sent with the ranks kept. The last test passes the pager's state
 * on to itemsOf.
 */
import type { PageRequest, RanksPage } from '@app/server/leagues';
import { itemsOf } from './items';
import { createRanksPager } from './ranksPager';

const PAGE = 3;
const ranksFrom = (first: number, count: number) =>
  Array.from({ length: count }, (_, index) => ({ rank: first + index }));

function openPager() {
  const requests: { request: PageRequest; reply: (page?: RanksPage) => Promise<void> }[] = [];
  const pager = createRanksPager(
    PAGE,
    (request) =>
      new Promise((resolve) =>
        requests.push({
          request,
          // Calling this without a page stands for a failed request. It waits a tick after
          // resolving so that the pager has handled the reply, and sent any follow-up request,
          // before the test goes on.
          async reply(page) {
            resolve(page);
            await new Promise(process.nextTick);
          },
        }),
      ),
  );
  const shownRanks = () => pager.ranks.get().leaderboardRanks.map(({ rank }) => rank);
  return { pager, requests, shownRanks };
}

test('each page is requested once, with the timestamp of the first reply', async () => {
  const { pager, requests, shownRanks } = openPager();
  void pager.loadNext();
  void pager.loadNext();
  expect(requests).toHaveLength(1);
  // Three ranks fill the page, so more may follow, and the next offset is 1 + 3 = 4.
  await requests[0]?.reply({ allRanks: ranksFrom(1, PAGE), lastUpdatedTs: 500 });
  void pager.loadNext();
  // One rank is fewer than PAGE, so this page is the last and the loadNext after it sends nothing.
  // Its timestamp 900 is not used, because only a first page sets the timestamp.
  await requests[1]?.reply({ allRanks: ranksFrom(4, 1), lastUpdatedTs: 900 });
  void pager.loadNext();
  expect(requests.map(({ request }) => request)).toEqual([
    { offset: 1, numberOfEntries: PAGE },
    { offset: 4, numberOfEntries: PAGE, lastRequestTs: 500 },
  ]);
  expect(shownRanks()).toEqual([1, 2, 3, 4]);
});

test('a reload gets the newest ranks, and keeps the old ones until they arrive', async () => {
  const { pager, requests, shownRanks } = openPager();
  void pager.loadNext();
  await requests[0]?.reply({ allRanks: ranksFrom(1, PAGE), lastUpdatedTs: 500 });
  void pager.loadNext();
  void pager.reload();
  // The reload has already replaced this request as the pending one, so ranks 4 to 6 must not show
  // up below.
  await requests[1]?.reply({ allRanks: ranksFrom(4, PAGE) });
  // The failed reload also ends without a request for the next page, because a failed request
  // stays pending for the retry delay. The second reload does not check for that and starts at
  // once.
  await requests[2]?.reply();
  expect(pager.ranks.get()).toMatchObject({ hasFailed: true, isLoading: false });
  expect(shownRanks()).toEqual([1, 2, 3]);
  void pager.reload();
  await requests[3]?.reply({ allRanks: ranksFrom(1, 2) });
  expect(shownRanks()).toEqual([1, 2]);
  expect(requests.slice(2).map(({ request }) => request)).toEqual(
    Array(2).fill({ offset: 1, numberOfEntries: PAGE }),
  );
});

test.each([
  ['is still loading', false],
  ['has failed', true],
])('a reload also loads a next page that %s', async (_, hasFailed) => {
  const { pager, requests, shownRanks } = openPager();
  void pager.loadNext();
  await requests[0]?.reply({ allRanks: ranksFrom(1, PAGE) });
  void pager.loadNext();
  if (hasFailed) {
    await requests[1]?.reply();
  }
  void pager.reload();
  // The reload noted before its own request that page two was missing. This full first page sets
  // the offset back to 4, and the pager then sends requests[3] by itself.
  await requests[2]?.reply({ allRanks: ranksFrom(1, PAGE) });
  await requests[3]?.reply({ allRanks: ranksFrom(4, 1) });
  expect(shownRanks()).toEqual([1, 2, 3, 4]);
});

test("the player's total prize is shown only once the ranks are final", async () => {
  const { pager, requests } = openPager();
  void pager.loadNext();
  const page = { allRanks: [], userRanks: ranksFrom(7, 3), userTotalRewards: 250 };
  await requests[0]?.reply({ ...page, leaderboardStatus: 2 });
  // Writes an entry as its rank, a plus sign and showMore: '8+1' has one more entry hidden behind
  // it, '7+' has no showMore, and '9+0' is the last entry of an expanded list.
  const types = (isExpanded: boolean) =>
    itemsOf(pager.ranks.get(), 2, isExpanded).map((item) =>
      item.type === 'PLAYER_ENTRY' ? `${item.playerRank.rank}+${item.showMore ?? ''}` : item.type,
    );
  expect(types(false)).toEqual(['HEADER_VIEW', 'LIST_LABELS', '7+', '8+1', 'TOP_RANKS']);
  void pager.reload();
  await requests[1]?.reply({ ...page, leaderboardStatus: 3 });
  expect(types(true)).toEqual([
    'USER_WON_VIEW',
    'HEADER_VIEW',
    'LIST_LABELS',
    '7+',
    '8+',
    '9+0',
    'TOP_RANKS',
  ]);
});
