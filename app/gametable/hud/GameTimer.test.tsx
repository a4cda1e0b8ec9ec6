/*
 * Checks the game clock and the toast about final turns together, using the app's root store.
 * `setVariables` puts server variables into the store; `GameTimer` reacts with toast events, and
 * `TableNotices`, rendered beside it, displays them. Fake timers keep delays from elapsing during
 * a test.
 */
import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { rootStore } from '@app/store/rootStore';
import { updateTable } from '@app/store/table/updateTable';
import { DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { GameTimer } from './GameTimer';
import { TableNotices } from './TableNotices';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));
jest.useFakeTimers();

/**
 * `act` makes React finish its renders and effects before the next assertion.
 */
const setVariables = (servVars: Record<string, string>) =>
  act(() =>
    updateTable('GAME_STATE_SERV_VARS_UPDATE', {
      gameState: { servVars },
      gameTimer: { timeElapsed: 0 },
    }),
  );

beforeEach(() => {
  render(
    <Provider store={rootStore}>
      <GameTimer />
      <TableNotices hasToolTips={false} />
    </Provider>,
  );
});

// The end jumps from 90 s to 40 s ahead, so the clock never passes through the limit of 61.
test('the clock is red in the last minute, even if it has skipped the seconds before', () => {
  const red = { color: DEFAULT_LOBBY_THEME.gameTable.game_timer.red_timer };
  const endsIn = (seconds: number) =>
    setVariables({ gameTimerEndTs: String(TimeSyncUtil.getCurrentTime() + seconds * 1000) });
  endsIn(90);
  expect(screen.getByText('Time Left')).not.toHaveStyle(red);
  endsIn(40);
  expect(screen.getByText('Time Left')).toHaveStyle(red);
});

// No timer is advanced here, so the toast goes away because the list is empty and not because its
// 3 s are over.
test('the toast about final turns disappears with the last final turn', () => {
  setVariables({ playersListFinalTurn: '7' });
  expect(screen.getByText(/^Final Turn for/)).toBeTruthy();
  setVariables({ playersListFinalTurn: '' });
  expect(screen.queryByText(/^Final Turn for/)).toBeNull();
});
