/*
 * Checks the lookups in both directions; the annotation on `name` makes the compiler check the
 * reverse type.
 */
import { twoWay } from './enumeration';

test('twoWay converts names to numbers and numbers to names, with types', () => {
  const STATUS = twoWay({ success: 1, sessionExpired: 2 });
  const name: 'sessionExpired' = STATUS[2];
  expect([STATUS.success, name]).toEqual([1, 'sessionExpired']);
});
