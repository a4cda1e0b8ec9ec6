import { errorMessage } from '@platform/core/texts/errorMessage';
import { exitApp } from '@platform/core/texts/exitApp';
import { accessDenied } from './texts/accessDenied';
import {
  addEmail,
  addressVerification,
  addressVerificationCashApp,
  gameDetails,
  myGamesData,
  myGamesNoData,
  personalDetails,
  profileNew,
  tds,
  tdsPolicyInfo,
  updateProfile,
  withDrawScreen,
  withdrawCashNew,
} from './texts/account';
import { appPermission } from './texts/appPermission';
import { appUpdate } from './texts/appUpdate';
import { common } from './texts/common';
import { headerTitle } from './texts/headerTitle';
import { instantAddressVerification } from './texts/instantAddressVerification';
import { login } from './texts/login';
import { loginReferral } from './texts/loginReferral';
import { gameMissions, missions, offerBanner, portfolio } from './texts/missions';
import { myWallet } from './texts/myWallet';
import { newReferral } from './texts/newReferral';
import { noInternet } from './texts/noInternet';
import {
  addCash,
  formContainer,
  messageContainer,
  myGames,
  paymentProofPopup,
  policyUpdates,
  userBlocking,
  withdrawCash,
} from './texts/notices';
import { otp } from './texts/otp';
import {
  createContestSuccessModal,
  inviteFriends,
  mymatches,
  referAndEarn,
} from './texts/referAndEarn';
import { responsibleGaming } from './texts/responsibleGaming';
import { duplicateUser } from './texts/verification';

export const languages = { ENGLISH: 'english' } as const;

/**
 * All texts of the platform's screens, by section and key. The caller replaces the placeholders
 * "%s", "%brandName" and "%brandSupport". `TextWithLogo` shows the discount-credit logo instead of
 * "#dc#".
 */
const english = {
  accessDenied,
  addCash,
  addEmail,
  addressVerification,
  addressVerificationCashApp,
  appPermission,
  appUpdate,
  common,
  createContestSuccessModal,
  duplicateUser,
  errorMessage,
  exitApp,
  formContainer,
  gameDetails,
  gameMissions,
  headerTitle,
  instantAddressVerification,
  inviteFriends,
  login,
  loginReferral,
  messageContainer,
  missions,
  myGames,
  myGamesData,
  myGamesNoData,
  mymatches,
  myWallet,
  newReferral,
  noInternet,
  offerBanner,
  otp,
  paymentProofPopup,
  personalDetails,
  policyUpdates,
  portfolio,
  profileNew,
  referAndEarn,
  responsibleGaming,
  tds,
  tdsPolicyInfo,
  updateProfile,
  userBlocking,
  withDrawScreen,
  withdrawCash,
  withdrawCashNew,
} as const;
export type TextSection = keyof typeof english;

export const languagesJson = {
  getValue<Section extends TextSection>(
    section: Section,
    key: keyof (typeof english)[Section],
  ): string {
    return String(english[section][key]);
  },

  /**
   * Returns the text for a key that comes from elsewhere, such as a link. Returns undefined if the
   * section has no such key.
   */
  findValue(section: TextSection, key?: string): string | undefined {
    const texts: Readonly<Record<string, string>> = english[section];
    return key !== undefined && Object.hasOwn(texts, key) ? texts[key] : undefined;
  },
};

/**
 * Returns a function for the texts of one section: `const text = textsOf('otp')`, then
 * `text('verify')`.
 */
export function textsOf<Section extends TextSection>(section: Section) {
  return (key: keyof (typeof english)[Section]) => languagesJson.getValue(section, key);
}

export const getLanguage = { getValue: () => languages.ENGLISH } as const;
