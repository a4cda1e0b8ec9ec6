import { showToast } from '@device/dialogs/toast';
import { isPackageInstalled } from '@device/links/installedApps';
import { canOpenLink, openLink } from '@device/links/links';
import { openShareSheet, shareToApp } from '@device/links/share';
import { shortLinks } from '@device/links/shortLinks';
import { isIos } from '@device/phone/platform';
import { configEntries } from '@platform/config/remoteConfig';
import { KivoraPlatform } from '@platform/core/registry';
import { platformReducers } from '@platform/core/slices';
import { combineReducers, createStore, type Reducer } from 'redux';
import { sendFriendReminder } from './activity/sendFriendReminder';
import { getTopHeaderText } from './activity/statusLine';
import { makeInvitation, type ShareMedium, shareReferralDetails } from './invitation';
import {
  formatReferralRuleData,
  getCumulativeReferralData,
  getTopCardMessages,
  leftDays,
  numberWithCommas,
} from './rules';

jest.mock('@device/links/installedApps');
jest.mock('@device/links/links');
jest.mock('@device/phone/platform');
jest.mock('@device/messages/pushMessages', () => ({}));
jest.mock('@device/links/share', () => ({ openShareSheet: jest.fn(), shareToApp: jest.fn() }));
jest.mock('@device/dialogs/toast');
jest.mock('@device/links/shortLinks', () => ({
  shortLinks: {
    buildLongLink: jest.fn(async (link: string) => `long ${link}`),
    buildShortLink: jest.fn(async () => 'https://short/1'),
  },
}));

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(isIos).mockReturnValue(false);
  jest.mocked(shareToApp).mockResolvedValue();
  const reduce = combineReducers(platformReducers) as unknown as Reducer<{ splashStore: object }>;
  const state = reduce(undefined, { type: 'start' });
  const splashStore = { ...state.splashStore, referralMessage: 'Join me: %s' };
  KivoraPlatform.setStoreInstance(createStore(() => ({ ...state, splashStore })));
  KivoraPlatform.initialize({
    ...KivoraPlatform.platformConfig,
    dynamicLinkConfig: { domain: 'https://short', appId: 'app', fallBackURL: 'https://home' },
    urls: { ...KivoraPlatform.platformConfig.urls, HOST_URL: 'https://home' },
  });
});

test('a line of the reward table names one reward, the totals count all', () => {
  const rule = { target: 20, name: 'Played', referrerDCS: 20, refereeDCS: 0 };
  expect(formatReferralRuleData(rule)).toMatchObject({ value2: 20, desc2: '', value3: 0 });
  const richer = { ...rule, referrerBonus: 50, refereeIC: 5 };
  expect(formatReferralRuleData(richer)).toMatchObject({
    value2: 50,
    desc2: 'Bonus',
    value3: 5,
    desc3: 'Instant Cash',
  });
  expect(getCumulativeReferralData([rule, richer])).toEqual({ referrerAmt: 90, refereeAmt: 5 });
  expect(getCumulativeReferralData()).toEqual({ referrerAmt: 0, refereeAmt: 0 });
});

test('amounts are grouped by threes, and days are rounded', () => {
  expect([999, 12_516, 500_000, '1234.50'].map(numberWithCommas)).toEqual([
    '999',
    '12,516',
    '500,000',
    '1,234.50',
  ]);
  const hours = (count: number) => leftDays(Date.now() + count * 3_600_000 + 1000);
  expect([36, 11, -1, -24].map(hours)).toEqual(['2 days', '0 days', '0 days', '-1 days']);
  expect(getTopCardMessages(1200, 3).title).toContain('1,200');
  expect(getTopCardMessages(1200, 0).title).toContain('5000');
});

test.each([
  ['EXPIRED', 150, 'missed earning ₹ 1,350', { isBad: true, showsEarned: true }],
  ['EXPIRED', 0, 'Missed!', { isBad: true }],
  ['INVALID', 0, 'invalid', { isBad: true }],
  ['COMPLETED', 1500, 'won 1,500', {}],
  ['PARTIAL', 150, 'won 150 #dc# earn 1,350 #dc# more', {}],
] as const)('the line above a timeline: %s with %d won', (status, won, words, look) => {
  const { text, ...rest } = getTopHeaderText(status, { rwrdAmnt: won, rmngAmnt: 1350 });
  expect(text).toContain(words);
  expect(rest).toEqual(look);
});

test('an invitation carries the code in a short link that opens the sign-in', async () => {
  const { title, message } = await makeInvitation('rara7Kq2');
  expect(title).toContain('Invitation Code rara7Kq2');
  expect(message).toBe('Join me: https://short/1');
  const link = 'https://home/login?reco=rara7Kq2&source=referral';
  expect(shortLinks.buildLongLink).toHaveBeenCalledWith(link, expect.anything());
});

test('the free app leads friends to the paid one when it is told to, by a reminder too', async () => {
  jest.mocked(canOpenLink).mockResolvedValue(true);
  const { platformConfig } = KivoraPlatform;
  const dynamicLinkConfig = {
    ...{ domain: 'https://short', appId: 'free', fallBackURL: 'https://store' },
    paidFallBackURL: 'https://paid',
  };
  KivoraPlatform.initialize({ ...platformConfig, dynamicLinkConfig, freeAppConfig: {} });
  for (const toPaidAppRedirection of [false, true]) {
    const entry = { config: { toPaidAppRedirection }, brand: '', appType: '' };
    configEntries.set('app_upgrade_config', entry);
    await sendFriendReminder('inside', '1', '2', '9800000002');
  }
  const places = jest.mocked(shortLinks.buildLongLink).mock.calls.map(([, to]) => to.fallBackURL);
  expect(places).toEqual(['https://store', 'https://paid']);
  KivoraPlatform.initialize(platformConfig);
});

test.each<[ShareMedium, 'ios' | 'android', 'app' | 'link' | 'sheet']>([
  ['WHATSAPP', 'android', 'app'],
  ['WHATSAPP', 'ios', 'app'],
  ['FACEBOOK', 'android', 'app'],
  ['FACEBOOK', 'ios', 'sheet'],
  ['TELEGRAM', 'android', 'link'],
  ['TELEGRAM', 'ios', 'app'],
  ['YOUTUBE', 'android', 'link'],
  ['NORMAL', 'android', 'sheet'],
])('%s on %s goes by the %s, and says so when the app is missing', async (medium, phone, way) => {
  jest.mocked(isIos).mockReturnValue(phone === 'ios');
  const roads = { app: shareToApp, link: openLink, sheet: openShareSheet };
  for (const isThere of [true, false]) {
    jest.clearAllMocks();
    jest.mocked(isPackageInstalled).mockResolvedValue(isThere);
    jest.mocked(canOpenLink).mockResolvedValue(isThere);
    await shareReferralDetails(medium, 'Title', 'A & B');
    const isTaken = isThere || way === 'sheet';
    expect(roads[way]).toHaveBeenCalledTimes(isTaken ? 1 : 0);
    expect(showToast).toHaveBeenCalledTimes(isTaken ? 0 : 1);
  }
});

test('a reminder opens the chat with a number, leaves a name to the player, or goes by the sheet', async () => {
  jest.mocked(canOpenLink).mockResolvedValue(true);
  await sendFriendReminder('inside', '1', '2', '9800000002');
  await sendFriendReminder('inside', '1', '2', 'Meera Iyer');
  const [numbered, named] = jest.mocked(openLink).mock.calls.map(([address]) => address);
  expect(numbered).toMatch(
    /^whatsapp:\/\/send\?text=Hello.* https:\/\/short\/1&phone=\+919800000002$/,
  );
  expect(named).not.toContain('phone=');
  jest.mocked(canOpenLink).mockResolvedValue(false);
  await sendFriendReminder('outside', '1', '2', '9800000002');
  const message = expect.stringContaining('https://short/1');
  expect(openShareSheet).toHaveBeenCalledWith({ title: '', message });
});
