/*
 * Checks which texts the row builders make from the details of a document, without rendering
 * anything. `pairs` turns a plain object into the list that the builders take, and `shown` joins
 * label and value as the card does.
 */
import { addressRows, panRows } from './detailRows';

const pairs = (details: Record<string, string>) =>
  Object.entries(details).map(([field, value]) => ({ field, value }));
const shown = (rows: ReturnType<typeof panRows>) => rows.map(({ key, value }) => key + value);

test.each([
  [{ name: 'Arjun Mehta', panId: 'BQTPM4821K', dob: '1996-08-14' }, 'BQTPM4821K • 1996-08-14'],
  [{ name: 'Arjun Mehta', panId: 'BQTPM4821K' }, ''],
])(
  'the details of a PAN show the number only together with the date of birth',
  (details, second) => {
    // The second row is empty but not missing, since the builders return a fixed number of rows
    // and leave it to the card to drop empty ones.
    expect(shown(panRows(pairs(details), { key: 'panId' }, false))).toEqual([
      'Arjun Mehta',
      second,
    ]);
  },
);

const aadhaar = { key: 'id', title: 'Aadhaar' };

test.each([
  [
    'a mask before the last digits of an Aadhaar number',
    'digilocker_aadhar',
    { id: '7306' },
    'Aadhaar • XXXXXXXX7306',
    '',
  ],
  [
    'a whole Aadhaar number without a mask',
    'aadhar_lite',
    { id: '123412347306' },
    'Aadhaar • 123412347306',
    '',
  ],
  [
    'only a mask if the Aadhaar number is missing',
    'aadhar_lite',
    { dob: '1996-08-14' },
    'Aadhaar • XXXXXXXX',
    '1996-08-14',
  ],
  [
    'a short licence number without a mask',
    'driving_license',
    { id: '7306', state: 'Goa' },
    'Aadhaar • 7306',
    'Goa',
  ],
])('the details of an address document show %s', (_, method, details, number, rest) => {
  // The flag for a wrong name is set although there is no name, which shows that it marks the
  // first row only, whatever that contains.
  const rows = addressRows(pairs(details), aadhaar, true, method);
  expect(shown(rows)).toEqual(['', number, rest]);
  expect(rows.map(({ error }) => error)).toEqual([true, false, false]);
});

test('a document without a UI configuration shows its details without the number', () => {
  expect(
    shown(addressRows(pairs({ name: 'Arjun', dob: '1996-08-14', state: 'Goa' }), {}, false, '')),
  ).toEqual(['Arjun', '', '1996-08-14 • Goa']);
});
