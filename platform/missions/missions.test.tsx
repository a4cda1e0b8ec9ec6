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

afterEach(() => jest.useRealTimers());

test.each([
  ['2027-01-31T10:00', '2027-01-31T23:59', 'Expires Today', 'Today'],
  ['2027-01-30T10:00', '2027-01-31T00:00', 'Expires Tomorrow', 'Tomorrow'],
  ['2027-01-31T10:00', '2027-02-01T10:00', "Expires on 1st Feb '27", '1st Feb 2027'],
  ['2027-01-31T10:00', '2007-06-12T10:00', "Expires on 12th June '7", '12th June 2007'],
  ['2027-01-31T10:00', '2027-09-22T10:00', "Expires on 22nd Sept '27", '22nd Sept 2027'],
  ['2027-01-31T10:00', '2027-03-23T10:00', "Expires on 23rd Mar '27", '23rd Mar 2027'],
])('on %s, what ends on %s', (now, end, text, date) => {
  jest.useFakeTimers({ now: new Date(now) });
  const expiry = new Date(end).getTime();
  expect(getExpiryDateText(false, false, expiry)).toBe(text);
  expect(getExpiryDateText(true, false, expiry)).toBe(text.replace('Expires', 'Expired'));
  expect(getExpiryDateSplitText(false, true, expiry)[1]).toBe(date);
});

test('colours tell how far a mission is', () => {
  const colors = [1, 0.75, 0.5, 0.1, 0].map((progress) => getProgressColor(progress));
  expect(colors).toEqual(['#03ff7e', '#41f471', '#7ee864', '#e0d64f', '#f8d149']);
  expect(getMissionDetailsTextColor(MISSION_STATUS.COMPLETED).title).toBe('#03FF7E');
  const faint = { title: 'rgba(255, 255, 255, 0.6)', subTitle: 'rgba(255, 255, 255, 0.6)' };
  expect(getMissionDetailsTextColor(MISSION_STATUS.COMPLETED, true)).toEqual(faint);
});

const surroundings = {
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
])('%j opens its screen with what is known of the amount', (mission, s_p) => {
  redirectPage(mission, surroundings);
  const [route, params] = jest.mocked(openRoute).mock.lastCall ?? [];
  expect([route, params]).toEqual([mission.redirect, expect.objectContaining({ s_p })]);
});

test('a link of the app goes before the screen', () => {
  jest.mocked(openRoute).mockClear();
  redirectPage({ dl: 'missions', redirect: 'AddCash', params: { amtRequired: 50 } }, surroundings);
  redirectPage({ dl: 'missions', params: { amtRequired: 0 } }, surroundings);
  expect(surroundings.linkTo.mock.calls).toEqual([['/missions?amount=50'], ['/missions']]);
  redirectPage({ redirect: 'Elsewhere' }, surroundings);
  expect(openRoute).not.toHaveBeenCalled();
});

test('a page outside is opened by the name that the phone knows, and reported whatever comes', async () => {
  const mission = { redirect: 'External', params: { link: 'fb://page/123' } };
  jest.mocked(openLink).mockResolvedValueOnce().mockRejectedValue(new Error('not there'));
  jest.mocked(isIos).mockReturnValue(true);
  redirectPage(mission, surroundings);
  await Promise.resolve();
  expect(openLink).toHaveBeenCalledWith('fb://profile/123');
  redirectPage(mission, surroundings);
  await new Promise(process.nextTick);
  expect(surroundings.toast).toHaveBeenCalledWith('App not installed');
  expect(surroundings.reportExternal).toHaveBeenCalledTimes(2);
});
