import { languagesJson } from './languages';

test('a key from outside finds only texts of its section', () => {
  const found = ['guide', 'Guide', 'constructor', undefined].map((key) =>
    languagesJson.findValue('headerTitle', key),
  );
  expect(found).toEqual(['Guide/Help', undefined, undefined, undefined]);
});
