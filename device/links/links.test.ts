/*
 * Checks that a link which could run code is refused before `Linking.openURL` is called, and that
 * the first link after a restart is skipped once.
 */
import { Linking } from 'react-native';
import { canOpenLink, getFirstLink, openLink } from './links';

jest.mock('../phone/isRestarted', () => ({ isRestarted: true }));

test.each([
  ['tel:+911800123456', true],
  ['JavaScript:alert(1)', false],
  [' data:text/html,<script>', false],
])('the link %s can be opened: %s', async (url, isOpened) => {
  // The system accepts every URL here, so a false result can come only from `canRunCode`.
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  expect(await canOpenLink(url)).toBe(isOpened);
  await openLink(url).catch(() => {});
  expect(open).toHaveBeenCalledTimes(Number(isOpened));
});

test('after a restart of the code, getFirstLink ignores the old link once', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('raratarvine://app/missions');
  expect(await getFirstLink()).toBe(null);
  expect(await getFirstLink()).toBe('raratarvine://app/missions');
});
