/**
 * Holds the texts for daily and monthly playing limits.
 */
export const responsibleGaming = {
  dailyLimit: 'Daily limit',
  monthlyLimit: 'Monthly limit',
  okay: 'Okay',
  playAgain: 'You can play again from midnight.',
} as const;
