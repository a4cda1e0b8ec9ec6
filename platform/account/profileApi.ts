/*
 * Sends the account requests to the server: profile, balance, statistics, changes to the profile
 * and deletion of the account. Each function only builds the request and returns the promise of
 * its result; storing the reply and reacting to failures is left to the callers, such as the
 * workers. All addresses come from one table of paths, joined to the base URL at the time of the
 * call.
 */
import { get, post, put } from '@platform/core/http';
import type {
  BalanceRecord,
  CashProfileRecord,
  MenuProfileRecord,
  ProfileChanges,
  ProfileRecord,
  ProfileUpdateRecord,
} from '@platform/core/records';
import type { Envelope } from '@platform/core/reply';
import { baseUrl } from '@platform/core/utils/build';

const PATHS = {
  cashProfile: 'bfm/api/v2/getcashprofile',
  profile: 'bfm/api/getcashprofile',
  balance: 'bfm/api/currentBalance',
  gameSummary: 'api/v2/total-game-summary',
  update: 'api/user/update',
  addGoogle: 'api/user/addGoogle',
  menuProfile: 'api/user/hamburger',
  // The base URL already ends with a slash. The server expects two in this URL.
  deleteAccount: '/api/user/playstore/delete',
} as const;

/**
 * Joins the two parts without adding a slash, so a new path must not start with one unless the
 * server wants it doubled.
 */
function urlOf(path: keyof typeof PATHS): string {
  return baseUrl() + PATHS[path];
}

export function fetchCurrentBalanceV2() {
  return get<Envelope<CashProfileRecord>>({ url: urlOf('cashProfile') });
}

export function getProfileData() {
  return get<Envelope<ProfileRecord>>({ url: urlOf('profile') });
}

export function getWalletBalance() {
  return get<Envelope<BalanceRecord>>({ url: urlOf('balance') });
}

/** Unlike other replies, this one has no envelope. For its content see `GameSummary`. */
export function getTotalGameSummary() {
  return get<Record<string, unknown>>({ url: urlOf('gameSummary') });
}

/** Leaves out empty fields, because they would delete the server's values. */
export function updateProfile(changes: ProfileChanges) {
  // Translates the app's field names to the server's, for example `firstName` to `fName`. A field
  // of `ProfileChanges` that is not listed here is not sent.
  const sent = {
    mobile: changes.mobileNumber,
    displayName: changes.displayName,
    fName: changes.firstName,
    lName: changes.lastName,
    email: changes.emailId,
    language: changes.language,
  };
  // `JSON.stringify` drops properties for which the replacer returns undefined. With the name
  // 'Asha' and the email '', only {"displayName":"Asha"} is sent. The test is for falsy values, so
  // 0 and false would be dropped as well.
  return put<Envelope<ProfileUpdateRecord>>({
    url: urlOf('update'),
    data: JSON.stringify(sent, (_, value) => value || undefined),
  });
}

/**
 * Takes an object shaped like the action, so the worker can pass its action on unchanged. Only
 * `payload` is sent.
 */
export function addGoogleMail({ payload }: { payload: { googleAuthToken: string } }) {
  return post<Envelope<{ email?: string }>>({ url: urlOf('addGoogle'), data: payload });
}

export function getHamburgerProfileData() {
  return get<Envelope<MenuProfileRecord>>({ url: urlOf('menuProfile') });
}

export function deleteAccount() {
  return post<Envelope>({ url: urlOf('deleteAccount'), data: {} });
}
