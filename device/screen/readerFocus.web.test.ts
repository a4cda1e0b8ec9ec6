import { moveFocusInto } from './readerFocus.web';

const add = (tag: string, parent: Element = document.body) =>
  parent.appendChild(document.createElement(tag));

test('the focus returns to the button that opened a dialog, even after an exit animation or a second dialog', () => {
  jest.useFakeTimers();
  const play = add('button');
  play.focus();
  const [loader, dialog] = [add('div'), add('div')];
  const closeLoader = moveFocusInto(loader);
  loader.remove();
  closeLoader();
  const closeDialog = moveFocusInto(dialog);
  const ok = add('button', dialog);
  ok.focus();
  // The animation moves the content into a copy of the dialog, and React focuses the button again.
  add('div').append(ok);
  dialog.remove();
  ok.focus();
  closeDialog();
  jest.advanceTimersByTime(1);
  expect(document.activeElement).toBe(play);
});

test('a button that gets the focus back ignores the press that has closed the dialog', () => {
  jest.useFakeTimers();
  const play = add('button');
  const dialog = add('div');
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
