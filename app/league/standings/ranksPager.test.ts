import type { PageRequest, RanksPage } from '@app/server/leagues';
import { itemsOf } from './items';
import { createRanksPager } from './ranksPager';

const PAGE = 3;
const ranksFrom = (first: number, count: number) =>
  Array.from({ length: count }, (_, index) => ({ rank: first + index }));

function openPager() {
  const asked: { request: PageRequest; answer: (page?: RanksPage) => Promise<void> }[] = [];
  const pager = createRanksPager(
    PAGE,
    (request) =>
      new Promise((done) =>
        asked.push({
          request,
          async answer(page) {
            done(page);
            await new Promise(process.nextTick);
          },
        }),
      ),
  );
  const shown = () => pager.ranks.get().leaderboardRanks.map(({ rank }) => rank);
  return { pager, asked, shown };
}

test('each page is asked for once, at the moment that the first one showed', async () => {
  const { pager, asked, shown } = openPager();
  void pager.loadNext();
  void pager.loadNext();
  expect(asked).toHaveLength(1);
  await asked[0]?.answer({ allRanks: ranksFrom(1, PAGE), lastUpdatedTs: 500 });
  void pager.loadNext();
  await asked[1]?.answer({ allRanks: ranksFrom(4, 1), lastUpdatedTs: 900 });
  void pager.loadNext();
  expect(asked.map(({ request }) => request)).toEqual([
    { offset: 1, numberOfEntries: PAGE },
    { offset: 4, numberOfEntries: PAGE, lastRequestTs: 500 },
  ]);
  expect(shown()).toEqual([1, 2, 3, 4]);
});

test('whoever begins again gets no rows of before, and after a failure the first ones too', async () => {
  const { pager, asked, shown } = openPager();
  void pager.loadNext();
  await asked[0]?.answer({ allRanks: ranksFrom(1, PAGE) });
  void pager.loadNext();
  void pager.reload();
  await asked[1]?.answer({ allRanks: ranksFrom(4, PAGE) });
  expect(shown()).toEqual([]);
  await asked[2]?.answer();
  expect(pager.ranks.get()).toMatchObject({ hasFailed: true, isLoading: false });
  void pager.reload();
  await asked[3]?.answer({ allRanks: ranksFrom(1, 2) });
  expect(shown()).toEqual([1, 2]);
});

test.each([
  ['has failed', true],
  ['is on its way', false],
])(
  'a page that %s when the line returns is asked for again, below what is there',
  async (_, hasFailed) => {
    const { pager, asked, shown } = openPager();
    void pager.loadNext();
    await asked[0]?.answer({ allRanks: ranksFrom(1, PAGE) });
    void pager.loadNext();
    if (hasFailed) {
      await asked[1]?.answer();
    }
    void pager.askAgain();
    expect(shown()).toEqual([1, 2, 3]);
    await asked[2]?.answer({ allRanks: ranksFrom(4, 1) });
    await asked[1]?.answer({ allRanks: ranksFrom(4, 1) });
    void pager.askAgain();
    expect(shown()).toEqual([1, 2, 3, 4]);
    expect(asked).toHaveLength(3);
  },
);

test('what was won is shown once the ranks are final, above the entries that fit', async () => {
  const { pager, asked } = openPager();
  void pager.loadNext();
  const page = { allRanks: [], userRanks: ranksFrom(7, 3), userTotalRewards: 250 };
  await asked[0]?.answer({ ...page, leaderboardStatus: 2 });
  const types = (isExpanded: boolean) =>
    itemsOf(pager.ranks.get(), 2, isExpanded).map((item) =>
      item.type === 'PLAYER_ENTRY' ? `${item.playerRank.rank}+${item.showMore ?? ''}` : item.type,
    );
  expect(types(false)).toEqual(['HEADER_VIEW', 'LIST_LABELS', '7+', '8+1', 'TOP_RANKS']);
  void pager.reload();
  await asked[1]?.answer({ ...page, leaderboardStatus: 3 });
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
