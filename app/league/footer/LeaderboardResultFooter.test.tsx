/*
 * Checks how the footer catches up after a lost connection, with the real store and a mocked
 * request. Each test puts a joined league in the store, signals the connection, and then moves
 * fake time forward. The number of requests shows whether retries stop when they should.
 */
import {
  LEADERBOARD_TOURNAMENT_STATE as STATE,
  LEADERBOARD_TOURNAMENT_USER_STATE as USER_STATE,
} from '@app/protocol/lobby/vocabulary';
import { getRequest } from '@app/server/request';
import { rootStore } from '@app/store/rootStore';
import { dataChanged } from '@platform/core/serverData';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { updateTournamentInfo } from '../leagues';
import { LeaderboardResultFooter } from './LeaderboardResultFooter';

jest.mock('@app/server/request');

const league = {
  tournamentId: 1,
  status: STATE.PRE_REGISTER,
  userState: USER_STATE.JOINED,
  matchesLeft: 3,
};
/**
 * `queryByText` returns null for a missing text instead of throwing, so absence can be tested,
 * too.
 */
const hasText = (text: string) => screen.queryByText(text) !== null;
/**
 * The async variant also lets promises settle between timers, which a retry after a failed request
 * needs. `act` applies the resulting renders.
 */
const advance = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** Opens the footer of a league that the player has joined, and returns to it after an absence. */
async function returnToLeague() {
  updateTournamentInfo(league);
  render(
    <Provider store={rootStore}>
      <LeaderboardResultFooter tournamentId={1} showTimer={false} />
    </Provider>,
  );
  expect(hasText('Joined')).toBe(true);
  // Stands for the reconnection: the footer listens to this event and loads the league's details.
  await act(async () => dataChanged('connection'));
}

beforeEach(() => {
  jest.useFakeTimers();
  // Also drops queued answers and the call count, so the tests can't influence each other's
  // totals.
  jest.mocked(getRequest).mockReset();
});

test('after failed requests the games of a league that has started can be played', async () => {
  // The `Once` answers are used first, in order: a timeout, then a status 500, then the league
  // that has started.
  const tournamentInfo = { ...league, status: STATE.LEADERBOARD_STARTED };
  jest
    .mocked(getRequest)
    .mockResolvedValue({ isError: false, data: { data: { tournamentInfo } } })
    .mockResolvedValueOnce({ isError: true, message: 'Timeout' })
    .mockResolvedValueOnce({ isError: true, message: 'Error', isAnswered: true, status: 500 });
  await returnToLeague();
  await advance(2000);
  expect(hasText('Joined')).toBe(true);
  await advance(4000);
  expect(hasText('( 3 games available )')).toBe(true);
  // Ten more minutes without a fourth request prove that retrying ends with the first success.
  await advance(600_000);
  expect(getRequest).toHaveBeenCalledTimes(3);
});

test('a league that the server no longer knows can neither be joined nor played', async () => {
  jest
    .mocked(getRequest)
    .mockResolvedValue({ isError: true, message: 'Not found', isAnswered: true, status: 404 });
  await returnToLeague();
  expect(hasText('Joined')).toBe(false);
  expect(hasText('Go to Lobby')).toBe(true);
  // A 404 is a final answer, unlike the 500 above, so the first request stays the only one.
  await advance(600_000);
  expect(getRequest).toHaveBeenCalledTimes(1);
});
