/*
 * Compares texts with expected strings, including the edge cases: year 0, a quarter index out of
 * range, a quarter in the next calendar year, half past midnight and an unknown status code.
 */
import * as texts from './tdsTexts';

// The functions already run while this table is built. The dates use local time, as the formatter
// does, so the time zone doesn't matter.
test.each([
  [texts.getFinancialYear(2024), '2024-25'],
  [texts.getConsecutiveYearsText(2025), '2024-2025'],
  [texts.getConsecutiveYearsText(0), '00-00'],
  [texts.getQuarterText(0), 'Quarter 1'],
  [texts.getQuarterInterval(1, 2023), 'July 2023 - Sep 2023'],
  [texts.getQuarterInterval(3, 2024), 'Jan 2025 - Mar 2025'],
  [texts.getQuarterInterval(4, 2024), ''],
  [texts.getFormattedDateWithTime(new Date(2025, 0, 7, 14, 5).getTime()), "2:05PM | 7 Jan '25"],
  [texts.getFormattedDateWithTime(new Date(2025, 2, 1, 0, 30).getTime()), "12:30AM | 1 Mar '25"],
  [texts.getTdsTransactionStatus(3), 'FAILED'],
  [texts.getTdsTransactionStatus(99), 'SUCCESS'],
  [texts.getTdsTransactionType(2), 'RETURN_TO_SOURCE'],
])('a text about taxes: got "%s", expected "%s"', (written, expected) =>
  expect(written).toBe(expected),
);
