import { Linking } from 'react-native';
import { canOpenLink, getFirstLink, openLink } from './links';

jest.mock('../phone/isRestarted', () => ({ isRestarted: true }));

test.each([
  ['tel:+911800123456', true],
  ['JavaScript:alert(1)', false],
  [' data:text/html,<script>', false],
])('%s is opened: %s', async (address, isOpened) => {
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  expect(await canOpenLink(address)).toBe(isOpened);
  await openLink(address).catch(() => {});
  expect(open).toHaveBeenCalledTimes(Number(isOpened));
});

test('a restart of the code opens the link no second time, another tap on it does', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('raratarvine://app/missions');
  expect(await getFirstLink()).toBe(null);
  expect(await getFirstLink()).toBe('raratarvine://app/missions');
});
