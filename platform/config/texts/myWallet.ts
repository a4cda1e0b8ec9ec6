export const myWallet = {
  bonus: 'Bonus',
} as const;
