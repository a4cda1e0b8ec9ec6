/*
 * Checks the expiry texts and colours of missions, and where `redirectPage` sends the player.
 * Links, navigation and the platform check are mocked, so the redirect tests look at recorded
 * calls. They share `redirectOptions`, and some assertions compare its whole call history, so an
 * added or moved test can change their result.
 */
import { openLink } from '@device/links/links';
import { isIos } from '@device/phone/platform';
import { openRoute } from '@platform/core/navigation';
import { redirectPage } from './claim/redirectPage';
import {
  getExpiryDateSplitText,
  getExpiryDateText,
  getMissionDetailsTextColor,
  getProgressColor,
} from './texts';
import { MISSION_STATUS } from './vocabulary';

jest.mock('@device/links/links');
jest.mock('@device/phone/platform');
jest.mock('@platform/core/navigation');
jest.mock('@platform/services/analytics/events');

// The expiry test installs fake timers, which also replace `process.nextTick`. The last test waits
// for the real one.
afterEach(() => jest.useRealTimers());

// "Tomorrow" goes by the calendar day, not by 24 hours: the second row is just 14 hours apart. The
// 12th and the 22nd check that the numbers from 11 to 13 keep "th" although 12 also ends in 2.
test.each([
  ['2027-01-31T10:00', '2027-01-31T23:59', 'Expires Today', 'Today'],
  ['2027-01-30T10:00', '2027-01-31T00:00', 'Expires Tomorrow', 'Tomorrow'],
  ['2027-01-31T10:00', '2027-02-01T10:00', "Expires on 1st Feb '27", '1st Feb 2027'],
  ['2027-01-31T10:00', '2007-06-12T10:00', "Expires on 12th June '7", '12th June 2007'],
  ['2027-01-31T10:00', '2027-09-22T10:00', "Expires on 22nd Sept '27", '22nd Sept 2027'],
  ['2027-01-31T10:00', '2027-03-23T10:00', "Expires on 23rd Mar '27", '23rd Mar 2027'],
])('the expiry text on %s for a mission that ends on %s', (now, end, text, date) => {
  jest.useFakeTimers({ now: new Date(now) });
  // A date and time without an offset is read as local time, as are the parts that the texts use,
  // so the rows hold in any time zone.
  const expiry = new Date(end).getTime();
  expect(getExpiryDateText(false, false, expiry)).toBe(text);
  expect(getExpiryDateText(true, false, expiry)).toBe(text.replace('Expires', 'Expired'));
  // Here the mission counts as expired through the second argument instead of the first. The word
  // is in part 0, so part 1 is the same either way.
  expect(getExpiryDateSplitText(false, true, expiry)[1]).toBe(date);
});

test('the colours of a mission depend on its progress and status', () => {
  const colors = [1, 0.75, 0.5, 0.1, 0].map((progress) => getProgressColor(progress));
  // Each channel is mixed separately and rounded up. For 0.5, red is 3 * 0.5 + 248 * 0.5 = 125.5,
  // so 126, which is "7e". Mixed colours are in lower case, unlike the constants.
  expect(colors).toEqual(['#03ff7e', '#41f471', '#7ee864', '#e0d64f', '#f8d149']);
  expect(getMissionDetailsTextColor(MISSION_STATUS.COMPLETED).title).toBe('#03FF7E');
  const faint = { title: 'rgba(255, 255, 255, 0.6)', subTitle: 'rgba(255, 255, 255, 0.6)' };
  // `expired` outranks the status, so even a completed mission turns faint.
  expect(getMissionDetailsTextColor(MISSION_STATUS.COMPLETED, true)).toEqual(faint);
});

const redirectOptions = {
  toast: jest.fn(),
  reportExternal: jest.fn(),
  linkTo: jest.fn(),
  page: 'Missions',
};

test.each([
  [
    { redirect: 'AddCash', params: { amtRequired: 50 } },
    '?amount=50&from_screen=Missions&src=WALLET_POPUP',
  ],
  [{ redirect: 'AddCash' }, '?from_screen=Missions&src=WALLET_POPUP'],
  [{ redirect: 'WithdrawCash', params: { amtRequired: 20 } }, '?amount=20'],
  [{ redirect: 'WithdrawCash' }, ''],
])('the mission %j opens its screen with the required amount, if there is one', (mission, s_p) => {
  redirectPage(mission, redirectOptions);
  // `lastCall` is undefined if no route was opened. The empty array turns that into a failed
  // comparison instead of a TypeError.
  const [route, params] = jest.mocked(openRoute).mock.lastCall ?? [];
  expect([route, params]).toEqual([mission.redirect, expect.objectContaining({ s_p })]);
});

test('a mission with a deep link opens the link instead of its screen', () => {
  // Forgets the routes opened by the table above, which would break the last assertion of this
  // test.
  jest.mocked(openRoute).mockClear();
  redirectPage(
    { dl: 'missions', redirect: 'AddCash', params: { amtRequired: 50 } },
    redirectOptions,
  );
  // An amount of 0 is treated like a missing one and adds no query.
  redirectPage({ dl: 'missions', params: { amtRequired: 0 } }, redirectOptions);
  expect(redirectOptions.linkTo.mock.calls).toEqual([['/missions?amount=50'], ['/missions']]);
  redirectPage({ redirect: 'Elsewhere' }, redirectOptions);
  expect(openRoute).not.toHaveBeenCalled();
});

test('an external page is opened with the URL for iOS, and reported even if it fails to open', async () => {
  const mission = { redirect: 'External', params: { link: 'fb://page/123' } };
  // The first attempt succeeds and each later one fails.
  jest.mocked(openLink).mockResolvedValueOnce().mockRejectedValue(new Error('not there'));
  jest.mocked(isIos).mockReturnValue(true);
  redirectPage(mission, redirectOptions);
  await Promise.resolve();
  expect(openLink).toHaveBeenCalledWith('fb://profile/123');
  redirectPage(mission, redirectOptions);
  // Node runs this callback after the pending promise callbacks, so the rejection has been handled
  // by then.
  await new Promise(process.nextTick);
  expect(redirectOptions.toast).toHaveBeenCalledWith('App not installed');
  expect(redirectOptions.reportExternal).toHaveBeenCalledTimes(2);
});
