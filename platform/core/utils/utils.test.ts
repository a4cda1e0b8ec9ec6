/*
 * Tests the helpers for numbers, dates, texts, presses and banners. Tables of input and expected
 * result cover the formatting and the UPI check. The cases that depend on time set Jest's fake
 * clock first, so the expected texts stay the same on any day. Where the app's configuration
 * matters, the platform is initialized again with a copy of the current one in which a single
 * value differs.
 */
import { KivoraPlatform } from '../registry';
import { getFormattedTimeDate, getTimeWithRelativeDate } from './dates';
import { getFormattedRupeeAmount, getSignedCommaSeparatedNumber, getValidNumber } from './format';
import { debouncedFuntion } from './presses';
import { getBrandName, isValidUpi, stringFormatting } from './text';
import { validateBanner } from './validateBanner';

// Digits are grouped the Indian way: the last three together, then two pairs, and whatever is left
// in front. So 1234567890 becomes 123,45,67,890. A missing digit beside the decimal point is
// filled with 0, and an undefined amount gives an empty text.
test.each([
  ['1234', '1,234'],
  ['12345', '12,345'],
  ['123456', '1,23,456'],
  ['12345678', '1,23,45,678'],
  ['1234567890', '123,45,67,890'],
  ['-500', '-500'],
  ['-1234', '-1,234'],
  ['1234567.50', '12,34,567.50'],
  ['1234.', '1,234.0'],
  ['.5', '0.5'],
  [0, '0'],
  [undefined, ''],
])('getFormattedRupeeAmount formats %p as %p', (amount, written) => {
  expect(getFormattedRupeeAmount(amount, 'COMMA_SEPARATED_NUMBERS')).toBe(written);
});

// Zero gets neither sign, but the space that follows a sign stays: ' ₹0'.
test('signed amounts have the sign before the rupee symbol, and invalid numbers count as 0', () => {
  expect(
    [1500, 1_234_567.5, -20, 0].map((amount) => getSignedCommaSeparatedNumber(amount)),
  ).toEqual(['+ ₹1,500', '+ ₹12,34,567.5', '- ₹20', ' ₹0']);
  expect(['7', '', null, 'seven', Number.NaN].map(getValidNumber)).toEqual([7, 0, 0, 0, 0]);
});

test('placeholders are replaced in order, also by values that contain $', () => {
  // In a replacement string "$&" would insert the match itself and "$'" the text after it. Here
  // both must come out unchanged.
  expect(stringFormatting('%s of %s', ["$& and $'", 5])).toBe("$& and $' of 5");
  // With too few values, the placeholders that are left stay in the text.
  expect(stringFormatting('%s of %s', [1])).toBe('1 of %s');
  KivoraPlatform.initialize({ ...KivoraPlatform.platformConfig, appName: 'Rara $1' });
  expect(getBrandName('%brandName, %brandName')).toBe('Rara $1, Rara $1');
});

test('times use the 12-hour clock, and "Yesterday" also works on the first of a month', () => {
  // Months count from 0 in `Date`, so this is 1 March 2026 at 10:00, and the day before is 28
  // February.
  jest.useFakeTimers({ now: new Date(2026, 2, 1, 10) });
  expect(getTimeWithRelativeDate(new Date(2026, 2, 1, 0, 5).getTime())).toBe('Today, 12:05 am');
  expect(getTimeWithRelativeDate(new Date(2026, 0, 3, 12, 0).getTime())).toBe('3 Jan, 12:00 pm');
  expect(getFormattedTimeDate(new Date(2025, 0, 3, 0, 5).getTime())).toBe('12:05am, 3 Jan 2025');
  expect(getTimeWithRelativeDate(new Date(2026, 1, 28, 17, 7).getTime())).toBe(
    'Yesterday, 5:07 pm',
  );
});

test('debouncedFuntion runs the first call, and ignores others until there was none for the wait time', () => {
  jest.useFakeTimers({ now: 0 });
  const run = jest.fn();
  const guarded = debouncedFuntion(run);
  // The calls come at 0, 1500, 3000 and 5001 ms. The third is 3000 ms after the one that ran but
  // only 1500 ms after an ignored one, so it is ignored too: each ignored call starts the wait
  // again.
  for (const pause of [0, 1500, 1500, 2001]) {
    jest.advanceTimersByTime(pause);
    guarded(pause);
  }
  expect(run.mock.calls).toEqual([[0], [2001]]);

  // The button must also work after the phone's clock was set back.
  jest.advanceTimersByTime(2001);
  // This moves the clock to an hour before the epoch, far behind the last call. A plain difference
  // between the two times would be negative and look like a wait that isn't over.
  jest.setSystemTime(-3_600_000);
  guarded(0);
  expect(run).toHaveBeenCalledTimes(3);
});

test.each([
  ['abc@upi', true],
  ['ab@upi', false],
  ['abc@up1', false],
  ['abc@upi\n', false],
])('isValidUpi(%j) is %s', (id, isValid) => {
  expect(isValidUpi(id)).toBe(isValid);
});

test('validateBanner checks the dates, the screen, the platform and the kind of build', () => {
  // The banner started a millisecond ago, and the 0 stands for no end date.
  const bannerData = { showDate: Date.now() - 1, inactiveDate: 0, screens: ['Lobby'] };
  expect(validateBanner({ bannerData })).toBe(true);
  expect(validateBanner({ bannerData, screen: 'Lobby' })).toBe(true);
  expect(validateBanner({ bannerData, screen: 'MyGames' })).toBe(false);
  expect(validateBanner({ bannerData: { platform: 'ios' }, platformType: 'android' })).toBe(false);
  expect(validateBanner({ bannerData: { showDate: Date.now() + 1000 } })).toBe(false);
  expect(validateBanner({ bannerData: { inactiveDate: Date.now() - 1 } })).toBe(false);
  const { platformConfig } = KivoraPlatform;
  const urls = { ...platformConfig.urls, IS_PLAYSTORE_APP: true };
  KivoraPlatform.initialize({ ...platformConfig, urls });
  // The banner that passed above is now refused, because a store build wants `showOnPlaystoreApp`
  // to be set.
  expect(validateBanner({ bannerData })).toBe(false);
  expect(validateBanner({ bannerData: { showOnPlaystoreApp: true } })).toBe(true);
});
