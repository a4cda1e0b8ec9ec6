import type { Context } from 'hono';
import type { Account } from './accounts';
import { createPastMissions } from './missions/missions';
import { isFreeBuild } from './missions/routes';
import { openUsedAccount } from './pastGames';
import { inviteSomeFriends } from './referral/pastFriends';

/** Whoever signs in by this number has played for months; by any other one he is new. */
export const SAMPLE_ACCOUNT_NUMBER = '9999999999';

/** With friends at every stage of their way, and missions that are half done. */
export function openSampleAccount(context: Context): Account {
  const account = openUsedAccount(SAMPLE_ACCOUNT_NUMBER, context.req.header('App-Type'));
  inviteSomeFriends(account);
  createPastMissions(account, isFreeBuild(context));
  return account;
}
