/*
 * Checks what the dialog about a cancelled match announces, and when its countdown leads to
 * another search. The tests put the fee paid and the fee in the battle list into the real store,
 * while navigation, server and app state are mocked. A started search is therefore visible as a
 * call of resetToScreen.
 */
import { resetToScreen } from '@app/navigation/actions';
import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { LOBBY_ACTIONS, MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { announce } from '@device/screen/announce';
import { sendAction } from '@platform/core/store';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import MatchCancelled from './MatchCancelled';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));
jest.mock('@app/gametable/protocol/battleLogUpload', () => ({ uploadFilesToServer: jest.fn() }));
jest.mock('@app/navigation/actions');
jest.mock('@app/server/battles');
jest.mock('@device/dialogs/toast');
jest.mock('@device/screen/announce');
jest.mock('@device/phone/appState');
const { leaveApp, returnToApp } = jest.requireMock('@device/phone/appState');

test('the screen reader says once that another search is about to start, and how to stop it', () => {
  render(<MatchCancelled info={{}} onClose={() => {}} />);
  expect(jest.mocked(announce).mock.calls).toEqual([
    ['Match cancelled. Re-matching in 5 seconds, go back to stop'],
  ]);
});

test('the next search starts after the countdown, but not after an absence or for a new fee', async () => {
  jest.useFakeTimers();
  // The string '5002' in the game state finds the numeric battleID 5002, because the dialog looks
  // the fee up by templateId in the store's battle list.
  const setFee = (entryValue: number) =>
    sendAction(LOBBY_ACTIONS.UPDATE_BATTLE_TILES, [{ battleID: 5002, entryValue } as BattleTile]);
  const game = { battleTemplate: { templateId: '5002', entryFee: 10 } } as BattleMatchStatus;
  sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, game);
  // Each row has the absence in ms, the fee after 2 s and the expected number of searches. An hour
  // away gives 0, a fee that rises from 10 to 20 gives 0, and an unchanged fee gives 1.
  for (const [absence, newFee, searches] of [
    [3_600_000, 10, 0],
    [0, 20, 0],
    [0, 10, 1],
  ] as const) {
    setFee(10);
    jest.mocked(resetToScreen).mockClear();
    const onClose = jest.fn();
    const { unmount } = render(<MatchCancelled info={{}} onClose={onClose} />);
    await act(() => jest.advanceTimersByTimeAsync(2000));
    setFee(newFee);
    if (absence) {
      // Phones stop all timers in the background.
      leaveApp();
      jest.setSystemTime(Date.now() + absence);
      returnToApp();
      // The first tap after the return may be faster than the next timer.
      fireEvent.press(screen.getByLabelText('Re-match now'));
    }
    // Ten more seconds are enough for the rest of the countdown and for the zero-delay timer that
    // opens the search.
    for (let second = 0; second < 10; second += 1) {
      await act(() => jest.advanceTimersByTimeAsync(1000));
    }
    expect(resetToScreen).toHaveBeenCalledTimes(searches);
    expect(onClose).toHaveBeenCalled();
    unmount();
  }
});
