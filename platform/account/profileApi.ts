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
  // The server expects the doubled slash that this makes of the address.
  deleteAccount: '/api/user/playstore/delete',
} as const;

function address(path: keyof typeof PATHS): string {
  return baseUrl() + PATHS[path];
}

export function fetchCurrentBalanceV2() {
  return get<Envelope<CashProfileRecord>>({ url: address('cashProfile') });
}

export function getProfileData() {
  return get<Envelope<ProfileRecord>>({ url: address('profile') });
}

export function getWalletBalance() {
  return get<Envelope<BalanceRecord>>({ url: address('balance') });
}

/** Comes without an envelope; whoever draws it knows its three parts. */
export function getTotalGameSummary() {
  return get<Record<string, unknown>>({ url: address('gameSummary') });
}

/** Sends only what is set, so that an empty field never clears the server's value. */
export function updateProfile(changes: ProfileChanges) {
  const sent = {
    mobile: changes.mobileNumber,
    displayName: changes.displayName,
    fName: changes.firstName,
    lName: changes.lastName,
    email: changes.emailId,
    language: changes.language,
  };
  return put<Envelope<ProfileUpdateRecord>>({
    url: address('update'),
    data: JSON.stringify(sent, (_, value) => value || undefined),
  });
}

export function addGoogleMail({ payload }: { payload: { googleAuthToken: string } }) {
  return post<Envelope<{ email?: string }>>({ url: address('addGoogle'), data: payload });
}

export function getHamburgerProfileData() {
  return get<Envelope<MenuProfileRecord>>({ url: address('menuProfile') });
}

export function deleteAccount() {
  return post<Envelope>({ url: address('deleteAccount'), data: {} });
}
