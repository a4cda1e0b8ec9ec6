/*
 * Checks the text for time limits, the checkbox for WhatsApp messages and the tap on a battle
 * card. The checkbox test replaces the lobby connection and the clock, then triggers the
 * connection event by hand. The card test works on the real store, so it puts a tile in first and
 * closes the dialog at the end.
 */
import { BattleInfo } from '@app/battles/cards/BattleInfo';
import { startPress } from '@app/battles/join/latestPress';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { asyncStorageStore } from '@app/store/asyncStorageStore';
import { updateDialogAction } from '@app/store/dialogs';
import { lobbyHolder } from '@app/store/lobbyConnection';
import { rootStore } from '@app/store/rootStore';
import { dataChanged } from '@platform/core/serverData';
import { sendAction } from '@platform/core/store';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { CommsCheckbox } from './CommsCheckbox';
import { secondsToText } from './secondsToText';

// Renders nothing in place of the button, so the card test runs without the code for joining.
jest.mock('@app/battles/join/PlayButton', () => ({ PlayButton: () => null }));

// The pair 60 and 61 marks the edge of rounding up: one second more than a minute already counts
// as two.
test.each([
  [1, '1 seconds'],
  [45, '45 seconds'],
  [60, '1 minute'],
  [61, '2 minutes'],
  [121, '3 minutes'],
])('a time limit of %i seconds is shown as "%s"', (seconds, text) =>
  expect(secondsToText(seconds)).toBe(text),
);

test('a double press on the WhatsApp checkbox changes the setting once, also on a bad connection', () => {
  const sendMessage = jest.fn();
  lobbyHolder.lobbyConnection = { sendMessage } as never;
  const now = jest.spyOn(performance, 'now');
  // Sets the clock before each press. The press at 1100 comes 100 ms after the first and is
  // ignored; the one at 1400 counts again.
  const press = (time: number) => {
    now.mockReturnValue(time);
    fireEvent.press(screen.getByRole('checkbox'));
  };
  render(<CommsCheckbox />);
  press(1000);
  press(1100);
  expect(sendMessage.mock.calls).toEqual([[17, { commsActive: false }]]);
  expect(asyncStorageStore.RaraZorvakUpdatesEnabled).toBe(false);
  press(1400);
  expect(sendMessage).toHaveBeenLastCalledWith(17, { commsActive: true });

  // The first event repeats the last choice. The second adds no message, because the choice is
  // forgotten once it has been repeated.
  sendMessage.mockClear();
  dataChanged('connection');
  dataChanged('connection');
  expect(sendMessage.mock.calls).toEqual([[17, { commsActive: true }]]);
});

test('a tap on the card in the confirmation of a contest does not cancel the press on Play', () => {
  const tile = { battleID: 5202, battleType: 1, winnerCount: 1, tags: [], prizeBreakup: [] };
  sendAction(LOBBY_ACTIONS.UPDATE_BATTLE_TILES, [tile] as never);
  render(
    <Provider store={rootStore}>
      <BattleInfo battleId={5202} />
    </Provider>,
  );
  fireEvent.press(screen.getByText('Prize Pool'));
  const { modal } = rootStore.getState();
  expect(modal.name).toBe('CONTEST_CONFIRMATION');
  // Stands for a press on Play; isLatest tells whether a later press has replaced it.
  const isLatest = startPress();
  fireEvent.press(screen.getByText('Prize Pool'));
  expect([isLatest(), rootStore.getState().modal]).toEqual([true, modal]);
  updateDialogAction('NONE');
});
