/**
 * Holds the texts for entering a referral code, from the empty field to the applied code.
 */
export const loginReferral = {
  label: 'Referral Code',
  placeHolder: 'Enter the referral code',
  applyButton: 'Apply',
  codeApplied: 'Referral Code Applied',
  continueBtnLabel: 'Continue',
  /** Followed by the phone number. */
  mobileNumber: 'Mobile: +91 ',
} as const;
