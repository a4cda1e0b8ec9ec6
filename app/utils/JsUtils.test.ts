/*
 * Checks the helpers for lists and objects, mainly which element survives when ids repeat and what
 * counts as empty.
 */
import { JsUtils } from './JsUtils';

test('zipArray removes empty elements in rows, but not in columns', () => {
  // The 0 is falsy, so rows drop it. This happens after the split: the first row is left with four
  // elements, and 6 doesn't move up.
  const list = [1, 0, 3, 4, 5, 6, 7];
  expect(JsUtils.zipArray(list, 5, 'column')).toEqual([
    [1, 0, 3, 4, 5],
    [6, 7],
  ]);
  expect(JsUtils.zipArray(list, 5)).toEqual([
    [1, 3, 4, 5],
    [6, 7],
  ]);
});

test('groupArrayByUniqValue keeps the first element for each value', () => {
  const list = [
    { id: 1, name: 'a' },
    { id: 1, name: 'b' },
  ];
  // The list is reversed before it becomes an object, so the first element is written last and
  // wins.
  expect(JsUtils.groupArrayByUniqValue(list, 'id')).toEqual({ 1: { id: 1, name: 'a' } });
});

test('flattenObject turns nested objects into dotted keys, and omits empty ones', () => {
  // List indexes become keys, as in 'a.c.0'. Null is kept as a value, while `e` has no entries
  // that could produce a key.
  expect(JsUtils.flattenObject({ a: { b: 1, c: [5] }, d: null, e: {} })).toEqual({
    'a.b': 1,
    'a.c.0': 5,
    d: null,
  });
});

test('mergeArrays joins lists, removeKeys omits keys, and arrayToMapById keeps the last element of each id', () => {
  const list = [
    { id: 1, name: 'a' },
    { id: 1, name: 'b' },
  ];
  expect(JsUtils.mergeArrays([1, 2], 3, [4])).toEqual([1, 2, 3, 4]);
  expect(JsUtils.removeKeys({ id: 1, name: 'a' }, ['id'])).toEqual({ name: 'a' });
  // `toBe` checks that the map holds the element itself, not a copy.
  expect(JsUtils.arrayToMapById(list, ({ id }) => id).get(1)).toBe(list[1]);
});
