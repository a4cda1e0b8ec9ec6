import { shouldSkipUpdate } from './matchStatus';

test.each([
  ['MATCH_FOUND', 2000, 'SEARCHING', true],
  ['MATCH_FOUND', 2001, 'SEARCHING', false],
  ['RESUME_GAME', 0, 'MATCH_FOUND', false],
  ['SEARCHING', 0, 'SEARCHING', false],
] as const)('%s, and after %i ms %s: skipped %s', (status, passed, next, expected) => {
  jest.spyOn(performance, 'now').mockReturnValue(10_000 + passed);
  // The device's clock may jump meanwhile.
  jest.spyOn(Date, 'now').mockReturnValue(0);
  expect(shouldSkipUpdate({ status, time: 10_000 }, next)).toBe(expected);
});
