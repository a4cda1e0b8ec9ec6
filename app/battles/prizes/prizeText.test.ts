/*
 * Checks that currency signs, words and grouping commas are ignored and decimals kept.
 */
import { prizeAmountIn } from './prizeText';

test.each([
  ['₹50 Cash', 50],
  ['₹1,50,000 Cash', 150000],
  ['12.5', 12.5],
  ['3 Credits', 3],
])('the prize amount in "%s" is %d', (prize, amount) => {
  expect(prizeAmountIn(prize)).toBe(amount);
});
