/*
 * Drives the dialog with `NETWORK_MODAL` events and fake time, and checks when it opens, closes
 * and gives up the search. The store is first put into a running search.
 */
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { MATCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { rootStore } from '@app/store/rootStore';
import { announce } from '@device/screen/announce';
import { EM_UI_EVENTS, type UiEventPayloads, uiEventEmitter } from '@platform/core/eventBus';
import { noop, sendAction } from '@platform/core/store';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AfterJoinApiNetworkModal } from './AfterJoinApiNetworkModal';

jest.mock('@device/screen/announce');

/**
 * The latency `p99` marks a slow connection. The dialog treats events without it, such as
 * `CLOSED`, as a lost connection.
 */
const SLOW = { popupVisible: true, from: 'ping', p99: 700, pingThreshold: 600 };
const CLOSED = { popupVisible: true, from: 'close' };

const RECOVERED = { popupVisible: false, from: 'open' };

function renderDialog(losesSeat: boolean): void {
  const searching = { status: MATCH_STATUS.SEARCHING } as BattleMatchStatus;
  sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, searching);
  render(
    <Provider store={rootStore}>
      <AfterJoinApiNetworkModal
        isJoining
        losesSeat={losesSeat}
        onSeatLost={noop}
        onDropSearch={noop}
        showTip
      />
    </Provider>,
  );
}
const emit = (event: UiEventPayloads['NETWORK_MODAL']) =>
  act(() => uiEventEmitter.emit(EM_UI_EVENTS.NETWORK_MODAL, event));
/**
 * Matches only the title shown during the countdown. Once the countdown has ended, the dialog has
 * another title and this returns false.
 */
const isOpen = () => screen.queryByText(/poor internet/) !== null;

test.each([
  ['a slow connection', 'no seat', SLOW, false],
  ['a slow connection', 'a seat', SLOW, true],
  ['a closed connection', 'no seat', CLOSED, true],
] as const)(
  'with %s and %s to lose, the dialog appears only if the match is at risk',
  (_, seat, event, isShown) => {
    renderDialog(seat === 'a seat');
    emit(event);
    expect(isOpen()).toBe(isShown);
  },
);

test('the dialog stays open if the connection is lost again just after it has recovered', () => {
  jest.useFakeTimers();
  renderDialog(false);
  emit(CLOSED);
  emit(RECOVERED);
  act(() => jest.advanceTimersByTime(500));
  // Cancels a hide timer that is still pending from `RECOVERED`, so the dialog must still be there
  // 5 seconds later.
  emit(CLOSED);
  act(() => jest.advanceTimersByTime(5000));
  expect(isOpen()).toBe(true);
  // While the connection is good, this event is repeated.
  for (let i = 0; i < 3; i += 1) {
    // A repeated event must not restart a pending hide timer, or events every 500 ms could keep
    // the dialog open. It has to close within these 1500 ms.
    emit(RECOVERED);
    act(() => jest.advanceTimersByTime(500));
  }
  expect(isOpen()).toBe(false);
  jest.useRealTimers();
});

test('the screen reader says that the open dialog has given up the search', async () => {
  jest.useFakeTimers();
  renderDialog(true);
  emit(CLOSED);
  expect(announce).not.toHaveBeenCalled();
  for (let second = 0; second < 60; second += 1) {
    // Advancing one second per `act` lets React render between the steps, so a countdown that
    // continues from a render can reach its end.
    act(() => jest.advanceTimersByTime(1000));
  }
  // Comparing the whole list of calls also fails if the message is announced twice.
  expect(jest.mocked(announce).mock.calls).toEqual([
    ['No internet! Please connect to internet and try again. Your buy-in will be refunded'],
  ]);
  jest.useRealTimers();
});
