/*
 * Checks which drawer rows each kind of build gets, and which text the KYC tag shows for a status
 * with and without a KYC mission.
 */
import { chooseItems, getKycTagDetails } from './items';

test('the free and the staging build leave out some rows of the drawer', () => {
  // The groups are flattened, so only the rows and their order count here: 3 + 3 + 4 + 1 = 11.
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
])('the KYC tag for status %s, with a KYC mission: %s, is "%s"', (status, hasMission, text) => {
  expect(getKycTagDetails(status, hasMission).text).toBe(text);
});
