import { Linking } from 'react-native';
import { canOpenLink, openLink } from './links';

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
