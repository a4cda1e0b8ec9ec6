import { now } from './clock';

export interface Account {
  userId: number;
  mobile: string;
  displayName: string;
  firstName: string;
  lastName: string;
  email: string;
  /** URL of the profile image, or an empty string. */
  picture: string;
  referralCode: string;
  state: string;
  /** Time at which the account was opened. */
  since: number;
  /** Set if the player can't sign in to any app. */
  blocked?: 'locked' | 'deleted';
  /** The player has deleted the account in the free build. The paid app still has it. */
  isDeletedInFreeBuild?: boolean;
}

const FIRST_USER_ID = 1001;
const byId = new Map<number, Account>();
const byMobile = new Map<string, Account>();

export function findAccount(userId: number): Account | undefined {
  return byId.get(userId);
}

export function findAccountByMobile(mobile: string): Account | undefined {
  return byMobile.get(mobile);
}

/** Finds an account for a control command. Throws if the number has no account. */
export function accountOf(mobile: unknown): Account {
  const account = byMobile.get(String(mobile));
  if (!account) {
    throw new Error(`No account with the number ${mobile}: sign in first`);
  }
  return account;
}

export function allAccounts(): Account[] {
  return [...byId.values()];
}

/** Returns the name of a player who has not chosen one, such as "Player3210". */
export const nameAtFirst = (mobile: string): string => `Player${mobile.slice(-4)}`;

/** Opens an account for a phone number, and calls the `onAccountOpened` listeners. */
export function openAccount(mobile: string, details: Partial<Account> = {}): Account {
  const userId = FIRST_USER_ID + byId.size;
  const account: Account = {
    userId,
    mobile,
    displayName: nameAtFirst(mobile),
    firstName: '',
    lastName: '',
    email: '',
    picture: '',
    referralCode: `RARA${userId}`,
    state: 'Maharashtra',
    since: now(),
    ...details,
  };
  byId.set(userId, account);
  byMobile.set(mobile, account);
  for (const listener of openListeners) {
    listener(account);
  }
  return account;
}

const openListeners = new Set<(account: Account) => void>();

export function onAccountOpened(listener: (account: Account) => void): void {
  openListeners.add(listener);
}
