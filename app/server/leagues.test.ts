/*
 * Drives the league calls against a mocked server and checks what ends up in the real store.
 * `request` starts a call and hands back the function that answers it, so a test can let replies
 * arrive in a different order from their requests.
 */
import { rootStore } from '@app/store/rootStore';
import { DataState } from '@platform/core/sentinels';
import { sendAction } from '@platform/core/store';
import {
  getLeaderboardPlayerDetails,
  getTournamentDetails,
  requestJoinTournamentV2,
} from './leagues';
import { getRequest, postRequest } from './request';
import type { LobbyApiResult } from './result';

jest.mock('./request');

/**
 * Both parts need content, because details with only one of them count as having no prizes.
 */
const PRIZES = { prizeInfo: { first: 500 }, entryAndGamesDetails: { header: ['Entry'] } };
let league = 900;

/**
 * Requests the league's details. The returned function makes the server reply with this status of the
 * league, or makes the request fail if there is none.
 */
function request(prizeInfo: boolean, isRepetition = false) {
  // Replaced as soon as the promise below is created, so each request keeps its own `reply`.
  let reply: (result: LobbyApiResult) => void = () => {};
  jest
    .mocked(getRequest)
    .mockReturnValue(new Promise((done) => (reply = done)) as ReturnType<typeof getRequest>);
  const options = { prizeInfo, isRepetition, source: 'WS_UPDATE' };
  const done = getTournamentDetails({ tournamentId: league, ...options });
  return async (status?: number) => {
    const tournamentInfo = { tournamentId: league, status };
    reply(
      status
        ? {
            isError: false,
            data: { data: { tournamentInfo, ...(prizeInfo && PRIZES) } },
          }
        : { isError: true, message: 'Offline' },
    );
    // Waits until the reply has been written to the store.
    await done;
  };
}

/**
 * Returns the league's status, and 'prizes' if they are loaded, or else the placeholder in their
 * place.
 */
function storedDetails() {
  const { tournamentList, tournamentMeta } = rootStore.getState().leaderboardTournament;
  const meta = tournamentMeta[league];
  return [tournamentList?.[league]?.status, typeof meta === 'object' ? 'prizes' : meta];
}

beforeEach(() => {
  // The store and the guards outlast a test, so each test takes a league that has neither details
  // nor earlier calls.
  league += 1;
});

test('an outdated reply adds missing prizes, but does not replace a newer status', async () => {
  const [withPrizes, newer] = [request(true), request(false)];
  await newer(5);
  // The newer reply has no prizes, so the loading state set by the first request remains.
  expect(storedDetails()).toEqual([5, DataState.Loading]);
  await withPrizes(4);
  expect(storedDetails()).toEqual([5, 'prizes']);
});

test('after a failed request the store keeps its details, or has an error if there are none', async () => {
  await request(true)();
  expect(storedDetails()).toEqual([undefined, DataState.Error]);
  // While the app repeats the request by itself, the screen keeps its error.
  const failRepetition = request(true, true);
  expect(storedDetails()).toEqual([undefined, DataState.Error]);
  await failRepetition();
  // A reply without prizes keeps the error, so that the screen still offers to retry.
  await request(false)(4);
  expect(storedDetails()).toEqual([4, DataState.Error]);
  await request(true)(5);
  // Prizes are loaded by now, so neither the new request nor its failure replaces them.
  await request(true)();
  expect(storedDetails()).toEqual([5, 'prizes']);
});

test('ids with slashes or question marks cannot change the path of a request', () => {
  void getLeaderboardPlayerDetails('../../logout?all=1', '9001/../..');
  // The dots stay as they are, but without a plain slash they are no path segments.
  expect(jest.mocked(getRequest).mock.lastCall?.[0]).toBe(
    'api/leaderboard/gameHistory/tournament/9001%2F..%2F../?userJoinedId=..%2F..%2Flogout%3Fall%3D1',
  );
});

test('requests include the prizes once the store has them, because prizes can change', async () => {
  // The URL can be read without waiting, because the request is made before the first `await`.
  const url = () => jest.mocked(getRequest).mock.lastCall?.[0];
  void getTournamentDetails({ tournamentId: league, source: 'WS_UPDATE' });
  expect(url()).toContain('prizeInfo=false');
  await request(true)(5);
  void getTournamentDetails({ tournamentId: league, source: 'WS_UPDATE' });
  expect(url()).toContain('prizeInfo=true');
});

test('after a join, details that were requested before it do not replace the new entry', async () => {
  const older = request(false);
  const joined = { tournamentId: league, status: 5 };
  jest.mocked(postRequest).mockResolvedValue({ isError: false, data: { data: joined } });
  // The successful join counts as a newer reply than `older`. It doesn't store the league itself,
  // so the next line does.
  await requestJoinTournamentV2(String(league), 30);
  sendAction('UPDATE_LB_TOURNAMENT_DETAIL', { tournamentId: league, tournamentInfo: joined });
  await older(4);
  expect(storedDetails()[0]).toBe(5);
});
