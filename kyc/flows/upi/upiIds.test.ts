import { suggestionsFor, withHandle } from './upiIds';

test.each([
  ['arjun', '@upi', 'arjun@upi'],
  ['arjun@okb', '@upi', 'arjun@upi'],
  ['arjun@a@b', '@upi', 'arjun@upi'],
])('%s with %s', (typed, handle, whole) => expect(withHandle(typed, handle)).toBe(whole));

test.each([
  ['arjun', []],
  ['arjun@', ['arjun@okbank', 'arjun@okay', 'arjun@upi']],
  ['arjun@ok', ['arjun@okbank', 'arjun@okay']],
  ['arjun@upi', []],
])('for %s it suggests %p', (typed, suggestions) =>
  expect(suggestionsFor(typed, ['@okbank', '@okay', '@upi'])).toEqual(suggestions),
);
