import { type Account, findAccount, onAccountOpened } from '../accounts';
import { now } from '../clock';
import { gamesOf, onGamePlayed, type PlayedGame } from '../lobby/history';
import { addTransaction, paisa, rupees, transactionsOf, type WalletTransaction } from '../wallet';

const DAY = 24 * 60 * 60_000;
/** Who was opened longer ago is no new player. */
const NEW_FOR = DAY;
const TIME_TO_PLAY = 30 * DAY;
/** Entry fees, in rupees, at which both sides are rewarded. */
const TARGETS = [20, 100, 1000, 2500, 10_000, 100_000, 500_000];
/** Discount credits for each side. */
export const REWARD = 20;
const REASON = 'referral';

/** A player who has come by another one's code. */
export interface Invitation {
  friend: Account;
  inviter: Account;
  joinedAt: number;
  expiry: number;
}

const byFriend = new Map<number, Invitation>();
const openedAt = new Map<number, number>();

interface Hold {
  /** The player's rewards wait until he has shown who he is. */
  blocked: boolean;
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

/** Those who came by this player's code, the last one first. */
export function invitationsBy(inviter: Account): Invitation[] {
  return [...byFriend.values()]
    .filter((invitation) => invitation.inviter === inviter)
    .sort((a, b) => b.joinedAt - a.joinedAt);
}

/** Codes are typed in capitals. */
function findInviter(code: string): Account | undefined {
  const account = findAccount(Number(code.replace(/^\D+/, '')));
  return account?.referralCode.toUpperCase() === code.toUpperCase() ? account : undefined;
}

/** Why a code can't be used, by this player if he is known already; none for a good one. */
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
    // The same one again is a repeated call.
    return known.inviter === inviter ? undefined : 'You have already used a referral code';
  }
  const isNew = now() - (openedAt.get(friend.userId) ?? 0) < NEW_FOR;
  const isMutual = byFriend.get(inviter.userId)?.inviter === friend;
  return isNew && !isMutual ? undefined : 'Referral codes are for new players only';
}

/** Ties a new player to who has invited him; answers why not. */
export function acceptInvitation(friend: Account, code: string, joinedAt = now()) {
  const refusal = refusalOf(code, friend);
  const inviter = findInviter(code);
  if (!refusal && inviter && !byFriend.has(friend.userId)) {
    const expiry = joinedAt + TIME_TO_PLAY;
    byFriend.set(friend.userId, { friend, inviter, joinedAt, expiry });
  }
  return refusal;
}

function stakeOf({ standings, template, userId }: PlayedGame): number {
  const isOff = standings.some((one) => one.userId === userId && one.outcome === 'cancelled');
  return isOff ? 0 : template.fee;
}

interface Milestone {
  target: number;
  reachedAt?: number;
}

/** What the friend has played for in his time, and when he has reached which target. */
export function progressOf({ friend, joinedAt, expiry }: Invitation) {
  const milestones: Milestone[] = TARGETS.map((target) => ({ target }));
  let played = 0;
  for (const game of gamesOf(friend.userId)) {
    if (game.endedAt >= joinedAt && game.endedAt <= expiry) {
      played += stakeOf(game);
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

/** All that is due; what has been paid before is not paid again. */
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

/** The player's rewards as the wallet has booked them, in the order of their time. */
export function rewardsOf({ userId }: Account): WalletTransaction[] {
  return transactionsOf(userId)
    .filter(({ reason }) => reason === REASON)
    .sort((a, b) => a.at - b.at);
}

/** In discount credits. */
export function sumOf(rewards: readonly WalletTransaction[]): number {
  return rupees(rewards.reduce((sum, { amounts }) => sum + (amounts.credits ?? 0), 0));
}

/** What an invitation has brought one of its sides. */
export function earnedBy(player: Account, invitation: Invitation): number {
  const keys = TARGETS.map((target) => keyOf(invitation, target, player));
  return sumOf(rewardsOf(player).filter(({ key }) => keys.includes(key)));
}

/** Which invitation and target a reward was for. */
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
