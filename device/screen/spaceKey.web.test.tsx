/*
 * Runs the space bar listener together with real `Pressable` controls and `moveFocusInto` in one
 * page. After one press for each role, the tab that was rendered last gets the focus back from a
 * dialog and has to refuse what is left of the old press.
 */
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Pressable } from 'react-native';
import { moveFocusInto } from './readerFocus.web';
import './spaceKey.web';

test('the space bar presses each control once, but not with a key press that has closed a dialog', () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  jest.useFakeTimers();
  const page = document.body.appendChild(document.createElement('div'));
  const onPress = jest.fn();
  const press = (control: Element | null, repeat = false) =>
    act(() => {
      const init = { key: ' ', repeat, bubbles: true, cancelable: true };
      control?.dispatchEvent(new KeyboardEvent('keydown', init));
      control?.dispatchEvent(new KeyboardEvent('keyup', init));
    });
  for (const role of ['checkbox', 'radio', 'switch', 'tab'] as const) {
    act(() => createRoot(page).render(<Pressable role={role} onPress={() => onPress(role)} />));
    press(page.querySelector(`[role=${role}]`));
  }
  expect(onPress.mock.calls).toEqual([['checkbox'], ['radio'], ['switch'], ['tab']]);

  const tab = page.querySelector<HTMLElement>('[role=tab]');
  tab?.focus();
  const dialog = document.body.appendChild(document.createElement('div'));
  const returnFocus = moveFocusInto(dialog);
  dialog.remove();
  returnFocus();
  jest.advanceTimersByTime(1);
  expect(document.activeElement).toBe(tab);
  // Refused, because at most 1 ms has passed on the fake clock since the focus returned, less than
  // the 400 ms of `DOUBLE_PRESS_MS`.
  press(tab);
  jest.advanceTimersByTime(1000);
  // Refused even after 1000 ms, since a repeat comes from a key that is still held down.
  press(tab, true);
  expect(onPress).toHaveBeenCalledTimes(4);
  press(tab);
  expect(onPress).toHaveBeenCalledTimes(5);
});
