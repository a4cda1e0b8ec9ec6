import type { Context } from 'hono';
import type { Account } from './accounts';
import { rememberMissions } from './missions/missions';
import { isFreeBuild } from './missions/routes';
import { openUsedAccount } from './pastGames';
import { inviteSomeFriends } from './referral/pastFriends';

/** Whoever signs in by this number has played for months; by any other one he is new. */
export const OLD_HAND = '9999999999';

/** With friends at every stage of their way, and missions that are half done. */
export function openOldHand(context: Context): Account {
  const account = openUsedAccount(OLD_HAND, context.req.header('App-Type'));
  inviteSomeFriends(account);
  rememberMissions(account, isFreeBuild(context));
  return account;
}
