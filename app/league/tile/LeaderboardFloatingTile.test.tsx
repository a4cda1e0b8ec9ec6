import type { LeaderboardInfo } from '@app/protocol/lobby/lobbySchema';
import { getTournamentDetails } from '@app/server/leagues';
import { rootStore } from '@app/store/rootStore';
import { uiEventEmitter } from '@platform/core/eventBus';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { updateTournamentInfo } from '../leagues';
import LeaderboardFloatingTile from './LeaderboardFloatingTile';

jest.mock('@app/server/leagues');
jest.mock('@app/ui/LottieView', () => ({ LottieView: () => null }));
jest.mock('@app/navigation/restrictedRoutes', () => ({ useIsTileHeldBack: () => false }));

const MINUTE = 60_000;
/** Begins and ends so many minutes from now. */
const leagueOf = (tournamentId: number, begins: number, ends: number) =>
  ({
    tournamentId,
    desc: { name: `League ${tournamentId}` },
    scheduleInfo: {
      leaderboardStartTime: String(Date.now() + begins * MINUTE),
      leaderboardEndTime: String(Date.now() + ends * MINUTE),
    },
  }) as LeaderboardInfo;

const tell = (...leagues: LeaderboardInfo[]) =>
  act(async () => uiEventEmitter.emit('LEADERBOARD_FLOATING_TILE', leagues));
const shown = () => screen.queryByLabelText(/^League/)?.props.accessibilityLabel;

beforeAll(() => jest.useFakeTimers());
beforeEach(() => {
  // Until the last tile is long gone.
  jest.advanceTimersByTime(MINUTE);
  jest.mocked(getTournamentDetails).mockImplementation(async ({ tournamentId }) => {
    updateTournamentInfo({ tournamentId, status: 5 });
    return true;
  });
});

async function openTile() {
  render(
    <Provider store={rootStore}>
      <LeaderboardFloatingTile />
    </Provider>,
  );
  await act(async () => {});
}

test('the first league that is not over shows until it ends, and takes the others along', async () => {
  await openTile();
  await tell(leagueOf(1, -60, -1), leagueOf(2, 30, 60), leagueOf(3, -5, 1), leagueOf(4, -5, 1));
  expect(shown()).toBe('League 3');
  await act(async () => jest.advanceTimersByTime(MINUTE + 500));
  expect(screen.queryByText('Ended')).not.toBeNull();
  await act(async () => jest.advanceTimersByTime(1500));
  expect(shown()).toBeUndefined();
});

test('a league without games left for the player goes away', async () => {
  // Before the tile's code has come.
  await tell(leagueOf(5, -5, 20));
  await openTile();
  expect(shown()).toBe('League 5');
  act(() => updateTournamentInfo({ tournamentId: 5, matchesLeft: 0 }));
  expect(shown()).toBeUndefined();
});
