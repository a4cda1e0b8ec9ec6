import { nullOnFailure, preferenceStore } from '@device/store/storage';
import { readJson } from '@device/tools/readJson';
import type { ReferralStep } from './records';

const PreferenceKey = {
  USER_ID: 'USER_ID',
  USER_IMAGE: 'USER_IMAGE',
  LANGUAGE: 'LANGUAGE',
  PHONE_FIELD_TRY_COUNT: 'PHONE_FIELD_TRY_COUNT',
  OTP_FIELD_TRY_COUNT: 'OTP_FIELD_TRY_COUNT',
  RESPONSIBLE_GAMING_DATA: 'RESPONSIBLE_GAMING_DATA',
  REFERRAL_NOTIFICATION_DOT: 'REFERRAL_NOTIFICATION_DOT',
  TDS_NOTICE_TIME: 'TDS_NOTICE_TIME',
  TDS_POST_NOTICE_TIME: 'TDS_POST_NOTICE_TIME',
  TDS_WITHDRAW_INFO_TIME: 'TDS_WITHDRAW_INFO_TIME',
  POLICY_UPDATES_DATA: 'POLICY_UPDATES_DATA',
  TDS_GTM_MODAL_VISIBILITY: 'TDS_GTM_MODAL_VISIBILITY',
  KYC_SUPER_PROPERTIES: 'KYC_SUPER_PROPERTIES',
  CALENDAR_ID: 'CALENDAR_ID',
  SETTINGS_INFO_MODAL_SHOWN: 'SETTINGS_INFO_MODAL_SHOWN',
  LOCATION_DETAIL: 'LOCATION_DETAIL',
  LOCATION_TTL: 'LOCATION_TTL',
  STRICT_BLOCK_STATUS: 'STRICT_BLOCK_STATUS',
  IS_APK_DOWNLOADED: 'IS_APK_DOWNLOADED',
  IS_APK_INSTALLED: 'IS_APK_INSTALLED',
  IS_APK_DOWNLOAD_IN_PROGRESS: 'IS_APK_DOWNLOAD_IN_PROGRESS',
  LATEST_DOWNLOAD_VERSION: 'LATEST_DOWNLOAD_VERSION',
  APK_DOWNLOADED_BY: 'APK_DOWNLOADED_BY',
  REFERRAL_CODE: 'REFERRAL_CODE',
  TXN_EXTRA_TDS_MESSAGE_VIEWED: 'TXN_EXTRA_TDS_MESSAGE_VIEWED',
  TXN_REPORT_COACHMARK_VIEWED: 'TXN_REPORT_COACHMARK_VIEWED',
  IS_HELP_ME_CHOOSE_COACHMARK_SHOWN: 'IS_HELP_ME_CHOOSE_COACHMARK_SHOWN',
  GIF_WIDGET_COUNT_DATA: 'GIF_WIDGET_COUNT_DATA',
  EXTRA_TAX_PROMPT_DISMISSED: 'EXTRA_TAX_PROMPT_DISMISSED',
  FORFEITED_GAME: 'FORFEITED_GAME',
} as const;

/** Values that are deleted at sign-out. The others stay. */
const KEYS_OF_USER = [
  PreferenceKey.USER_ID,
  PreferenceKey.USER_IMAGE,
  PreferenceKey.RESPONSIBLE_GAMING_DATA,
  PreferenceKey.STRICT_BLOCK_STATUS,
  PreferenceKey.LOCATION_DETAIL,
  PreferenceKey.IS_HELP_ME_CHOOSE_COACHMARK_SHOWN,
  PreferenceKey.GIF_WIDGET_COUNT_DATA,
  // Consents that the server hasn't saved yet. The player is asked again after the next sign-in.
  PreferenceKey.POLICY_UPDATES_DATA,
];

export interface ResponsibleGamingData {
  timeLimit?: {
    /** Hours per day. Missing or 0 means no limit. */
    limit?: number;
    lastTimeStamp?: number;
    /** Milliseconds played on the day of `lastTimeStamp`. */
    totalPlayTime?: number;
    isDailyLimitReachedPopUpShown?: boolean;
  };
  addCashLimit?: {
    dailyLimit?: { limit?: number };
    monthlyLimit?: { limit?: number };
    dailyAddCashAmount?: { amount?: number };
    monthlyAddCashAmount?: { amount?: number };
    dailyAddCashPopupShown?: { isShown?: boolean; timeStamp?: number };
    monthlyAddCashPopupShown?: { isShown?: boolean; timeStamp?: number };
  };
}

export interface ForfeitedGame {
  battleURL: string;
  /** The forfeit no longer has to be sent to the server. */
  isOver: boolean;
}

/** Referral of a sign-up that isn't finished. */
export interface UnfinishedReferral {
  /** Code of the invitation link that the player has opened. */
  code?: string;
  /** Set once the player is signed in and only the screen for the referral code is left. */
  player?: { userId: string; mobile?: string; step: ReferralStep };
}

export interface UserLocationDetail {
  isLocationRestricted: boolean;
  blockType: string;
  allowedFlows: string[];
  locationFetchedTime: number;
  state: string;
}

export interface StrictBlockStatus {
  /** The spelling "sctrict" is stored on phones, so it can't be corrected. */
  status: 'none' | 'sctrict';
  state?: string;
}

/**
 * Saves and loads strings by key. Most calls return null if the phone's storage fails, so that a
 * full phone doesn't prevent a sign-in or sign-out. The calls that read or write several values,
 * `getAllKeys` and `clearSharedPrefItems` reject instead.
 */
export const AsyncStorageManager = {
  setSharedPrefItem: (key: string, value: unknown) =>
    nullOnFailure(() => preferenceStore.set(key, String(value))),
  setJSONValueSharedPrefItem: (key: string, value: unknown) =>
    nullOnFailure(() => preferenceStore.set(key, JSON.stringify(value))),
  setMultiValueSharedPrefItems: (pairs: [key: string, text: string][]) =>
    preferenceStore.setMany(pairs),
  getFromSharedPref: (key: string) => nullOnFailure(() => preferenceStore.get(key)),
  getMultiValueFromSharedPref: (keys: readonly string[]) => preferenceStore.getMany(keys),
  removeSharedPrefItem: (key: string) => nullOnFailure(() => preferenceStore.remove([key])),
  removeMultiValueFromSharedPref: (keys: readonly string[]) =>
    nullOnFailure(() => preferenceStore.remove(keys)),
  getAllKeys: () => preferenceStore.keys(),
  clearSharedPrefItems: () => preferenceStore.clear(),
  getExtraTaxPromptDismissed: () => getFlag(PreferenceKey.EXTRA_TAX_PROMPT_DISMISSED),
  setExtraTaxPromptDismissed: (flag: boolean) =>
    AsyncStorageManager.setSharedPrefItem(PreferenceKey.EXTRA_TAX_PROMPT_DISMISSED, flag),
};

const {
  setSharedPrefItem: set,
  setJSONValueSharedPrefItem: setRecord,
  getFromSharedPref: get,
} = AsyncStorageManager;

async function getFlag(key: string): Promise<boolean> {
  return (await get(key)) === 'true';
}

async function getNumber(key: string): Promise<number> {
  return Number(await get(key)) || 0;
}

/** Returns null if the value is missing or damaged. */
function getRecord<Value>(key: string): Promise<Value | null> {
  return nullOnFailure(async () => readJson((await preferenceStore.get(key)) ?? 'null') ?? null);
}

/** Typed getters and setters for the keys above. */
export const AsyncStorageProvider = {
  getUserId: () => get(PreferenceKey.USER_ID),
  setUserId: (userId: number | string) => set(PreferenceKey.USER_ID, userId),

  /** Always English: the app has no other language yet. */
  getCurrentLanguage: async () => 'english',
  setCurrentLanguage: (language: string) => set(PreferenceKey.LANGUAGE, language),

  getPhoneFieldTryCount: () => getNumber(PreferenceKey.PHONE_FIELD_TRY_COUNT),
  setPhoneFieldTryCount: (count: number) => set(PreferenceKey.PHONE_FIELD_TRY_COUNT, count),
  getOTPFieldTryCount: () => getNumber(PreferenceKey.OTP_FIELD_TRY_COUNT),
  setOTPFieldTryCount: (count: number) => set(PreferenceKey.OTP_FIELD_TRY_COUNT, count),

  getResponsibleGamingData: () =>
    getRecord<ResponsibleGamingData>(PreferenceKey.RESPONSIBLE_GAMING_DATA),
  setResponsibleGamingData: (record: ResponsibleGamingData) =>
    setRecord(PreferenceKey.RESPONSIBLE_GAMING_DATA, record),

  /**
   * Returns the forfeited game of the player who is signed in. It is kept after a sign-out, because
   * the server may still expect the player in that game after the next sign-in.
   */
  async getForfeitedGame(): Promise<ForfeitedGame | null> {
    const [game, userId] = await Promise.all([
      getRecord<ForfeitedGame & { userId?: string }>(PreferenceKey.FORFEITED_GAME),
      AsyncStorageProvider.getUserId(),
    ]);
    return game?.userId === userId ? game : null;
  },
  async setForfeitedGame(game: ForfeitedGame): Promise<void> {
    const userId = await AsyncStorageProvider.getUserId();
    await setRecord(PreferenceKey.FORFEITED_GAME, { ...game, userId });
  },

  getLastReferralDotTime: () => getNumber(PreferenceKey.REFERRAL_NOTIFICATION_DOT),
  setLastReferralDotTime: (time: number) => set(PreferenceKey.REFERRAL_NOTIFICATION_DOT, time),

  getLastTDSNoticeTime: () => getNumber(PreferenceKey.TDS_NOTICE_TIME),
  setLastTDSNoticeTime: (time: number) => set(PreferenceKey.TDS_NOTICE_TIME, time),
  getLastTDSPostNoticeTime: () => getNumber(PreferenceKey.TDS_POST_NOTICE_TIME),
  setLastTDSPostNoticeTime: (time: number) => set(PreferenceKey.TDS_POST_NOTICE_TIME, time),
  getLastTDSInfoModalTime: () => getNumber(PreferenceKey.TDS_WITHDRAW_INFO_TIME),
  setLastTDSInfoModalTime: (time: number) => set(PreferenceKey.TDS_WITHDRAW_INFO_TIME, time),
  getShowTDSGTMModal: async () => (await get(PreferenceKey.TDS_GTM_MODAL_VISIBILITY)) !== 'false',
  setShowTDSGTMModal: (flag: boolean) => set(PreferenceKey.TDS_GTM_MODAL_VISIBILITY, flag),

  /** Policies that the player has accepted, if the server could not save that. */
  getPolicyUpdatesData: <Policies>() => getRecord<Policies>(PreferenceKey.POLICY_UPDATES_DATA),
  setPolicyUpdatesData: (policies?: unknown) =>
    policies
      ? setRecord(PreferenceKey.POLICY_UPDATES_DATA, policies)
      : AsyncStorageManager.removeSharedPrefItem(PreferenceKey.POLICY_UPDATES_DATA),

  getKycSuperProperties: () =>
    getRecord<Record<string, unknown>>(PreferenceKey.KYC_SUPER_PROPERTIES),
  setKycSuperProperties: (record: Record<string, unknown>) =>
    setRecord(PreferenceKey.KYC_SUPER_PROPERTIES, record),

  getCalendarId: () => get(PreferenceKey.CALENDAR_ID),
  setCalendarId: (id: string) => set(PreferenceKey.CALENDAR_ID, id),
  getSettingsInfoModalShown: () => getFlag(PreferenceKey.SETTINGS_INFO_MODAL_SHOWN),
  setSettingsInfoModalShown: (flag: boolean) => set(PreferenceKey.SETTINGS_INFO_MODAL_SHOWN, flag),

  getUserLocationDetail: () => getRecord<UserLocationDetail>(PreferenceKey.LOCATION_DETAIL),
  setUserLocationDetail: (record: UserLocationDetail) =>
    setRecord(PreferenceKey.LOCATION_DETAIL, record),
  setUserLocationTTL: (value: number | string) => set(PreferenceKey.LOCATION_TTL, value),
  getStrictLocationBlockStatus: () =>
    getRecord<StrictBlockStatus>(PreferenceKey.STRICT_BLOCK_STATUS),
  setStrictLocationBlockStatus: (record: StrictBlockStatus) =>
    setRecord(PreferenceKey.STRICT_BLOCK_STATUS, record),

  getAPKDownloadStatus: () => getFlag(PreferenceKey.IS_APK_DOWNLOADED),
  setAPKDownloadStatus: (flag: boolean) => set(PreferenceKey.IS_APK_DOWNLOADED, flag),
  getAPKInstallStatus: () => getFlag(PreferenceKey.IS_APK_INSTALLED),
  setAPKInstallStatus: (flag: boolean) => set(PreferenceKey.IS_APK_INSTALLED, flag),
  getAPKProgress: () => getFlag(PreferenceKey.IS_APK_DOWNLOAD_IN_PROGRESS),
  setAPKProgress: (flag: boolean) => set(PreferenceKey.IS_APK_DOWNLOAD_IN_PROGRESS, flag),
  /** Version of this app that has downloaded the app package. */
  getAPKDownloader: () => get(PreferenceKey.APK_DOWNLOADED_BY),
  setAPKDownloader: (version: string) => set(PreferenceKey.APK_DOWNLOADED_BY, version),
  getbackgroundDownloadedVersion: () => get(PreferenceKey.LATEST_DOWNLOAD_VERSION),
  /** `version` is "0" while a new app package is being downloaded. */
  setbackgroundDownloadedVersion: (version: string) =>
    set(PreferenceKey.LATEST_DOWNLOAD_VERSION, version),
  async setDefaultUpdateStatus() {
    await set(PreferenceKey.IS_APK_DOWNLOADED, false);
    await set(PreferenceKey.IS_APK_INSTALLED, false);
    await set(PreferenceKey.IS_APK_DOWNLOAD_IN_PROGRESS, false);
  },

  getReferralCodeData: () => getRecord<UnfinishedReferral>(PreferenceKey.REFERRAL_CODE),
  setReferralCodeData: (record: UnfinishedReferral) =>
    setRecord(PreferenceKey.REFERRAL_CODE, record),
  removeReferralCodeData: () =>
    AsyncStorageManager.removeSharedPrefItem(PreferenceKey.REFERRAL_CODE),

  getTxnExtraTdsMessageViewed: () => getFlag(PreferenceKey.TXN_EXTRA_TDS_MESSAGE_VIEWED),
  setTxnExtraTdsMessageViewed: () => set(PreferenceKey.TXN_EXTRA_TDS_MESSAGE_VIEWED, true),
  getTxnReportCoachmarkViewed: () => getFlag(PreferenceKey.TXN_REPORT_COACHMARK_VIEWED),
  setTxnReportCoachmarkViewed: () => set(PreferenceKey.TXN_REPORT_COACHMARK_VIEWED, true),
  getIsHelpMeChooseCoachMarkShown: () => getFlag(PreferenceKey.IS_HELP_ME_CHOOSE_COACHMARK_SHOWN),
  setIsHelpMeChooseCoachMarkShown: () => set(PreferenceKey.IS_HELP_ME_CHOOSE_COACHMARK_SHOWN, true),

  /** Number of times that the player has closed each animated tile, by the tile's source. */
  getGifWidgetCountData: () =>
    getRecord<Record<string, number>>(PreferenceKey.GIF_WIDGET_COUNT_DATA),
  setGifWidgetCountData: (counts: Record<string, number>) =>
    setRecord(PreferenceKey.GIF_WIDGET_COUNT_DATA, counts),

  removeOnLogout: () => AsyncStorageManager.removeMultiValueFromSharedPref(KEYS_OF_USER),
};
