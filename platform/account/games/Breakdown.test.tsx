/*
 * Renders the breakdown of a new-wallet game with three sets of amounts, and checks which texts
 * appear and which one doesn't.
 */
import { KivoraPlatform } from '@platform/core/registry';
import { render, screen } from '@testing-library/react-native';
import { Breakdown } from './Breakdown';

jest.mock('@platform/ui/TextWithLogo', () => ({ DCSLogo: () => null }));

const GAME = { id: '7', newWallet: true, haswon: true, gameWinningsKey: 'Winnings' };

// The first game nets 10 - 5 = 5 credits, hence `+5`. `getByText` also throws on a second match,
// so each expected amount must appear exactly once.
test.each([
  ['won credits if it paid no money', { dcsWon: 10, dcsUsed: 5 }, ['+10', '+5'], '+ ₹45'],
  ['lost credits if they paid the whole fee', { dcsUsed: 5 }, ['-5'], '- ₹5'],
  ['money', { totalwinnings: 45, netwinnings: 35, totalbuyin: 10 }, ['+ ₹45', '+ ₹35'], '+10'],
])('the details of a game show %s', (_, amounts, shown, absent) => {
  jest.spyOn(KivoraPlatform, 'getAppType').mockReturnValue('CASUAL');
  render(<Breakdown game={{ ...GAME, ...amounts }} />);
  for (const text of shown) {
    expect(screen.getByText(text)).toBeTruthy();
  }
  expect(screen.queryByText(absent)).toBeNull();
});
