export const LoginRoutes = {
  LOGIN: 'Login',
  webRoute: '/login',
  OTP: 'OTPVerification',
  REFERRAL_CODE: 'ReferralCode',
} as const;

export const EarnCashRoutes = { EARN_CASH: 'EarnCash' } as const;

export const MissionRoutes = { MISSIONS: 'Missions', MISSION_DETAILS: 'MissionDetails' } as const;

export const KycRoutes = {
  /** Contains all screens of the KYC SDK. */
  COMPLIANCE_SDK: 'compliance_sdk',
  KYC_UPDATE: 'KycUpdate',
  PAN_RECHECK: 'PanRecheck',
  BANK_VERIFY: 'BankVerify',
  PAN_DETAILS: 'PanDetails',
  UPLOAD_DOCUMENT: 'UploadDocument',
  VERIFICATION_SUCCESS: 'VERIFICATION_SUCCESS',
} as const;

export const addressRoutes = {
  ADDRESS_VERIFICATION: 'AddressVerification',
  VOTER_ID_VERIFICATION: 'VoterIdVerification',
  VERIFY_VOTER_DETAILS: 'VerifyVoterDetails',
  STATE_SELECTION: 'StateSelection',
  AADHAR_VERIFICATION: 'AadharVerification',
  ADDRESS_VERIFICATION_STATUS: 'VerificationStatus',
  INSTANT_VERIFICTION_METHODS: 'InstantVerificationMethods',
  INSTANT_VERIFICATION_SUCCESS: 'InstantVerificationSuccess',
} as const;

export const WithdrawCashRoutes = {
  WITHDRAW_CASH: 'WithdrawCash',
  WITHDRAWAL_CONFIRMATION: 'withdrawalconfirmation',
  WITHDRAWAL_CONFIRMATION_GST: 'withdrawalconfirmationgst',
  BANK_VERIFICATION: 'BankVerification',
  UPI_VERIFICATION: 'UpiVerification',
  WITHDRAW_OFFER: 'WithdrawOffer',
} as const;

export const ProfileRoutes = {
  MY_PROFILE: 'MyProfile',
  UPDATE_PROFILE: 'UpdateProfile',
  ADD_MAIL: 'AddEmail',
  DELETE_ACCOUNT: 'DeleteAccount',
} as const;

export const ReferralRoutes = { INVITATION: 'InviteFriends' } as const;

export const WalletRoutes = { MY_WALLET: 'MyWallet' } as const;

const MyGamesRoutes = { MY_GAMES: 'MyGames', MY_GAMES_DETAILS: 'MyGamesDetails' } as const;

const AddCashRoutes = { ADD_CASH: 'AddCash', ADD_CASH_SUCCESS: 'AddCashSuccess' } as const;

const ResponsibleGamingRoutes = { RESPONSIBLE_GAMING: 'ResponsibleGaming' } as const;

const RedeemBonusRoute = { REDEEM_BONUS: 'RedeemBonus' } as const;

export const GuideRoute = { GUIDE: 'Guide' } as const;

export const BannerRoutes = { IN_APP_INFO_SCREEN: 'InAppInfoScreen' } as const;

const TdsRoute = {
  TDS_CERTIFICATE: 'TdsCertificate',
  TDS_TRANSACTION_DETAILS: 'TdsTransactionDetails',
  TDS_CERTIFICATE_REPORTS: 'TdsCertificateReports',
  TDS_BREAKDOWN: 'TdsBreakdown',
} as const;

const TransactionsRoute = {
  ALL_TRANSACTIONS_OLD: 'AllTransactionsOld',
  WITHDRAWAL_DETAILS: 'WithdrawalDetails',
  ALL_TRANSACTIONS: 'AllTransactions',
  TRANSACTION_DETAILS: 'TransactionDetails',
  TRANSACTION_REPORTS: 'TransactionReports',
  REPORTS_REDIRECT: 'ReportsRedirect',
} as const;

export const AppUpdateRoutes = {
  APP_UPDATE: 'AppUpdate',
  IMMEDIATE_INAPP_UPDATE: 'immediateinappupdate',
} as const;

export const StoryRoutes = { STORY_SCREEN: 'StoryScreen' } as const;

/**
 * All routes of the platform. If no screen is registered for a route, opening it only shows a
 * message.
 */
export const PlatformRoutes = {
  ...LoginRoutes,
  ...EarnCashRoutes,
  ...MissionRoutes,
  ...KycRoutes,
  ...addressRoutes,
  ...WithdrawCashRoutes,
  ...ProfileRoutes,
  ...ReferralRoutes,
  ...WalletRoutes,
  ...MyGamesRoutes,
  ...AddCashRoutes,
  ...ResponsibleGamingRoutes,
  ...RedeemBonusRoute,
  ...GuideRoute,
  ...BannerRoutes,
  ...TdsRoute,
  ...TransactionsRoute,
  ...AppUpdateRoutes,
  ...StoryRoutes,
} as const;

/** Screens that dialogs, missions and invitations open in any of the company's apps. */
export const AppRoutes = {
  ADD_CASH: AddCashRoutes.ADD_CASH,
  KYC_UPDATE: KycRoutes.KYC_UPDATE,
  /** Page about referrals that some apps have in addition to `INVITATION`. */
  REFERRAL: 'referral',
  INVITATION: ReferralRoutes.INVITATION,
  ADDRESS_VERIFICATION: addressRoutes.ADDRESS_VERIFICATION,
} as const;

/**
 * Parameters of each screen. The `area.ts` that registers the screen adds the entry: `declare
 * module '@platform/core/routes' { interface RouteParams { Guide: GuideParams } }`.
 */
export interface RouteParams {
  /** Other routes without parameters need no entry. */
  [PlatformRoutes.LOGIN]: undefined;
}

export type RouteName =
  keyof RouteParams | Exclude<(typeof PlatformRoutes)[keyof typeof PlatformRoutes], '/login'>;
export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams
  ? RouteParams[Name]
  : undefined;
/**
 * Type of the parameters as last argument of a function. Optional if the screen doesn't require
 * any.
 */
export type WithParams<Name extends RouteName> =
  undefined extends ParamsOf<Name>
    ? [params?: ParamsOf<Name>]
    : Partial<ParamsOf<Name>> extends ParamsOf<Name>
      ? [params?: ParamsOf<Name>]
      : [params: ParamsOf<Name>];
