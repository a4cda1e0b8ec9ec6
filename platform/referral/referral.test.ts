/*
 * Checks the referral calculations and the ways an invitation or a reminder leaves the app. Device
 * modules are replaced by Jest mocks, while the rules, texts and store state are the real ones.
 * The calculation tests compare returned values. The sharing tests first set what the mocked
 * device answers, then run the flow and look at which device function was called. The platform
 * registry is shared by all the tests, so the store and the link settings are set up again before
 * each one.
 */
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
import { type ShareMedium, shareInvitation, shareReferralDetails } from './invitation';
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
// The long link contains its input and the short link is constant, so expected messages can be
// written out in full.
jest.mock('@device/links/shortLinks', () => ({
  shortLinks: {
    buildLongLink: jest.fn(async (link: string) => `long ${link}`),
    buildShortLink: jest.fn(async () => 'https://short/1'),
  },
}));

beforeEach(() => {
  // This clears the recorded calls but keeps the implementations. The link builders above
  // therefore go on working, and answers that a test may have changed have to be set again here.
  jest.clearAllMocks();
  jest.mocked(isIos).mockReturnValue(false);
  jest.mocked(shareToApp).mockResolvedValue();
  // Reducing an undefined state with an unknown action yields the initial state of each slice. The
  // store made from it has a constant reducer, so dispatched actions can't change the state during
  // a test.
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

test('a row of the reward table shows one kind of reward, but the totals include all kinds', () => {
  const rule = { target: 20, name: 'Played', referrerDCS: 20, refereeDCS: 0 };
  expect(formatReferralRuleData(rule)).toMatchObject({ value2: 20, desc2: '', value3: 0 });
  // The richer rule has 20 discount credits and a bonus of 50 for the referrer, but its row shows
  // just the 50. The totals count everything: 20 + 20 + 50 = 90 for the referrer, and 5 for the
  // friend.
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
  // Half a million is written as 500,000, without the Indian grouping 5,00,000.
  expect([999, 12_516, 500_000, '1234.50'].map(numberWithCommas)).toEqual([
    '999',
    '12,516',
    '500,000',
    '1,234.50',
  ]);
  // The extra second makes up for the time that passes before leftDays reads the clock. Without
  // it, 36 hours could fall just below 1.5 days and round to 1 instead of 2. Eleven hours are
  // about 0.46 days and give 0.
  const hours = (count: number) => leftDays(Date.now() + count * 3_600_000 + 1000);
  expect([36, 11, -1, -24].map(hours)).toEqual(['2 days', '0 days', '0 days', '-1 days']);
  expect(getTopCardMessages(1200, 3).title).toContain('1,200');
  expect(getTopCardMessages(1200, 0).title).toContain('upto 1,200');
});

test.each([
  ['EXPIRED', 150, 'missed earning ₹ 1,350', { isBad: true, showsEarned: true }],
  ['EXPIRED', 0, 'Missed!', { isBad: true }],
  ['INVALID', 0, 'invalid', { isBad: true }],
  ['COMPLETED', 1500, 'won 1,500', {}],
  ['PARTIAL', 150, 'won 150 #dc# earn 1,350 #dc# more', {}],
] as const)(
  'the text above the timeline for status %s after earning %d',
  (status, won, expectedText, flags) => {
    // The remaining amount is 1350 in every case, so only the status and the amount won decide the
    // text. Separating the text from the rest lets the test also fail on a flag that is set
    // unexpectedly.
    const { text, ...rest } = getTopHeaderText(status, { rwrdAmnt: won, rmngAmnt: 1350 });
    expect(text).toContain(expectedText);
    expect(rest).toEqual(flags);
  },
);

test('an invitation contains a short link to the sign-in page with the referral code', async () => {
  await shareInvitation('NORMAL', 'rara7Kq2');
  expect(openShareSheet).toHaveBeenCalledWith({
    title: expect.stringContaining('Invitation Code rara7Kq2'),
    message: 'Join me: https://short/1',
  });
  // The link is compared as a whole, so the order of its query parameters matters too.
  const link = 'https://home/login?reco=rara7Kq2&source=referral';
  expect(shortLinks.buildLongLink).toHaveBeenCalledWith(link, expect.anything());
});

// The short link is a convenience: if shortening fails, the sheet still opens. Without a long link
// or a code there is nothing to share, so a message appears instead. The last case has no function
// to reject because the empty code is itself the cause.
test.each([
  ['the link can only not be shortened', 'rara7Kq2', shortLinks.buildShortLink, 'sheet'],
  ['there is no link', 'rara7Kq2', shortLinks.buildLongLink, 'message'],
  ['there is no referral code', '', undefined, 'message'],
])(
  'if %s, the share button opens the share sheet or shows a message',
  async (_, code, lost, end) => {
    if (lost) {
      // The rejection holds for one call; after that the mock returns its usual link again.
      jest.mocked(lost).mockRejectedValueOnce(new Error('Network request failed'));
    }
    await shareInvitation('NORMAL', code);
    expect(openShareSheet).toHaveBeenCalledTimes(end === 'sheet' ? 1 : 0);
    expect(showToast).toHaveBeenCalledTimes(end === 'sheet' ? 0 : 1);
  },
);

test('a reminder from the free app links to the paid app if the configuration says so', async () => {
  jest.mocked(canOpenLink).mockResolvedValue(true);
  const { platformConfig } = KivoraPlatform;
  const dynamicLinkConfig = {
    ...{ domain: 'https://short', appId: 'free', fallBackURL: 'https://store' },
    paidFallBackURL: 'https://paid',
  };
  KivoraPlatform.initialize({ ...platformConfig, dynamicLinkConfig, freeAppConfig: {} });
  // Each round sends one reminder, so the collected fallback URLs are in the order of the flags:
  // the store for false, the paid app for true.
  for (const toPaidAppRedirection of [false, true]) {
    const entry = { config: { toPaidAppRedirection }, brand: '', appType: '' };
    configEntries.set('app_upgrade_config', entry);
    await sendFriendReminder('inside', '1', '2', '9800000002');
  }
  const fallBackUrls = jest
    .mocked(shortLinks.buildLongLink)
    .mock.calls.map(([, to]) => to.fallBackURL);
  expect(fallBackUrls).toEqual(['https://store', 'https://paid']);
  // Puts the earlier configuration back, because beforeEach builds on the current one and would
  // carry freeAppConfig into later tests.
  KivoraPlatform.initialize(platformConfig);
});

// The third column names the device function expected to do the sharing, which can differ by phone
// for the same medium: Telegram uses a link on Android but the app on iOS.
test.each<[ShareMedium, 'ios' | 'android', 'app' | 'link' | 'sheet']>([
  ['WHATSAPP', 'android', 'app'],
  ['WHATSAPP', 'ios', 'app'],
  ['FACEBOOK', 'android', 'app'],
  ['FACEBOOK', 'ios', 'sheet'],
  ['TELEGRAM', 'android', 'link'],
  ['TELEGRAM', 'ios', 'app'],
  ['YOUTUBE', 'android', 'link'],
  ['NORMAL', 'android', 'sheet'],
])(
  'sharing by %s on %s uses the %s, and shows a toast if the app is not installed',
  async (medium, phone, way) => {
    jest.mocked(isIos).mockReturnValue(phone === 'ios');
    const shareFunctions = { app: shareToApp, link: openLink, sheet: openShareSheet };
    for (const isInstalled of [true, false]) {
      jest.clearAllMocks();
      // Both checks give the same answer, so the test doesn't depend on which of them a medium
      // uses to find its app.
      jest.mocked(isPackageInstalled).mockResolvedValue(isInstalled);
      jest.mocked(canOpenLink).mockResolvedValue(isInstalled);
      await shareReferralDetails(medium, 'Title', 'A & B');
      // The share sheet needs no particular app, so it is expected in both rounds and without a
      // toast. The other ways share once if the app is installed, and otherwise show one toast.
      const isShared = isInstalled || way === 'sheet';
      expect(shareFunctions[way]).toHaveBeenCalledTimes(isShared ? 1 : 0);
      expect(showToast).toHaveBeenCalledTimes(isShared ? 0 : 1);
    }
  },
);

// The friend's display text may be a number or a name. "9800000002" becomes the phone parameter
// +919800000002, while "Meera Iyer" gives a link without a phone.
test('a reminder opens WhatsApp, in the chat of a known number, or else the share sheet', async () => {
  jest.mocked(canOpenLink).mockResolvedValue(true);
  await sendFriendReminder('inside', '1', '2', '9800000002');
  await sendFriendReminder('inside', '1', '2', 'Meera Iyer');
  // The URLs are decoded first, so that the pattern can be written as readable text.
  const [numbered, named] = jest
    .mocked(openLink)
    .mock.calls.map(([url]) => decodeURIComponent(url));
  expect(numbered).toMatch(
    /^whatsapp:\/\/send\?text=Hello.* https:\/\/short\/1&phone=\+919800000002$/,
  );
  expect(named).not.toContain('phone=');
  // Now WhatsApp can't be opened, so the same reminder has to go to the share sheet.
  jest.mocked(canOpenLink).mockResolvedValue(false);
  await sendFriendReminder('outside', '1', '2', '9800000002');
  const message = expect.stringContaining('https://short/1');
  expect(openShareSheet).toHaveBeenCalledWith({ title: '', message });
});
