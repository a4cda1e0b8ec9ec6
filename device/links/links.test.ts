import { Linking } from 'react-native';
import * as restart from '../phone/isRestarted';
import { canOpenLink, getFirstLink, openLink } from './links';

jest.mock('../phone/isRestarted', () => ({ __esModule: true, isRestarted: false }));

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

test('the link that started the app opens once, and not again by a restart of its code', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('raratarvine://app/missions');
  Object.assign(restart, { isRestarted: true });
  expect(await getFirstLink()).toBe(null);
  Object.assign(restart, { isRestarted: false });
  expect(await getFirstLink()).toBe('raratarvine://app/missions');
  expect(await getFirstLink()).toBe(null);
});
