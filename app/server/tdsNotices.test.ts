import { AsyncStorageProvider } from '@platform/core/preferences';
import { showTDSNoticeOnLobby } from './tdsNotices';

const HOUR = 3_600_000;
const shown = { shouldShow: true, title: '', desc: '' };
const config = { lobbyModal: { interval: 1, pre: shown, post: shown, refund: shown } };
const before = { isDeducted: false };
const after = { isDeducted: true, nextYearStartBalance: 5 };

test.each([
  ['never told of it', before, {}, true],
  ['told 23 hours ago', before, { notice: 23 }, false],
  ['told a day ago', before, { notice: 24 }, true],
  ['taxed since', after, { notice: 1 }, true],
  ['told after the tax', after, { notice: 100, post: 100 }, false],
])('a player who was %s', async (_, tds, { notice, post }: Record<string, number>, isDue) => {
  const ago = (hours?: number) => (hours === undefined ? 0 : Date.now() - hours * HOUR);
  jest.spyOn(AsyncStorageProvider, 'getLastTDSNoticeTime').mockResolvedValue(ago(notice));
  jest.spyOn(AsyncStorageProvider, 'getLastTDSPostNoticeTime').mockResolvedValue(ago(post));
  expect(await showTDSNoticeOnLobby(tds, undefined, config)).toBe(isDue);
});
