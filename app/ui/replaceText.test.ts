/*
 * Checks the numbers that `splitRuns` gives to bracketed parts, and the malformed texts that give
 * an empty list.
 */
import { splitRuns } from './replaceText';

/**
 * Compares with undefined because 0 is a valid number: the first highlighted part becomes
 * '0:cancelled'.
 */
const partsOf = (text: string) =>
  splitRuns(text).map(({ text: run, marked }) => (marked === undefined ? run : `${marked}:${run}`));

// An empty '[]' yields no run but uses up number 0, so 'second' gets 1.
test.each([
  ['This league has been [cancelled]', ['This league has been ', '0:cancelled']],
  ['[One] of [two] left', ['0:One', ' of ', '1:two', ' left']],
  ['[] and [second]', [' and ', '1:second']],
  ['', []],
  ['[a [b]]', []],
  ['a] b', []],
  ['a [b', []],
])('"%s" is split into %j', (text, runs) => {
  expect(partsOf(text)).toEqual(runs);
});
