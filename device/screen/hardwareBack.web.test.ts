import { onHardwareBack } from './hardwareBack';

// Like the framework's text fields, it keeps its keys to itself.
const field = document.body.appendChild(document.createElement('input'));
field.addEventListener('keydown', (event) => event.stopPropagation());

const press = {
  Escape: () => field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true })),
  "the browser's back button": () => window.dispatchEvent(new PopStateEvent('popstate')),
};

test.each(Object.entries(press))('%s asks the newest first and acts once', (_, pressBack) => {
  const asked: string[] = [];
  const screen = onHardwareBack(() => Boolean(asked.push('screen')));
  const hint = onHardwareBack(() => !asked.push('hint'));
  const dialog = onHardwareBack(() => Boolean(asked.push('dialog')));

  pressBack();
  expect(asked).toEqual(['dialog']);

  dialog.remove();
  pressBack();
  expect(asked).toEqual(['dialog', 'hint', 'screen']);

  hint.remove();
  screen.remove();
  pressBack();
  expect(asked).toHaveLength(3);
});
