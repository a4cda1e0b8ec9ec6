/*
 * Runs `formatEdit` on a table of edits, with either formatter and a length limit per row.
 */
import { formatEdit, groupDigits, withoutBlanks } from './inputFormat';

// Columns two and three are the text before and after the edit, whereas `formatEdit` takes the
// edited text first. For "129345" the common ending "345" is kept, and "129" shrinks to "12".
test.each([
  ['a pasted number with blanks', '', ' BQTPM4821K', withoutBlanks, 10, 'BQTPM4821K'],
  ['a pasted number in groups', '', ' 2341 2341\u00a02346', groupDigits, 14, '2341 2341 2346'],
  ['a pasted number that is too long', '12345', '987654', withoutBlanks, 5, '98765'],
  ['a blank at the end of a group', '2341', '2341 ', groupDigits, 14, '2341'],
  ['a digit in the middle of a full field', '12345', '129345', withoutBlanks, 5, '12345'],
  [
    'a digit in the middle of full groups',
    '2341 2341 2346',
    '2341 92341 2346',
    groupDigits,
    14,
    '2341 2341 2346',
  ],
  ['a deletion in a value above the limit', '1234567', '124567', withoutBlanks, 5, '124567'],
])('%s: "%s" edited to "%s"', (_, before, edited, format, maxLength, expected) =>
  expect(formatEdit(edited, before, format, maxLength)).toBe(expected),
);
