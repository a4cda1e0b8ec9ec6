/**
 * Explains the parts of the wallet as questions and answers. `winningDescFree` equals
 * `winningDesc` without the promise that winnings can be withdrawn anytime. `%brandName` is a
 * named gap, unlike the plain `%s`.
 */
export const myWallet = {
  bonus: 'Bonus',
  depositQuestion: 'What is Deposit?',
  depositDesc:
    'Cash that you add on %brandName will be shown in deposit balance to play any cash game. However, you cannot withdraw directly from the deposit.',
  winningQuestion: 'What is Winnings?',
  winningDesc:
    'All your winnings will be shown here. You can use your winning amount to play any cash games. You can withdraw your winnings anytime.',
  winningDescFree:
    'All your winnings will be shown here. You can use your winning amount to play any cash games.',
  bonusQuestion: 'What is Bonus Cash?',
  extraCashQuestion: 'What is Extra Cash?',
} as const;
