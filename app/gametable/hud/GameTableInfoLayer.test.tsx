/*
 * Starts a countdown before each test through the event bus and checks the two ways it can end: by
 * its own timers, or by a new game state from the store.
 */
import { GAME_STATES_ENUM } from '@app/protocol/table/messageTypes';
import { rootStore } from '@app/store/rootStore';
import { updateTable } from '@app/store/table/updateTable';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { GameTableInfoLayer } from './GameTableInfoLayer';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));
jest.useFakeTimers();

const { START_COUNTDOWN } = EM_UI_EVENTS.GAME_TABLE;
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => {
  render(<GameTableInfoLayer />, {
    wrapper: ({ children }) => <Provider store={rootStore}>{children}</Provider>,
  });
  // Emitted after rendering, because the layer subscribes in an effect. The 2500 ms are rounded up
  // to 3 seconds, hence the "3" that the first test expects.
  act(() => uiEventEmitter.emit(START_COUNTDOWN, { startDelay: 2500 }));
});

test('the countdown shows each second and ends with the start of the game', () => {
  for (const second of ['3', '2', '1']) {
    expect(screen.getByText(second)).toBeTruthy();
    wait(1000);
  }
  // The third `wait` has reached 3000 ms, when the last timer closes the layer.
  expect(screen.queryByText('Game starts in')).toBeNull();
  expect(rootStore.getState().gameTable.gameState.gameState).toBe(GAME_STATES_ENUM.RUNNING);
});

test('the countdown closes if a new game state says that the game is running', () => {
  const gameState = { gameState: GAME_STATES_ENUM.RUNNING };
  // The new `gameStateNumber` matters as much as the state, since the layer checks for a running
  // game when that number changes.
  act(() => updateTable('GAME_STATE', { gameState, gameStateNumber: 7 }));
  expect(screen.queryByText('Game starts in')).toBeNull();
});
