/*
 * Checks that shareTexts fills both texts for two kinds of reward.
 */
import { shareTexts } from './shareTexts';

/**
 * The second [amount] has to stay, because replace with a string pattern changes only the first
 * match.
 */
const TEXTS = { title: 'I won [amount]', message: '[amount], not [amount]: [referralLink]' };

// In a plain replacement string, "$&" would insert the matched placeholder again.
test.each([
  [125_000, undefined, 'I won ₹1,25,000', '₹1,25,000, not [amount]: http://a/$&'],
  [150, 1, 'I won 150 DCs', '150 DCs, not [amount]: http://a/$&'],
])(
  'the shared texts contain a prize of %d with reward type %s, and the link',
  (amount, rewardType, title, message) => {
    expect(shareTexts(TEXTS, amount, rewardType, 'http://a/$&')).toEqual({ title, message });
  },
);
