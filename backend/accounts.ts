import { now } from './clock';

export interface Account {
  userId: number;
  mobile: string;
  displayName: string;
  firstName: string;
  lastName: string;
  email: string;
  /** Picture address, empty for none. */
  picture: string;
  referralCode: string;
  state: string;
  /** When it was opened. */
  since: number;
  blocked?: 'locked' | 'deleted';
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

/** For commands: a number that nobody has is a slip. */
export function accountOf(mobile: unknown): Account {
  const account = byMobile.get(String(mobile));
  if (!account) {
    throw new Error(`Nobody has signed in as ${mobile}`);
  }
  return account;
}

export function allAccounts(): Account[] {
  return [...byId.values()];
}

/** What a player is called until he chooses a name. */
export const nameAtFirst = (mobile: string): string => `Player${mobile.slice(-4)}`;

/** Opens an account for a phone number. Whoever cares for new accounts (the wallet) is told. */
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
