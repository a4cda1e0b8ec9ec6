export const errorMessage = {
  error: 'Something went wrong',
  errorTryAgain: 'Something went wrong. Try again',
  internetIssue: 'Please check your internet connection and try again.',
  apiError: 'Sorry, something went wrong. Please check your internet connection and try again.',
  sessionExpired: 'Session got expired',
  enterValidPhoneNumber: 'Enter a valid mobile number',
  referralApplyError: 'Failed to apply referral code',
  cannotApplyReferral: "Existing users can't apply a referral code",
} as const;
