/*
 * Checks where a press on a banner leads and which banners the row of offers contains. The modules
 * that open targets or send events are mocked, so the table test can collect their calls and
 * compare the targets. The store is a real one built from the platform's reducers, because
 * navigateFromPromoList reads the user id from it.
 */
import { emitLink, openLink } from '@device/links/links';
import { navigate, openRoute } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import { platformReducers } from '@platform/core/slices';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { combineReducers, createStore } from 'redux';
import { navigateFromPromoList } from './navigateFromPromoList';
import { selectOfferBanners } from './selectOfferBanners';

jest.mock('@device/links/links');
jest.mock('@platform/core/navigation');
jest.mock('@platform/services/analytics/ClevertapProvider');
jest.mock('@platform/services/analytics/tracking');

KivoraPlatform.setStoreInstance(createStore(combineReducers(platformReducers)));
// The code under test calls `catch` on the result, which would throw on the undefined that an
// automatic mock returns.
jest.mocked(openLink).mockResolvedValue();

const page = { browserUrl: 'https://a.example/x', buttonText: 'Go', buttonDeeplink: 'app://x' };
const friends = 'raratarvine://app/invitation';

test.each([
  ['a page in the app', { ...page, openUrlIn: 'APP', screenName: 'MyGames' }, 'InAppInfoScreen'],
  ['its screen', { openUrlIn: 'app', screenName: 'MyGames', browserUrl: 'https://a' }, 'MyGames'],
  ['the browser', { openUrlIn: 'browser', browserUrl: 'https://a.example' }, 'https://a.example'],
  ['another app', { openUrlIn: 'browser', browserUrl: 'tel:1' }, 'tel:1'],
  ['a link', { screenName: 'InviteFriends', openUrlIn: 'deepLink', browserUrl: friends }, friends],
  ['nothing for another spelling', { openUrlIn: 'deeplink', browserUrl: friends }, undefined],
])('a press on a banner opens %s', async (_, banner, opened) => {
  jest.clearAllMocks();
  navigateFromPromoList(banner, 2);
  await Promise.resolve();
  // Calls of all four ways are put into one list, so a press that opens two targets fails as well.
  const calls = [navigate, openRoute, openLink, emitLink].flatMap(
    (way) => jest.mocked(way as jest.Mock).mock.calls,
  );
  expect(calls.map(([target]) => target)).toEqual(opened ? [opened] : []);
  // The index 2 is sent as position '3', because positions count from 1 and are text.
  expect(trackAnalyticsEvent).toHaveBeenCalledWith(
    'OFFER_BANNER',
    'MPF_BANNER_CLICK',
    expect.objectContaining({ position: '3' }),
  );
});

test('the row of offers starts with those for deposits, and has placeholders until the other banners load', () => {
  // `plain` has no mainImageUrl and is dropped. `cash` has none either but stays, since deposit
  // banners aren't filtered.
  const [cash, plain, other] = [{ imageUrl: 'c' }, { imageUrl: 'p' }, { mainImageUrl: 'o' }];
  expect(selectOfferBanners([cash], [plain, other])).toEqual([cash, other]);
  // A list that is absent counts as not loaded and gives two placeholders, while an empty one
  // counts as loaded and gives none.
  expect(selectOfferBanners([])).toHaveLength(2);
  expect(selectOfferBanners([], [])).toEqual([]);
});
