/*
 * Runs `applyDiff` and `roughSizeOfObject` on small literals whose results can be worked out by
 * hand.
 */
import { JsonUtils } from './JsonUtils';

test('applyDiff changes only a copy, and rejects paths outside the document', () => {
  const base = { layers: [{ at: 1 }, { at: 2 }], name: 'a' };
  const changes = [{ path: ['layers', 1, 'at'], value: 5 }, { path: ['name'] }];
  expect(JsonUtils.applyDiff(base, changes)).toEqual({ layers: [{ at: 1 }, { at: 5 }] });
  expect(base.layers[1]).toEqual({ at: 2 });
  for (const path of [
    ['layers', 7, 'at'],
    ['__proto__', 'at'],
    ['constructor', 'at'],
    ['__proto__'],
  ]) {
    expect(() => JsonUtils.applyDiff(base, [{ path, value: 1 }])).toThrow('no path');
  }
});

test('roughSizeOfObject counts an object once, even if it occurs twice', () => {
  const name = { text: 'four', isOn: true };
  // The text gives 2 * 4 = 8, the boolean 4 and the number 8. Keys and null add nothing.
  expect(JsonUtils.roughSizeOfObject({ a: name, b: name, c: [1, null] })).toBe(20);
});
