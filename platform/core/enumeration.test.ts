import { twoWay } from './enumeration';

test('a number finds its name, the name its number, and both are typed', () => {
  const STATUS = twoWay({ success: 1, sessionExpired: 2 });
  const name: 'sessionExpired' = STATUS[2];
  expect([STATUS.success, name]).toEqual([1, 'sessionExpired']);
});
