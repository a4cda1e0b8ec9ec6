import { asyncStorageStore } from '@app/store/asyncStorageStore';
import { lobbyHolder } from '@app/store/lobbyConnection';
import { dataChanged } from '@platform/core/serverData';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CommsCheckbox } from './CommsCheckbox';
import { secondsToText } from './secondsToText';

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

  sendMessage.mockClear();
  dataChanged('connection');
  dataChanged('connection');
  expect(sendMessage.mock.calls).toEqual([[17, { commsActive: true }]]);
});
