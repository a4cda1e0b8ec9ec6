/*
 * Checks how a typed id is joined with a handle and which complete ids are suggested.
 */
import { suggestionsFor, withHandle } from './upiIds';

// The name ends at the first "@", so everything after it is replaced, even a second "@".
test.each([
  ['arjun', '@upi', 'arjun@upi'],
  ['arjun@okb', '@upi', 'arjun@upi'],
  ['arjun@a@b', '@upi', 'arjun@upi'],
])('"%s" with the handle "%s" becomes "%s"', (typed, handle, whole) =>
  expect(withHandle(typed, handle)).toBe(whole),
);

// An id that is already complete isn't suggested again.
test.each([
  ['arjun', []],
  ['arjun@', ['arjun@okbank', 'arjun@okay', 'arjun@upi']],
  ['arjun@ok', ['arjun@okbank', 'arjun@okay']],
  ['arjun@upi', []],
])('for the typed text "%s" the suggestions are %p', (typed, suggestions) =>
  expect(suggestionsFor(typed, ['@okbank', '@okay', '@upi'])).toEqual(suggestions),
);
