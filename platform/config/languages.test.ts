/*
 * Checks `findValue` with a valid key, wrong case, a name inherited from `Object.prototype`, and
 * no key.
 */
import { languagesJson } from './languages';

test('findValue returns only texts that the section itself has', () => {
  const found = ['guide', 'Guide', 'constructor', undefined].map((key) =>
    languagesJson.findValue('headerTitle', key),
  );
  expect(found).toEqual(['Guide/Help', undefined, undefined, undefined]);
});
