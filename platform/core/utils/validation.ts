/*
 * Answers questions about input, server codes and restrictions, mostly with a boolean or a label.
 * The checks of ids and JSON depend on their argument alone, while those for states and internal
 * users read the store at each call, and banners also depend on the clock and the kind of build.
 * Missing server data leads to a default and not to an error: an unknown code gets a general
 * label, and an absent list restricts nothing.
 */
import { KYC_STATUS, type KycStatus, WITHDRAW_TRANSACTION_STATUS } from '../constants';
import { getPlatformState } from '../store';
import { isPaidPlaystoreFlavour } from './build';

const LETTERS_AND_DIGITS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** For names and keys, not for secrets. */
export function generateRandomID(length: number): string {
  return Array.from({ length }, () =>
    LETTERS_AND_DIGITS.charAt(Math.floor(Math.random() * LETTERS_AND_DIGITS.length)),
  ).join('');
}

/**
 * The pattern is anchored at both ends, so spaces around the id or a line break after it make it
 * invalid.
 */
export function isValidUpi(id: string): boolean {
  return /^[\w.-]{3,}@[A-Za-z]{3,}$/.test(id);
}

export function isJsonString(text: string): boolean {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}

/**
 * A `Map` compares keys without conversion: the number 4 gives `COMPLETED`, but the string '4'
 * isn't found and falls back to `VERIFY`.
 */
const kycLabels = new Map<unknown, KycStatus>([
  [2, KYC_STATUS.PENDING],
  [4, KYC_STATUS.COMPLETED],
  [5, KYC_STATUS.REVERIFY],
]);

export function getKycStatus(code: unknown): KycStatus {
  return kycLabels.get(code) ?? KYC_STATUS.VERIFY;
}

const withdrawLabels = new Map<unknown, string>([
  [1, WITHDRAW_TRANSACTION_STATUS.New],
  [3, WITHDRAW_TRANSACTION_STATUS.Failed],
  [6, WITHDRAW_TRANSACTION_STATUS.Failed],
  [7, WITHDRAW_TRANSACTION_STATUS.Failed],
  [8, WITHDRAW_TRANSACTION_STATUS.Successful],
]);

/**
 * A code outside the table, for example 2, is shown as still in progress, so an unfamiliar code
 * isn't presented as a final result.
 */
export function getWithdrawStatus(code: unknown): string {
  return withdrawLabels.get(code) ?? WITHDRAW_TRANSACTION_STATUS.Processing;
}

/**
 * Dates can be epoch milliseconds or a text that `Date` can parse. Null, 0 and an empty text set
 * no limit. Neither does a text that can't be parsed, because comparisons with NaN are false.
 */
export interface BannerConditions {
  inactiveDate?: number | string | null;
  showDate?: number | string | null;
  screens?: readonly string[];
  platform?: string;
  showOnPlaystoreApp?: boolean;
}

/** Whether a banner may be shown now, on this screen or, without one, on this platform. */
export function validateBanner({
  bannerData = {},
  screen,
  platformType,
}: {
  bannerData?: BannerConditions;
  screen?: string;
  platformType?: string;
}): boolean {
  const { inactiveDate, showDate, screens, platform, showOnPlaystoreApp } = bannerData;
  if (isPaidPlaystoreFlavour() && !showOnPlaystoreApp) {
    return false;
  }
  const now = Date.now();
  // The start belongs to the period and the end doesn't: with `showDate` 1000 and `inactiveDate`
  // 2000, the banner is shown from 1000 to 1999.
  const over = inactiveDate && new Date(inactiveDate).getTime() <= now;
  const early = showDate && new Date(showDate).getTime() > now;
  if (over || early) {
    return false;
  }
  // If a screen is given, it decides alone and `platform` is ignored, so a banner without
  // `screens` isn't shown there. Without a screen, a banner that names no platform fits
  // everywhere.
  return screen ? Boolean(screens?.includes(screen)) : !platform || platform === platformType;
}

/**
 * All three texts must be filled in, and `openUrlIn` may be written in any case, so 'App' counts
 * as well.
 */
export function checkIfShouldNavigateToInAppInfoScreen(
  openUrlIn?: string,
  browserUrl?: string,
  buttonText?: string,
  buttonDeeplink?: string,
): boolean {
  return openUrlIn?.toLowerCase() === 'app' && Boolean(browserUrl && buttonText && buttonDeeplink);
}

export function isBannedState(state: string): boolean {
  const banned = getPlatformState().splashStore.bannedStates?.games ?? [];
  return banned.some((name) => name.toLowerCase() === state.toLowerCase());
}

/** Whether the server bars this internal user here; `source` is an `INTERNAL_USER_BLOCK_DIALOG_SOURCE`. */
export function showInternalUserBlockPopup(source: number): boolean {
  const { isInternalUser, internalUserBlockScreens } = getPlatformState().authStore;
  return Boolean(isInternalUser && internalUserBlockScreens?.includes(source));
}

/**
 * Empty addresses are dropped, and a missing offer gives an empty list. The same address serves as
 * both the main and the small image field.
 */
export function formatAddCashOfferBanners(offer?: { screenName: string; bannerUrls?: string[] }) {
  return (offer?.bannerUrls ?? []).filter(Boolean).map((address) => ({
    openUrlIn: 'app',
    conditional: 'always',
    screenName: offer?.screenName,
    mainImageUrl: address,
    imageUrl: address,
  }));
}
