import type * as authActions from '../actions/auth';
import { actionTypes, type SessionResult } from '../actions/auth';
import { APP_TYPE } from '../constants';
import type {
  AttributionData,
  InstantAddressOffer,
  LocationRecord,
  ReferralStep,
  SessionUser,
  SignInUser,
  UserAddress,
} from '../records';
import { KivoraPlatform } from '../registry';
import { InternetStatus } from '../sentinels';

export interface AuthState {
  isUserLoggedIn: boolean;
  userId: string;
  /** Undefined if the server's reply has none, like the other optional fields here. */
  sessionId?: string;
  autoAppliedReferralCode: string;
  /** Set if the app was closed while it asked a new player for a referral code. */
  unfinishedReferralStep?: ReferralStep;
  isValidGeolocation: boolean;
  isValidGeolocationFailed: boolean;
  /** Time at which the last location check ended. */
  locationTime: number;
  skill: number;
  appFlyerStatus: AttributionData | null;
  appFlyerData?: AttributionData | null;
  userSegment: string | null;
  isInternalUser?: boolean;
  internalUserBlockScreens?: number[];
  language: null;
  haveReferral: boolean;
  firstTimeUser?: boolean;
  /** One-tap sign-in is available on this phone. */
  truecallerFlag: boolean;
  address?: UserAddress;
  location?: LocationRecord;
  addressAllowedFlows?: string[];
  allowedFlows?: string[];
  isUsersLocationValidInCurrentSession: boolean;
  isConnected: InternetStatus;
  currentRoute: null;
  isInstantAddressVerified?: boolean;
  instantAddress: InstantAddressOffer;
  /** The player has asked to be signed out, and the server hasn't replied yet. */
  logoutInProgress: boolean;
  /** Merchant id of the payment SDK. */
  juspayMID?: string;
}

const initStoreState: AuthState = {
  isUserLoggedIn: false,
  userId: '',
  sessionId: '',
  autoAppliedReferralCode: '',
  isValidGeolocation: false,
  isValidGeolocationFailed: false,
  locationTime: Date.now(),
  skill: 1,
  appFlyerStatus: null,
  appFlyerData: null,
  userSegment: null,
  isInternalUser: false,
  internalUserBlockScreens: [],
  language: null,
  haveReferral: false,
  firstTimeUser: false,
  truecallerFlag: false,
  address: {},
  location: {},
  addressAllowedFlows: [],
  allowedFlows: [],
  isUsersLocationValidInCurrentSession: false,
  isConnected: InternetStatus.CONNECTED,
  currentRoute: null,
  isInstantAddressVerified: false,
  instantAddress: { isFeatureActive: false, bonusToUserPercentage: 0, bonusAmount: 0 },
  logoutInProgress: false,
  juspayMID: 'kivora',
};

const ATTRIBUTION_KEYS = [
  'af_status',
  'media_source',
  'af_sub1',
  'af_adset',
  'campaign',
  'shortlink',
];

type User = Pick<SessionUser, 'segment' | 'raraSegment' | 'rummySegment'>;

function getUserSegment(user?: User): string | undefined {
  switch (KivoraPlatform.getAppType()) {
    case APP_TYPE.CASUAL:
      return user?.raraSegment;
    case APP_TYPE.RUMMY:
      return user?.rummySegment;
    default:
      return user?.segment;
  }
}

function fromUser(user: SignInUser & SessionUser, userId?: number | string) {
  return {
    userSegment: getUserSegment(user) ?? null,
    userId: userId ? String(userId) : '',
    sessionId: user.sid,
    skill: Math.abs(user.skill || 1),
    isInternalUser: user.internalUser,
    juspayMID: user.juspayMID,
    internalUserBlockScreens: user.internalUserBlockScreens,
    isInstantAddressVerified: user.isInstantAddressVerified,
    address: user.address,
  };
}

type AuthAction = SessionResult | ReturnType<(typeof authActions)[CreatorName]>;
type CreatorName = Exclude<keyof typeof authActions, 'actionTypes'>;

export function authReducer(state: AuthState = initStoreState, action: AuthAction): AuthState {
  switch (action.type) {
    case actionTypes.SET_USER_DATA: {
      const { userData } = action.payload;
      return {
        ...state,
        ...fromUser(userData, userData.userId),
        firstTimeUser: userData.isNewToBrand,
      };
    }
    case actionTypes.LOGIN_FINISHED:
      return { ...state, isUserLoggedIn: true };
    case actionTypes.AUTO_APPLY_REFERRAL:
      return { ...state, autoAppliedReferralCode: action.payload.referralCode };
    case actionTypes.RESUME_REFERRAL_STEP:
      return { ...state, unfinishedReferralStep: action.payload.step };
    case actionTypes.SET_TRUECALLER_FLAG:
      return { ...state, truecallerFlag: true };
    case actionTypes.SET_APPSFLYER_DATA: {
      const { data } = action.payload;
      const known = ATTRIBUTION_KEYS.filter((key) => data?.[key]);
      const appFlyerStatus = Object.fromEntries(known.map((key) => [key, data?.[key]]));
      return { ...state, appFlyerStatus, appFlyerData: data };
    }
    case actionTypes.START_SESSION_SUCCEEDED: {
      const user = action.payload.response.data;
      return { ...state, ...fromUser(user, user.loggedInUserId), isUserLoggedIn: true };
    }
    case actionTypes.LOGOUT_USER:
      return {
        ...state,
        logoutInProgress: state.logoutInProgress || !action.payload.sessionExpired,
      };
    case actionTypes.LOGOUT_USER_FAILED:
      return { ...state, logoutInProgress: false };
    case actionTypes.LOGOUT_USER_SUCCEEDED:
      return { ...initStoreState };
    case actionTypes.GEOLOCATION_VALID:
      return { ...state, isValidGeolocation: true, locationTime: Date.now() };
    case actionTypes.GEOLOCATION_INVALID:
      return {
        ...state,
        isValidGeolocation: false,
        isValidGeolocationFailed: true,
        locationTime: Date.now(),
      };
    case actionTypes.SET_USER_ADDRESS: {
      const { address } = action.payload;
      return {
        ...state,
        // A later location check can't undo the verification of the address.
        address: { ...address, verified: state.address?.verified || address.verified },
      };
    }
    case actionTypes.SET_USER_LOCATION:
      return { ...state, location: action.payload.location?.data };
    case actionTypes.SET_ALLOWED_FLOWS:
      return { ...state, ...action.payload };
    case actionTypes.SET_USER_LOCATION_STATUS_IN_STORE:
      return { ...state, isUsersLocationValidInCurrentSession: action.payload };
    case actionTypes.SET_USER_INTERNET_CONNECTIVITY_STATUS:
      return { ...state, isConnected: action.payload };
    case actionTypes.SET_INSTANT_ADDRESS_VERIFICATION_DATA: {
      const { isFeatureActive, bonusToUserPercentage, bonusAmount } =
        action.payload.instantAddress ?? {};
      return { ...state, instantAddress: { isFeatureActive, bonusToUserPercentage, bonusAmount } };
    }
    case actionTypes.SET_IS_INSTANT_ADDRESS_VERIFIED:
      return { ...state, ...action.payload };
    default:
      return state;
  }
}
