/*
 * Checks `statusesOf` and `sortOptions` together, from the server's method names to the order of
 * the list.
 */
import { sortOptions, statusesOf } from './serviceStatus';

const option = (componentKey: 'aadhar' | 'voter' | 'drivingLicense') => ({
  componentKey,
  text: componentKey,
});
const options = [option('aadhar'), option('voter'), option('drivingLicense')];

test('documents are sorted by status, and those without a known status are left out', () => {
  const mapping = { AADHAAR: 'aadhar', VOTER: 'voter', DL: 'drivingLicense' } as const;
  const sortedTexts = (...methods: [string, string][]) =>
    sortOptions(
      options,
      statusesOf(
        methods.map(([method, status]) => ({ method, status })),
        mapping,
      ),
    ).map(({ text }) => text);
  expect(sortedTexts(['AADHAAR', 'DOWN'], ['VOTER', 'FLUCTUATING'], ['DL', 'UP'])).toEqual([
    'drivingLicense',
    'voter',
    'aadhar',
  ]);
  // Only the voter entry survives: "PASSPORT" has no mapping, "ASLEEP" is none of the three sorted
  // statuses, and the Aadhaar option got no status at all.
  expect(sortedTexts(['VOTER', 'UP'], ['PASSPORT', 'UP'], ['DL', 'ASLEEP'])).toEqual(['voter']);
});
