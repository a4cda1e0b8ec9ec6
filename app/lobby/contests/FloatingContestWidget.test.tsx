/*
 * Tests when the floating contest tile appears, hides and gives up its promotion. The tests drive
 * the real store and the event bus with fake timers, and then look at the screen, the promoted id
 * in the store and the messages sent over a mocked connection. Store and timers are shared between
 * the tests, so `beforeEach` has to bring both back to a known state.
 */
import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import { CONTEST_STATUS, CONTEST_TYPE, MessageType } from '@app/protocol/lobby/vocabulary';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { lobbyHolder } from '@app/store/lobbyConnection';
import { rootStore } from '@app/store/rootStore';
import { useQueuedTile } from '@platform/core/dialogQueue';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { sendAction } from '@platform/core/store';
import { PopupProvider } from '@platform/ui/popups';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import FloatingContestWidget from './FloatingContestWidget';

jest.mock('@app/battles/join/PlayButton', () => ({ PlayButton: () => null }));
jest.mock('@app/ui/LottieView', () => ({ LottieView: () => null }));
// The widget starts on the lobby screen. Later changes of screen come from `goTo`.
jest.mock('@platform/core/navigation', () => ({ currentRoute: () => 'Lobby' }));
jest.mock('@device/phone/vibration');

const INSTANT = '5202';
const POOL = '5201';
const sendMessage = jest.fn();

/**
 * Holds just the fields that these tests need, hence the cast. The prize of 1500 is what the tests
 * look for as "₹1,500".
 */
const tile = (battleID: string, type: number, endTime = 0): BattleTile =>
  ({
    battleID: Number(battleID),
    battleType: 1,
    numberOfPlayers: 2,
    winnerCount: 1,
    winnerPrizeAmount: 1500,
    entryValue: 20,
    tags: [],
    prizeBreakup: [],
    contestDetails: {
      type,
      status: CONTEST_STATUS.CREATED,
      startTime: '0',
      endTime: String(endTime),
    },
  }) as unknown as BattleTile;

/**
 * A `value` that isn't empty marks a player as waiting for this contest.
 */
const status = (templateId: string) => ({
  [templateId]: { templateId, field: 'status', value: 'Instant Match', displayTime: 60 },
});
const promote = (templateId: string) =>
  act(() => sendAction(LOBBY_ACTIONS.SET_TEMPLATE_ID_FOR_WIDGET, templateId));
const goTo = (route: string) =>
  act(() => uiEventEmitter.emit(EM_UI_EVENTS.SCREEN_CHANGE, { screen: route, isGameTable: false }));
const promotedContest = () => rootStore.getState().cashGame.activeTemplateIdForWidget;
/**
 * Counts every message on the mocked connection. The first test checks that these are
 * `CONTEST_FLOATING_TILE_SEEN`.
 */
const timesSeen = () => sendMessage.mock.calls.length;

/** Time for which the contest can be joined. */
const JOIN_WINDOW_MS = 60_000;
/** Pause between two tiles. */
const TILE_PAUSE_MS = 5000;
/**
 * Moves the fake clock along with the timers, so the end time of a contest can pass as well.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/**
 * Takes a place in the tile queue under 'league' without drawing anything. Unmounting it frees the
 * place.
 */
function LeagueTile() {
  useQueuedTile('league');
  return null;
}
const lobby = ({ hasLeague = false } = {}) => (
  <Provider store={rootStore}>
    <PopupProvider>
      {hasLeague && <LeagueTile />}
      <FloatingContestWidget />
    </PopupProvider>
  </Provider>
);

beforeAll(() => jest.useFakeTimers());
beforeEach(() => {
  // Lets a pause left by the tile of the previous test run out. Otherwise the first tile of the
  // next test could come late.
  wait(TILE_PAUSE_MS);
  sendMessage.mockClear();
  lobbyHolder.lobbyConnection = { sendMessage } as never;
  sendAction(LOBBY_ACTIONS.SET_TEMPLATE_ID_FOR_WIDGET, '');
  // Sent anew for each test, because the end of the pooling contest is counted from the current
  // fake time.
  sendAction('FETCH_GAME_DETAIL_SUCCEEDED', {
    battleTileList: [
      tile(INSTANT, CONTEST_TYPE.INSTANT),
      tile(POOL, CONTEST_TYPE.POOLING, Date.now() + JOIN_WINDOW_MS),
    ],
  } as never);
});
afterAll(() => jest.useRealTimers());

test('the instant match tile is visible while another player waits, except on the search screen', () => {
  render(lobby());
  promote(INSTANT);
  // Promotion alone isn't enough for an instant contest. Somebody has to be waiting.
  expect(screen.queryByText('Available')).toBeNull();
  act(() => sendAction(LOBBY_ACTIONS.UPDATE_TEMPLATE_STATUS, status(INSTANT)));
  expect(screen.getByText('Available')).toBeTruthy();
  expect(sendMessage.mock.calls).toEqual([[MessageType.CONTEST_FLOATING_TILE_SEEN]]);
  goTo('GameSearch');
  expect(screen.queryByText('Available')).toBeNull();
  // The search screen hides the tile but leaves the promotion in place, so the tile is back at
  // once in the lobby and counts as seen a second time.
  expect(promotedContest()).toBe(INSTANT);
  goTo('Lobby');
  expect(timesSeen()).toBe(2);
  act(() => sendAction(LOBBY_ACTIONS.REMOVE_TEMPLATE_STATUS, INSTANT));
  expect(promotedContest()).toBe('');
});

test('the contest tile disappears when it is closed or the contest is over, and the next one follows after 5 s', () => {
  // The server has promoted the contest before the code of the tile was loaded.
  promote(POOL);
  render(lobby());
  expect(screen.getByText('₹1,500')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('Close the contest'));
  expect(promotedContest()).toBe('');
  promote(POOL);
  // Stops at 4 s, just short of the pause. The next second completes the 5 s and brings the tile.
  wait(TILE_PAUSE_MS - 1000);
  expect(timesSeen()).toBe(1);
  wait(1000);
  expect(timesSeen()).toBe(2);
  // The clock is now at 65 s after the start, past the end of the contest at 60 s.
  wait(JOIN_WINDOW_MS);
  expect(promotedContest()).toBe('');
  // Promoting the finished contest again shows no tile, yet its id stays in the store.
  promote(POOL);
  wait(TILE_PAUSE_MS);
  expect(timesSeen()).toBe(2);
  expect(promotedContest()).toBe(POOL);
});

test('a contest that is not open yet stays promoted when it replaces another one', () => {
  render(lobby());
  promote(POOL);
  promote(INSTANT);
  // Nobody is waiting yet, so there is no tile to show, but the promotion must survive until the
  // status arrives.
  expect(promotedContest()).toBe(INSTANT);
  act(() => sendAction(LOBBY_ACTIONS.UPDATE_TEMPLATE_STATUS, status(INSTANT)));
  wait(TILE_PAUSE_MS);
  expect(screen.getByText('Available')).toBeTruthy();
});

test('the contest tile waits until 5 s after the league tile has closed', () => {
  render(lobby({ hasLeague: true }));
  promote(INSTANT);
  act(() => sendAction(LOBBY_ACTIONS.UPDATE_TEMPLATE_STATUS, status(INSTANT)));
  // Leaving the lobby and coming back must not let the contest tile overtake the league tile.
  goTo('GameSearch');
  goTo('Lobby');
  expect(timesSeen()).toBe(0);
  // Renders without the league tile, which unmounts it. The pause starts here, so the count is
  // still 0 right afterwards.
  screen.rerender(lobby());
  expect(timesSeen()).toBe(0);
  wait(TILE_PAUSE_MS);
  expect(timesSeen()).toBe(1);
});
