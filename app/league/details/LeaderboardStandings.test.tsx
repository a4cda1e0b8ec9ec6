/*
 * Puts a league into the real store, renders its standings as the selected page and checks the
 * message for a cancelled league and for one that nobody has played.
 */
import {
  LEADERBOARD_TOURNAMENT_STATE,
  LEADERBOARD_TOURNAMENT_USER_STATE,
  LeaderboardStatus,
} from '@app/protocol/lobby/vocabulary';
import { getLeaderboardRanks } from '@app/server/leagues';
import { rootStore } from '@app/store/rootStore';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { updateTournamentInfo } from '../leagues';
import { LeaderboardStandings } from './LeaderboardStandings';

// Without a mocked result, the server functions return undefined.
jest.mock('@app/config/analytics');
jest.mock('@app/server/leagues');

const { LEADERBOARD_CANCELED, SETTLEMENT_ENDED } = LEADERBOARD_TOURNAMENT_STATE;
const { IDLE, JOINED } = LEADERBOARD_TOURNAMENT_USER_STATE;

/**
 * Stores the league before rendering, so that the first render already has its status. The store
 * and the id are shared by the tests, so each one passes the fields that it depends on.
 */
async function open(league: Parameters<typeof updateTournamentInfo>[0]) {
  updateTournamentInfo({ tournamentId: 1, ...league });
  render(
    <Provider store={rootStore}>
      <LeaderboardStandings tournamentId={1} isShown />
    </Provider>,
  );
  // Lets settled promises update the components before the test looks for texts.
  await act(async () => {});
}

// Both cases have a fee of 30, so the user state alone decides about the refund.
test.each([
  ['promises a refund to a player who has joined', JOINED, true],
  ['promises no refund to a player who has not joined', IDLE, false],
])('a cancelled league %s', async (_, userState, isRefunded) => {
  await open({ status: LEADERBOARD_CANCELED, currentEntryFee: 30, userState });
  expect(screen.queryByText('Your entry fee will be refunded') !== null).toBe(isRefunded);
});

test('a league that is over and that nobody has played says so', async () => {
  const page = { leaderboardStatus: LeaderboardStatus.Completed };
  jest.mocked(getLeaderboardRanks).mockResolvedValue(page as never);
  await open({ status: SETTLEMENT_ENDED, isLeaderboardUnlocked: true });
  expect(screen.queryByText('Nobody has played in this league')).not.toBeNull();
});
