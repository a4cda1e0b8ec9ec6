/*
 * Checks when showTDSNoticeOnLobby calls a notice due, with mocks in place of the stored times of
 * earlier notices. A row gives the tax data, the hours since earlier notices and the expected
 * answer.
 */
import { AsyncStorageProvider } from '@platform/core/preferences';
import { showTDSNoticeOnLobby } from './tdsNotices';

const HOUR = 3_600_000;
const shown = { shouldShow: true, title: '', desc: '' };
/**
 * The interval counts days: 23 hours fall short of it, and 24 hours just reach it.
 */
const config = { lobbyModal: { interval: 1, pre: shown, post: shown, refund: shown } };
const before = { isDeducted: false };
const after = { isDeducted: true, nextYearStartBalance: 5 };

test.each([
  ['is due if there was none yet', before, {}, true],
  ['is not due 23 hours after the last one', before, { notice: 23 }, false],
  ['is due a day after the last one', before, { notice: 24 }, true],
  ['is due after the deduction, even an hour after the last one', after, { notice: 1 }, true],
  ['is not due a second time after the deduction', after, { notice: 100, post: 100 }, false],
])('the TDS notice %s', async (_, tds, { notice, post }: Record<string, number>, isDue) => {
  // Missing hours become 0, which the function takes as no notice yet.
  const ago = (hours?: number) => (hours === undefined ? 0 : Date.now() - hours * HOUR);
  jest.spyOn(AsyncStorageProvider, 'getLastTDSNoticeTime').mockResolvedValue(ago(notice));
  jest.spyOn(AsyncStorageProvider, 'getLastTDSPostNoticeTime').mockResolvedValue(ago(post));
  expect(await showTDSNoticeOnLobby(tds, undefined, config)).toBe(isDue);
});
