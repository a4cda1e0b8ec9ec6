/*
 * Holds the app-wide defaults: switches, texts, the upgrade advertisement, request retries,
 * playing limits, policy notices and tax texts. The first two exported objects are checked against
 * the platform's record types, while the others get their types from their values. Addresses and
 * the support e-mail are inserted while the module loads, but "%s" stays in the texts to be filled
 * in later. Those values are matched by position, so rewording a text must keep the number and
 * order of its placeholders.
 */
import { DefaultAppDownloadURLs } from '@platform/core/configurationDefaults';
import type {
  AppConfigRecord,
  AppContentRecord,
  LocationPermission,
} from '@platform/core/configurationRecords';
import { HOST_URL, SUPPORT_EMAIL } from '../environment';

/**
 * 10 days × 24 hours × 3,600 seconds × 1,000 = 864,000,000 milliseconds.
 */
const TEN_DAYS_MS = 864_000_000;
/**
 * The same object is used for both `appPermission` and `appPermissionAndroid`. Changing it in
 * place through one key would change the other too, so give each its own object if they have to
 * differ.
 */
const locationPermission: LocationPermission = { enabled: true, timeToLiveInMillis: TEN_DAYS_MS };

/**
 * `satisfies` checks the keys and values against the record but keeps the narrower type of this
 * object, so code that uses it still sees exactly which keys exist. Expo puts `EXPO_PUBLIC_`
 * variables into the bundle at build time, and for that the name has to be written out in full as
 * `process.env.NAME`. The `??` fallback applies only if the variable isn't set; one that is set to
 * an empty text is kept as it is.
 */
export const appConfigDefaults = {
  showTDSUpdateModal: false,
  showTDSUpdateBox: false,
  autoScrollBanners: { isEnabled: true, autoScrollTimer: 3.5 },
  showEntryText: false,
  showInstantText: false,
  claimSuccessAutoCloseTime: 3000,
  appPermissionAndroid: locationPermission,
  appPermission: locationPermission,
  vipCallSupportStatus: true,
  vipCallSupport: {
    isDirectCallEnabled: false,
    directCallTitle: 'Unmatched industry-leading \ncall support',
    callSupportNumber: process.env.EXPO_PUBLIC_SUPPORT_NUMBER ?? '',
    anytimeSupportText: '24X7 Support',
    accessText: 'Exclusive access',
    assistanceText: 'Unparalleled assistance',
  },
} satisfies AppConfigRecord;

/**
 * Used for three messages below, so an edit changes them all. It takes one value, the link; a
 * second placeholder would need a further value wherever any of the three is filled in.
 */
const SHARE =
  'Hey! Come join me on Rara Tarvine - an exclusive Rara app from Kivora. Use my referral link: %s';
/**
 * Gives the general, add-cash, withdrawal and game variants the same wording. They are separate
 * keys in `kycModalInfo`, so one can get its own text without affecting the rest.
 */
const VERIFY = { title: 'Verify KYC to Continue', button: 'Verify KYC' };

/**
 * `purpose` follows the word "to" and is followed by a full stop, so pass a lower-case verb phrase
 * without punctuation: `join the contest` gives "Please complete your KYC to join the contest."
 * and then the help sentence. The result has no placeholder of its own.
 */
function completeKyc(purpose: string): string {
  return `Please complete your KYC to ${purpose}. For any help, write to us at ${SUPPORT_EMAIL}`;
}

/**
 * The winnings messages take different values: `referralWinningsMessage` needs amount, code and
 * link in that order, but `referralCategoryWinMsg` only amount and link. The ₹12516 in
 * `earnCashUpto` is also written out in the referral defaults, as `maxWin` and in several texts,
 * so change them together.
 */
export const appContentDefaults = {
  referralMessage: SHARE,
  referralWinningsMessage:
    'Hey! I have won ₹%s on Rara Tarvine You can play, compete and win too. Use my referral code %s to download Rara Tarvine now. Use link - %s',
  referralNoWinningsMessage: SHARE,
  referralCategoryWinMsg:
    'Hey! I have won ₹%s on Rara Tarvine You can play, compete and win too. Use my referral link %s',
  referralCategoryNoWinMsg: SHARE,
  /** Not used at the moment. "%s" stands for the link, the reward per friend, and the code. */
  referralMsgPaidPlaystore:
    'Hey! Come join me on Rara Tarvine and play Rara for real cash. Download the app here: %s We both earn upto ₹%s when you play. Use my referral code %s',
  minAmountErrorMsg: 'Please enter minimum amount ₹%s',
  showReferRedDot: true,
  referRedDotDaysValidity: 7,
  earnCashUpto: { refer: 'Upto ₹12516', leaderboard: 'Upto ₹35 lakh', overall: 'Upto ₹35.2 lakh' },
  missionsTnc: [
    'All prices inclusive of taxes.',
    'Once the payment is complete, the order cannot be cancelled or refunded.',
    'For any disputes, please raise the matter with Rara Tarvine Support team.',
  ],
  verifyAddressUsing: 'Using Aadhar card or Voter ID',
  verifyMethodTitles: 'Name on your %s should match.',
  verifyMethodTitles1: 'We will match name here with %s during KYC.',
  restrictedStates: 'Assam, Odisha, Andhra pradesh, Telangana, Tamil nadu, Nagaland or Sikkim',
  kycModalInfo: {
    title: VERIFY.title,
    button: VERIFY.button,
    addCashTitle: VERIFY.title,
    addCashButton: VERIFY.button,
    withdrawTitle: VERIFY.title,
    withdrawButton: VERIFY.button,
    gameTitle: VERIFY.title,
    gameButton: VERIFY.button,
    info: {
      kycRequiredMsg: 'Please do your KYC to add cash.',
      addCashBlocked: 'KYC is mandatory for lifetime add cash of %s or above',
      default:
        'To provide a safe and secure experience, please complete KYC for adding a cumulative cash amount over Rs. %s',
      joinContestBlocked: completeKyc('join the contest'),
      withdrawBlocked: completeKyc('withdraw your earnings'),
      paidGamesBlocked: completeKyc('go on playing paid games in the app'),
    },
  },
} satisfies AppContentRecord;

/** Settings for the advertisements for the paid app, which only the free build shows. */
export const appUpgradeDefaults = {
  /** If true, some advertisements open the upgrade screen in the app instead of a web page. */
  enableRedirection: false,
  cashAppLink: `${HOST_URL}/download`,
  toPaidAppRedirection: false,
  showAd: false,
  showReferralAd: false,
  showTournamentAd: false,
  showWalletAd: false,
  heading: 'Get Rara Tarvine Pro App Now!',
  subheading: 'Install Rara Tarvine in less than a minute',
  features: [
    'Add 100 to Get 110 instantly',
    'Win 3500 in 5 mins',
    'Enjoy Instant Withdrawal & New Formats',
  ],
  downloadButton: 'Download the Pro App Now',
  installButton: 'Install Now',
  launchButton: "Let's Go",
  adHeading1: 'Pro app =',
  adHeading2: 'Big rewards',
  adSubHeading: '₹100 ke deposit par milenge 110',
  apkAndHashDownloadUrls: DefaultAppDownloadURLs,
  apkDownloadUrl: DefaultAppDownloadURLs._64Bit.apk,
  appImgURL: `${HOST_URL}/appImages/raraUpdate.webp`,
  game: 'Rara Tarvine',
  appId: 'com.rara.tarvine',
};

/**
 * Covers 503 (service unavailable) and 504 (gateway timeout), which are often temporary. A 504
 * doesn't tell whether the server carried out the request, which matters when raising a count.
 * `apis` is empty, so no API has a count of its own here.
 */
export const apiRetryDefaults = {
  statusCodesToRetry: [503, 504],
  retryCount: { default: 2, apis: {} },
};

/**
 * `allLimitDefaults` spreads these groups into its own, so a key that is renamed or removed here
 * changes there as well. Each message takes one value.
 */
export const responsibleGamingDefaults = {
  timeLimit: { limitReachedMessage: 'You have reached your daily time limit of %s.' },
  addCashLimit: {
    daily: { limitReachedMessage: 'You have reached your daily add cash limit of ₹%s.' },
    monthly: { limitReachedMessage: 'You have reached your monthly add cash limit of ₹%s.' },
  },
};

/**
 * The notice is off by default. In strict mode the empty route list is inferred as `never[]`, so
 * code that puts routes into it needs a wider type.
 */
export const policyUpdatesDefaults = {
  default: {
    popup_enabled: false,
    popup_restricted_routes: [],
    interval_wait_time: 10_000,
    num_of_accept_retry: 1,
  },
};

/**
 * Texts about TDS, the tax that is deducted from winnings. The app replaces "%s" by amounts or
 * years.
 */
export const tdsDefaults = {
  /** Start of 1 April 2023 in India. */
  tdsPolicyChangeDate: 1_680_287_400_000,
  taxFreeAmount: {
    noTdsPopupHeading: 'What does no TDS mean?',
    noTdsPopupDescription:
      'No TDS will be deducted if you withdraw upto this amount. This amount is calculated based on the cumulative cash deposited by you.',
  },
  taxBreakdown: {
    withdrawRunningTotal: {
      title: 'Total withdrawals this year',
      description: 'Including current withdrawal amount',
    },
    addCashRunningTotal: {
      title: 'Total cash deposit this year',
      description: 'Including year starting balance of ₹%s',
    },
    netWinnings: { title: 'Net winnings', description: 'From 1 Apr, %s to 31 Mar, %s' },
    tdsNetWinnings: { title: '30% TDS applicable on net winnings' },
    tdsDeducted: { title: 'TDS already deducted this year', description: '(FY %s)' },
    tdsApplicable: {
      title: 'Current TDS Applicable',
      descriptionWithdrawAmount: '',
      descriptionPendingAmount: '',
    },
    disclaimer: 'TDS Applicable will be based on the amount you withdraw.',
  },
};
