import { moveFocusInto } from './readerFocus.web';

test('a button that gets the focus back ignores the press that has closed the dialog', () => {
  jest.useFakeTimers();
  const play = document.body.appendChild(document.createElement('button'));
  const dialog = document.body.appendChild(document.createElement('div'));
  /** Returns whether the browser may press the button that has the focus. */
  const press = (repeat = false) =>
    play.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', repeat, cancelable: true }));
  play.focus();
  const returnFocus = moveFocusInto(dialog);
  dialog.remove();
  returnFocus();
  jest.advanceTimersByTime(1);
  expect(document.activeElement).toBe(play);

  const isSecondPressAccepted = press();
  jest.advanceTimersByTime(1000);
  expect([isSecondPressAccepted, press(true), press()]).toEqual([false, false, true]);
});
