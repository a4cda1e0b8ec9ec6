/**
 * Holds the texts of an address check that names its benefits; with 50 for `%s`, `earnBonus` ends
 * in "₹50 bonus".
 */
export const instantAddressVerification = {
  landingPageHeader: 'Google Play Store \n Verification',
  landingPageSubHeader1: '1 step process',
  landingPageSubHeader2: 'Takes 30sec',
  letYouText: 'This will let you',
  addCash: 'Add Cash',
  playGame: 'Play \n Cash Games',
  earnBonus: 'Earn \n ₹%s bonus',
  paidTournament: 'Paid \n Tournaments',
  continueText: 'Continue',
} as const;
