/**
 * Referral rewards: a new player (the friend) enters the code of another player (the inviter). Within 30 days
 * the entry fees of the friend's games are added up. At each of the `TARGETS` both players get a reward in
 * discount credits.
 */

import { type Account, findAccount, onAccountOpened } from '../accounts';
import { now } from '../clock';
import { gamesOf, onGamePlayed, type PlayedGame } from '../lobby/history';
import { addTransaction, paisa, rupees, transactionsOf, type WalletTransaction } from '../wallet';

const DAY = 24 * 60 * 60_000;
/** Time after the opening of an account in which a code can be entered. */
const NEW_PLAYER_MS = DAY;
/** Days after the registration in which the friend's games count. */
export const TIME_TO_PLAY_DAYS = 30;
/** Totals of entry fees in rupees. */
export const TARGETS = [20, 100, 1000, 2500, 10_000, 100_000, 500_000];
/** Discount credits for each of the two players, per target. */
export const REWARD = 20;
const REASON = 'referral';

/** A new player (`friend`) who has used the code of another one (`inviter`). */
export interface Invitation {
  friend: Account;
  inviter: Account;
  joinedAt: number;
  expiry: number;
}

/** Invitations by the user id of the friend. */
const byFriend = new Map<number, Invitation>();
const openedAt = new Map<number, number>();

interface Hold {
  /** Rewards aren't paid while this is true. */
  blocked: boolean;
  /** Whether the app asks the player to complete the KYC. */
  showKyc: boolean;
}
const holds = new Map<number, Hold>();

onAccountOpened(({ userId }) => openedAt.set(userId, now()));
onGamePlayed(({ userId }) => {
  const invitation = byFriend.get(userId);
  if (invitation) {
    payRewards(invitation);
  }
});

export function invitationOf(friendId: number): Invitation | undefined {
  return byFriend.get(friendId);
}

/** Invitations with this player's code, the latest one first. */
export function invitationsBy(inviter: Account): Invitation[] {
  return [...byFriend.values()]
    .filter((invitation) => invitation.inviter === inviter)
    .sort((a, b) => b.joinedAt - a.joinedAt);
}

/** Finds the owner of a referral code, in upper or lower case. */
function findInviter(code: string): Account | undefined {
  const account = findAccount(Number(code.replace(/^\D+/, '')));
  return account?.referralCode.toUpperCase() === code.toUpperCase() ? account : undefined;
}

/**
 * Returns why a code can't be used, or undefined if it can. Before the sign-in there is no `friend`, and only the
 * code itself is checked.
 */
export function refusalOf(code: string, friend?: Account): string | undefined {
  const inviter = findInviter(code);
  if (!inviter || inviter.blocked) {
    return 'Invalid referral code';
  }
  if (!friend) {
    return undefined;
  }
  if (inviter === friend) {
    return 'You cannot use your own referral code';
  }
  const known = byFriend.get(friend.userId);
  if (known) {
    // The same code again is a repeated call, and succeeds.
    return known.inviter === inviter ? undefined : 'You have already used a referral code';
  }
  const isNew = now() - (openedAt.get(friend.userId) ?? 0) < NEW_PLAYER_MS;
  const isMutual = byFriend.get(inviter.userId)?.inviter === friend;
  return isNew && !isMutual ? undefined : 'Referral codes are for new players only';
}

/** Saves who has invited a new player. Returns the reason for a refusal, or undefined for success. */
export function acceptInvitation(friend: Account, code: string, joinedAt = now()) {
  const refusal = refusalOf(code, friend);
  const inviter = findInviter(code);
  if (!refusal && inviter && !byFriend.has(friend.userId)) {
    const expiry = joinedAt + TIME_TO_PLAY_DAYS * DAY;
    byFriend.set(friend.userId, { friend, inviter, joinedAt, expiry });
  }
  return refusal;
}

/** Returns the fee that counts towards the targets: none for a cancelled game. */
function countedFee({ standings, template, userId }: PlayedGame): number {
  const isCancelled = standings.some((one) => one.userId === userId && one.outcome === 'cancelled');
  return isCancelled ? 0 : template.fee;
}

interface Milestone {
  target: number;
  reachedAt?: number;
}

/** Returns the total of the friend's entry fees in the first 30 days, and when each target was reached. */
export function progressOf({ friend, joinedAt, expiry }: Invitation) {
  const milestones: Milestone[] = TARGETS.map((target) => ({ target }));
  let played = 0;
  for (const game of gamesOf(friend.userId)) {
    if (game.endedAt >= joinedAt && game.endedAt <= expiry) {
      played += countedFee(game);
      for (const milestone of milestones) {
        if (played >= milestone.target) {
          milestone.reachedAt ??= game.endedAt;
        }
      }
    }
  }
  return { played, milestones };
}

const keyOf = ({ friend }: Invitation, target: number, to: Account) =>
  `${REASON}:${friend.userId}:${target}:${to.userId}`;

/** Pays all rewards that are due. The wallet ignores those that were paid before, because their keys repeat. */
function payRewards(invitation: Invitation): void {
  for (const { target, reachedAt } of progressOf(invitation).milestones) {
    for (const side of [invitation.friend, invitation.inviter]) {
      if (reachedAt !== undefined && !holdOf(side)?.blocked) {
        const key = keyOf(invitation, target, side);
        addTransaction(key, side.userId, REASON, { credits: paisa(REWARD) }, reachedAt);
      }
    }
  }
}

/** The player's referral rewards from the wallet, the oldest one first. */
export function rewardsOf({ userId }: Account): WalletTransaction[] {
  return transactionsOf(userId).filter(({ reason }) => reason === REASON);
}

/** Total in discount credits. */
export function totalCreditsOf(rewards: readonly WalletTransaction[]): number {
  return rupees(rewards.reduce((sum, { amounts }) => sum + (amounts.credits ?? 0), 0));
}

/** Discount credits that this player, the friend or the inviter, has earned by an invitation. */
export function earnedBy(player: Account, invitation: Invitation): number {
  const keys = TARGETS.map((target) => keyOf(invitation, target, player));
  return totalCreditsOf(rewardsOf(player).filter(({ key }) => keys.includes(key)));
}

/** Returns the invitation and the target for which a reward was paid. */
export function sourceOf({ key }: WalletTransaction): { invitation?: Invitation; target: number } {
  const [, friendId, target] = key.split(':').map(Number);
  return { invitation: byFriend.get(friendId ?? 0), target: target ?? 0 };
}

export function holdOf({ userId }: Account): Hold | undefined {
  return holds.get(userId);
}

export function setHold(player: Account, hold: Hold): void {
  holds.set(player.userId, hold);
  const own = byFriend.get(player.userId);
  for (const invitation of [...(own ? [own] : []), ...invitationsBy(player)]) {
    payRewards(invitation);
  }
}
