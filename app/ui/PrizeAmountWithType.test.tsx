/*
 * Checks how amounts are written for both kinds of reward, and that the icon of the credits has a
 * label.
 */
import { render, screen } from '@testing-library/react-native';
import { PrizeAmountWithType } from './PrizeAmountWithType';

test.each([
  [1_234_567.891, 0, '₹12,34,567.89'],
  [12.5, 0, '₹12.5'],
  [0, undefined, '₹0'],
  [100_000, 1, '1,00,000 '],
])('a prize of %d with reward type %s is shown as "%s"', (prizePool, battleRewardType, text) => {
  render(<PrizeAmountWithType prizePool={prizePool} battleRewardType={battleRewardType} />);
  // By default the query trims texts. This normalizer keeps the space at the end of "1,00,000 ",
  // which separates number and icon.
  screen.getByText(text, { normalizer: (written) => written });
});

test('screen readers say the unit of a prize in discount credits', () => {
  render(<PrizeAmountWithType prizePool={500} battleRewardType={1} />);
  screen.getByLabelText('discount credits');
});
