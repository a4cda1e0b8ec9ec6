import { groupDigits, sortOptions, statusesOf } from './serviceStatus';

const option = (componentKey: 'aadhar' | 'voter' | 'drivingLicense') => ({
  componentKey,
  text: componentKey,
});
const options = [option('aadhar'), option('voter'), option('drivingLicense')];

test('what works stands first, and what nobody knows of not at all', () => {
  const mapping = { AADHAAR: 'aadhar', VOTER: 'voter', DL: 'drivingLicense' } as const;
  const listed = (...methods: [string, string][]) =>
    sortOptions(
      options,
      statusesOf(
        methods.map(([method, status]) => ({ method, status })),
        mapping,
      ),
    ).map(({ text }) => text);
  expect(listed(['AADHAAR', 'DOWN'], ['VOTER', 'FLUCTUATING'], ['DL', 'UP'])).toEqual([
    'drivingLicense',
    'voter',
    'aadhar',
  ]);
  expect(listed(['VOTER', 'UP'], ['PASSPORT', 'UP'], ['DL', 'ASLEEP'])).toEqual(['voter']);
});

test.each([
  ['234123412346', '2341 2341 2346'],
  ['2341 2', '2341 2'],
  ['2341 ', '2341'],
  ['', ''],
])('%s stands as %s', (typed, grouped) => expect(groupDigits(typed)).toBe(grouped));
