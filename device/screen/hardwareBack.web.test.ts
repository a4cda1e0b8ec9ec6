/*
 * Checks the order and the removal of back handlers with both triggers: Escape in a field that
 * stops key events, and a `popstate` event on the window.
 */
import { onHardwareBack } from './hardwareBack';

// A text field that stops key events, as those of React Native for the web do.
const field = document.body.appendChild(document.createElement('input'));
field.addEventListener('keydown', (event) => event.stopPropagation());

const press = {
  Escape: () => field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true })),
  "the browser's back button": () => window.dispatchEvent(new PopStateEvent('popstate')),
};

test.each(Object.entries(press))(
  '%s calls the newest handler first, and no further one after a handler returns true',
  (_, pressBack) => {
    const called: string[] = [];
    const screen = onHardwareBack(() => Boolean(called.push('screen')));
    // `push` returns the new length, here at least 1, so `!` makes this handler answer false and
    // pass the press on, while `Boolean` makes the others answer true.
    const hint = onHardwareBack(() => !called.push('hint'));
    const dialog = onHardwareBack(() => Boolean(called.push('dialog')));

    pressBack();
    expect(called).toEqual(['dialog']);

    dialog.remove();
    pressBack();
    expect(called).toEqual(['dialog', 'hint', 'screen']);

    hint.remove();
    screen.remove();
    pressBack();
    expect(called).toHaveLength(3);
  },
);
