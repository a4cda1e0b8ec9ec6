import type { Context } from 'hono';
import type { Account } from './accounts';
import { createPastMissions } from './missions/missions';
import { isFreeBuild } from './missions/routes';
import { openAccountWithHistory } from './pastGames';
import { createPastFriends } from './referral/pastFriends';

/**
 * Signing in with this number opens an account with months of history. All other new numbers open
 * an account without history.
 */
export const SAMPLE_ACCOUNT_NUMBER = '9999999999';

/**
 * Creates the sample account: past games, invited friends at every stage, and half-finished
 * missions.
 */
export function openSampleAccount(context: Context): Account {
  const account = openAccountWithHistory(SAMPLE_ACCOUNT_NUMBER, context.req.header('App-Type'));
  createPastFriends(account);
  createPastMissions(account, isFreeBuild(context));
  return account;
}
