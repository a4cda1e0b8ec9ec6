/**
 * Holds the texts for signing in with a mobile number. The consent sentence stops before the names
 * of the policies, and the referral question is split in two, so the pieces have to be joined in
 * order.
 */
export const login = {
  /** Replaces `iConfirm` if the sign-in page has no check box. */
  proceeding: 'By proceeding, you accept that you are 18+ and agree to our',
  iConfirm: 'I hereby confirm that I am over 18 years and agree to the',
  tncLinkedLabel: 'Terms & Conditions',
  fairPlayLinkedLabel: 'Fair Play Policy',
  privacyPolicyLinkedLabel: 'Privacy Policy',
  loginSignupTitle: 'Login/Signup',
  enterMobileMsg: 'Enter your mobile number to get started',
  referralPlaceholder1: 'Have a ',
  referralPlaceholder2: 'referral Code ?',
  referralApplyLoading: 'Please wait...',
  referralApplySuccess: 'Referral Code Applied!',
} as const;
