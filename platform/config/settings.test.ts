/*
 * Checks how server values are merged into built-in defaults. The first table covers plain fields,
 * the second covers parts marked with `optional`, and the last test covers the reader that keeps
 * its merged result.
 */
import { mergeWithDefaults, optional, settingsReader } from './settings';

const builtIn = {
  title: 'Hello',
  delay: 1000,
  isOn: true,
  routes: ['Home'],
  texts: { loading: 'Wait', done: 'Ready' },
};

// The text '250' becomes the number 250, while ' ' is blank after trimming and leaves `delay` at
// 1000. One null item rejects the list, but an empty list passes.
test.each([
  [undefined, {}],
  ['', {}],
  [
    { title: null, delay: 0, isOn: false, texts: { done: '' } },
    { delay: 0, isOn: false, texts: { loading: 'Wait', done: '' } },
  ],
  [{ title: 5, delay: 'soon', isOn: 'yes', routes: {}, texts: ['Wait'] }, {}],
  [{ routes: ['Home', null] }, {}],
  [
    { delay: '250', routes: [] },
    { delay: 250, routes: [] },
  ],
  [{ delay: ' ', more: 1 }, { more: 1 }],
])('the server value %j changes only valid fields of the defaults', (sent, changes) => {
  expect(mergeWithDefaults(sent, builtIn)).toEqual({ ...builtIn, ...changes });
});

const hints = { runs: 3, onTurn: optional({ isShown: true, turn: { id: 1 } }) };

test.each([
  [undefined, hints],
  [{ hints: {} }, { runs: 3 }],
  [{ hints: { onTurn: {} } }, { runs: 3, onTurn: {} }],
  [
    { hints: { onTurn: { isShown: 'yes', turn: { id: '2' } } } },
    { runs: 3, onTurn: { turn: { id: 2 } } },
  ],
])('optional fields that are missing in %j are switched off', (sent, expected) => {
  // `toEqual` ignores undefined properties, so a merged `onTurn: undefined` matches an expected
  // object without `onTurn`.
  expect(mergeWithDefaults(sent, { hints })).toEqual({ hints: expected });
});

test('settingsReader returns the same object until the server value changes', () => {
  let sent = { title: 'One' };
  const read = settingsReader(builtIn, () => sent);
  expect(read()).toBe(read());
  // Needs a new object, because the reader compares by identity and wouldn't notice a changed
  // title in the old one.
  sent = { title: 'Two' };
  expect(read().title).toBe('Two');
});
