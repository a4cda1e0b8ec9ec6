/*
 * Fills a log up to its limit of 20,000,000 characters of JSON and checks what remains.
 */
import { RecentLog } from './recentLog';

test('a full log drops its oldest entries, and an entry with a known key replaces the older one', () => {
  const recent = new RecentLog<string>();
  const large = 'x'.repeat(9_000_000);
  recent.add('first', 'a');
  recent.add(large, 'b');
  recent.add(`${large}1`, 'b');
  recent.add('third');
  expect(recent.entries.map(([key, { length }]) => [key, length])).toEqual([
    ['a', 5],
    ['b', 9_000_001],
    ['#3', 5],
  ]);
  recent.add(large);
  // Brings the total to about 27,000,000, so 'a' and 'b' are dropped.
  recent.add(large);
  expect(recent.values.map(({ length }) => length)).toEqual([5, 9_000_000, 9_000_000]);
});
