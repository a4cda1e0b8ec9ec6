export interface LoginState {
  /** What stands in the field. */
  phoneNumber: string;
  /** What is wrong with the number, or why no code was sent; empty for nothing. */
  problem: string;
  tncAccepted: boolean;
  haveReferral: boolean;
  /** The code of the invitation that opened the app is good. */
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

/** Parameters of the code screen's route. */
export interface CodeScreenParams {
  mobile: string;
  phoneAutoRead: boolean;
  haveReferral: boolean;
  referralAutoApplied: boolean;
}
