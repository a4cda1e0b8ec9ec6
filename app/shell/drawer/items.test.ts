import { chooseItems, getKycTagDetails } from './items';

test('each build has its own rows', () => {
  const paid = chooseItems(false, false).flat();
  expect(paid).toHaveLength(11);
  expect(chooseItems(false, true).flat()).toEqual(paid.filter((name) => name !== 'chat_support'));
  expect(chooseItems(true, false).flat()).toEqual([
    'my_wallet',
    'missions',
    'refer',
    'tnc',
    'rng_certificate',
    'logout',
  ]);
});

test.each([
  [0, true, 'EARN CASH'],
  [0, false, 'VERIFY'],
  [4, true, 'VERIFIED'],
  [undefined, true, ''],
])('the tag for identity status %s', (status, hasMission, text) => {
  expect(getKycTagDetails(status, hasMission).text).toBe(text);
});
