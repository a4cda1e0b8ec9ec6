import { rootStore } from '@app/store/rootStore';
import { DataState } from '@platform/core/sentinels';
import { getLeaderboardPlayerDetails, getTournamentDetails } from './leagues';
import { getRequest } from './request';
import type { LobbyApiResult } from './result';

jest.mock('./request');

const PRIZES = { prizeInfo: { first: 500 }, entryAndGamesDetails: { header: ['Entry'] } };
let league = 900;

/** A call whose answer comes when the test says so. */
function ask(prizeInfo: boolean) {
  let answer: (result: LobbyApiResult) => void = () => {};
  jest
    .mocked(getRequest)
    .mockReturnValue(new Promise((done) => (answer = done)) as ReturnType<typeof getRequest>);
  const done = getTournamentDetails({ tournamentId: league, source: 'WS_UPDATE', prizeInfo });
  return async (status?: number) => {
    const tournamentInfo = { tournamentId: league, status };
    answer(
      status
        ? {
            isError: false,
            data: { data: { tournamentInfo, ...(prizeInfo && PRIZES) } },
          }
        : { isError: true, message: 'Offline' },
    );
    await done;
  };
}

function seen() {
  const { tournamentList, tournamentMeta } = rootStore.getState().leaderboardTournament;
  const meta = tournamentMeta[league];
  return [tournamentList?.[league]?.status, typeof meta === 'object' ? 'prizes' : meta];
}

beforeEach(() => {
  league += 1;
});

test('an overtaken answer brings the prizes that are missing, and no old status', async () => {
  const [withPrizes, newer] = [ask(true), ask(false)];
  await newer(5);
  expect(seen()).toEqual([5, DataState.Loading]);
  await withPrizes(4);
  expect(seen()).toEqual([5, 'prizes']);
});

test('a failure leaves what is there, and says so when nothing is', async () => {
  await ask(true)();
  expect(seen()).toEqual([undefined, DataState.Error]);
  // News of the league bring no prizes: whoever looks at them can still ask again.
  await ask(false)(4);
  expect(seen()).toEqual([4, DataState.Error]);
  await ask(true)(5);
  await ask(true)();
  expect(seen()).toEqual([5, 'prizes']);
});

test('ids that a link brings stay in their place of the address', () => {
  void getLeaderboardPlayerDetails('../../logout?all=1', '9001/../..');
  expect(jest.mocked(getRequest).mock.lastCall?.[0]).toBe(
    'api/leaderboard/gameHistory/tournament/9001%2F..%2F../?userJoinedId=..%2F..%2Flogout%3Fall%3D1',
  );
});
