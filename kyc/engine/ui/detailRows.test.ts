import { addressRows, panRows } from './detailRows';

const pairs = (details: Record<string, string>) =>
  Object.entries(details).map(([field, value]) => ({ field, value }));
const shown = (rows: ReturnType<typeof panRows>) => rows.map(({ key, value }) => key + value);

test.each([
  [{ name: 'Arjun Mehta', panId: 'BQTPM4821K', dob: '1996-08-14' }, 'BQTPM4821K • 1996-08-14'],
  [{ name: 'Arjun Mehta', panId: 'BQTPM4821K' }, ''],
])('a PAN shows its number only with the date of birth', (details, second) => {
  expect(shown(panRows(pairs(details), { key: 'panId' }, false))).toEqual(['Arjun Mehta', second]);
});

const aadhaar = { key: 'id', title: 'Aadhaar' };

test.each([
  [
    'the end of an Aadhaar number',
    'digilocker_aadhar',
    { id: '7306' },
    'Aadhaar • XXXXXXXX7306',
    '',
  ],
  ['a whole Aadhaar number', 'aadhar_lite', { id: '123412347306' }, 'Aadhaar • 123412347306', ''],
  ['no number', 'aadhar_lite', { dob: '1996-08-14' }, 'Aadhaar • XXXXXXXX', '1996-08-14'],
  [
    'a short licence number',
    'driving_license',
    { id: '7306', state: 'Goa' },
    'Aadhaar • 7306',
    'Goa',
  ],
])('an address document with %s', (_, method, details, number, rest) => {
  const rows = addressRows(pairs(details), aadhaar, true, method);
  expect(shown(rows)).toEqual(['', number, rest]);
  expect(rows.map(({ error }) => error)).toEqual([true, false, false]);
});

test('without a block of its own a document shows what needs none', () => {
  expect(
    shown(addressRows(pairs({ name: 'Arjun', dob: '1996-08-14', state: 'Goa' }), {}, false, '')),
  ).toEqual(['Arjun', '', '1996-08-14 • Goa']);
});
