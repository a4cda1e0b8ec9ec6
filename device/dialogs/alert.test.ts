/*
 * Follows the alert queue of alert.ts from the background to the last answer, with the system's
 * alert replaced by a spy.
 */
import { Alert, AppState } from 'react-native';
import { onAppState } from '../phone/appState';
import { showAlert } from './alert';
import { openWindowCount } from './openWindowCount';

jest.mock('../phone/appState', () => ({ onAppState: jest.fn() }));

test('an alert waits until the app is in the foreground and the previous alert has closed', () => {
  const show = jest.spyOn(Alert, 'alert').mockReturnValue();
  const titles = () => show.mock.calls.map(([title]) => title);
  const answer = () => show.mock.lastCall?.[2]?.[0]?.onPress?.();
  const onPress = jest.fn();
  AppState.currentState = 'background';
  showAlert({ title: 'Seat taken', buttons: [{ text: 'OK', onPress }] });
  // The second identical question is dropped, so two alerts are counted rather than three.
  for (const _press of ['first', 'second']) {
    showAlert({ title: 'Exit?', buttons: [{ text: 'Leave' }] });
  }
  expect([titles(), openWindowCount.get().count]).toEqual([[], 2]);

  AppState.currentState = 'active';
  // Calls the listener that alert.ts registered when it was imported.
  jest.mocked(onAppState).mock.lastCall?.[0]('active');
  expect(titles()).toEqual(['Seat taken']);
  // Answering the first alert shows the next one at once.
  answer();
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(titles()).toEqual(['Seat taken', 'Exit?']);
  answer();
  expect(openWindowCount.get().count).toBe(0);
});
