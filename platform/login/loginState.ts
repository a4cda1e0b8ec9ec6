export interface LoginState {
  /** At most ten digits, without the country code. */
  phoneNumber: string;
  /** Error message below the phone number. Empty if there is none. */
  problem: string;
  tncAccepted: boolean;
  haveReferral: boolean;
  /** The app was opened by an invitation, and the server has accepted its referral code. */
  referralAutoApplied: boolean;
  referralLoading: boolean;
  showOneTap: boolean;
  oneTapEnabled: boolean;
  isRequesting: boolean;
  isValidating: boolean;
}

export const initialLoginState: LoginState = {
  phoneNumber: '',
  problem: '',
  tncAccepted: true,
  haveReferral: false,
  referralAutoApplied: false,
  referralLoading: false,
  showOneTap: false,
  oneTapEnabled: false,
  isRequesting: false,
  isValidating: false,
};

/** Parameters for the screen on which the player enters the one-time password. */
export interface CodeScreenParams {
  mobile: string;
  phoneAutoRead: boolean;
  haveReferral: boolean;
  /** The code of an invitation was still being checked when the player asked for the one-time password. */
  isInvitationPending?: boolean;
  referralAutoApplied: boolean;
}
