/*
 * Checks that the pictures of a balance, from short to very long, fill a fair part of their frame
 * without overflowing it.
 */
import { lobbyImages, numberMap, paidAppImages } from '@app/assets/images';
import { useAppSelector } from '@app/store/rootStore';
import { Image } from '@app/ui/Image';
import { render, screen, within } from '@testing-library/react-native';
import LobbyBanners from './LobbyBanners';

jest.mock('./upgradeConfig', () => ({
  upgradeConfig: () => ({ adCarousel: { shouldShow: true } }),
}));
jest.mock('@app/store/rootStore', () => ({ useAppSelector: jest.fn() }));

test.each([3.5, 1234.56, 1_234_567.89])('a balance of %d fits into its frame', (balance) => {
  jest.mocked(useAppSelector).mockReturnValue(balance);
  render(<LobbyBanners />);
  const pictures = within(screen.getByLabelText(String(balance))).UNSAFE_getAllByType(Image);
  // Adds up the widths of the pictures drawn from the given sources; the gap before the coin isn't
  // counted.
  const widthOf = (...sources: unknown[]) =>
    pictures
      .filter(({ props }) => sources.includes(props.source))
      .reduce((sum, { props }) => sum + Number(props.width), 0);

  const frame = widthOf(paidAppImages.current_dc_balance_banner);
  const content = widthOf(lobbyImages.dcIcon, ...Object.values(numberMap));
  // The lower bound also fails if no digit or coin was found, as the sum would be 0.
  expect(content).toBeGreaterThan(frame / 4);
  expect(content).toBeLessThan(frame * 0.95);
});
