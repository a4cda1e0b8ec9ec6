/*
 * Runs the whole end screen against the real store, while server calls, announcements, sound,
 * animations and the footer are mocked. No answer comes from a server: the tests send the store
 * actions that would follow one, move fake time with `advance`, and look for texts on the screen.
 * The store is shared by the tests, so it is reset before each of them.
 */
import { getLeaderboardEndGameRanks, getLeaderboardGamesResult } from '@app/server/leagues';
import { rootStore } from '@app/store/rootStore';
import { announce } from '@device/screen/announce';
import { dataChanged } from '@platform/core/serverData';
import { sendAction } from '@platform/core/store';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import LeaderboardEndGame from './LeaderboardEndGame';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));
jest.mock('@device/screen/announce');
jest.mock('@app/ui/LottieView', () => ({ LottieView: () => null }));
jest.mock('@app/server/leagues');
// Jest lifts these calls above the imports, so a factory has to fetch what it needs itself. The
// text "Play button" is what a test looks for to know that the footer is there.
jest.mock('../footer/ScreenFooter', () => {
  const { Text } = jest.requireActual('react-native');
  return { ScreenFooter: () => <Text>Play button</Text> };
});
// Each method returns the same object, so chains such as `ZoomIn.duration(300).delay(600)` work,
// and a plain View takes the place of the animated one.
jest.mock('react-native-reanimated', () => {
  const entrance = { duration: () => entrance, delay: () => entrance };
  const { View } = jest.requireActual('react-native');
  return { __esModule: true, default: { View }, ZoomIn: entrance };
});
jest.mock('@app/ui/ShimmerView', () => ({ ShimmerView: () => null, Glint: () => null }));

const GAMES = [
  { type: 1, text: '142 pts', bestScore: true },
  { type: 3, text: 'To play' },
];
/**
 * The ranks are not sorted, and the player's own entry, "a", stands in the middle. Its id matches
 * the one in `open`.
 */
const RANKS = [
  { userJoinedId: 'b', rank: 8, userMeta: { name: 'Below' } },
  { userJoinedId: 'a', rank: 7, userMeta: { name: 'Own' }, score: 142 },
  { userJoinedId: 'c', rank: 6, userMeta: { name: 'Above' } },
];
/**
 * The async `act` also lets promises and effects that the timers trigger settle before the test
 * goes on.
 */
const advance = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const hasText = (text: string) => screen.queryByText(text) !== null;

function open() {
  const params = { userJoinedId: 'a', tournamentId: 9001 };
  const props = { route: { params }, navigation: {} as never };
  return render(
    <Provider store={rootStore}>
      <LeaderboardEndGame {...props} />
    </Provider>,
  );
}

// Clearing the mocks forgets their calls, which would otherwise count in the next test. The flag
// is sent after `CLEAR_STORE`, so that the clearing can't undo it.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  rootStore.dispatch({ type: 'CLEAR_STORE' });
  sendAction('UPDATE_RECORD_LB_END_GAME_RANKS', true);
});

test("the screen shows the player's games, then the rank with its neighbours, then the link to the leaderboard", async () => {
  sendAction('UPDATE_END_GAME_LB_RANKS_FROM_WS', RANKS);
  open();
  // The ranks are already in the store here, but nothing is shown of the games until their result
  // arrives.
  expect(hasText('Your Games')).toBe(false);
  act(() => sendAction('FETCH_LB_GAMES_RESULT_SUCCEEDED', GAMES));
  expect(hasText('Your Games')).toBe(true);
  // The two waits, 2900 and then 200 ms, lie on either side of the 3000 ms for which the games are
  // shown alone.
  await advance(2900);
  expect(hasText('Your leaderboard Rank')).toBe(false);
  await advance(200);
  expect(hasText('Own')).toBe(true);
  // At first the player's row stands alone; the neighbours come in a later step.
  expect(hasText('Above')).toBe(false);
  // Advances in parts, because each step has to render before the next one can start.
  for (let second = 0; second < 9; second += 1) {
    await advance(1000);
  }
  expect(hasText('Above')).toBe(true);
  expect(screen.queryByLabelText('View Live Leaderboard')).not.toBeNull();
  // The ranks were there from the start, so no request may go out, although far more than 5 s have
  // passed.
  expect(getLeaderboardEndGameRanks).not.toHaveBeenCalled();
  // `flat` joins the arguments of all calls into one list, so this also checks that there were
  // exactly two announcements and in which order.
  expect(jest.mocked(announce).mock.calls.flat()).toEqual([
    'Game 1: 142 pts, Game 2: To play',
    'Your leaderboard rank: 7',
  ]);
});

test("the screen requests ranks that don't arrive within 5 s, and clears the result when it closes", async () => {
  const view = open();
  // 4900 ms is just before the limit and 5100 ms just after it.
  await advance(4900);
  expect(getLeaderboardEndGameRanks).not.toHaveBeenCalled();
  await advance(200);
  expect(getLeaderboardEndGameRanks).toHaveBeenCalledWith('a');
  view.unmount();
  expect(rootStore.getState().endGameReducer.recordEndGameLeaderboardData).toBe(false);
});

test('after a cancelled first game the player can play again, and waits for no rank', async () => {
  sendAction('FETCH_LB_GAMES_RESULT_SUCCEEDED', [{ type: 3, text: 'To play' }]);
  open();
  await advance(3100);
  expect(hasText('Play button')).toBe(true);
  // The failure arrives after the player could already play again, and must not bring up a retry.
  act(() => sendAction('FETCH_LB_END_GAME_RANKS_FAILED'));
  expect(hasText('Retry')).toBe(false);
});

test('games and ranks that failed to load are requested again when the phone is online', () => {
  open();
  act(() => sendAction('FETCH_LB_GAMES_RESULT_FAILED'));
  act(() => sendAction('FETCH_LB_END_GAME_RANKS_FAILED'));
  // Both failures have to be in the store before this event, since they are what it should make
  // the screen load again.
  act(() => dataChanged('online'));
  expect(getLeaderboardGamesResult).toHaveBeenCalledWith('a');
  expect(getLeaderboardEndGameRanks).toHaveBeenCalledWith('a');
});
