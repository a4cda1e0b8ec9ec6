/*
 * Plays games for newly opened accounts and checks the discount credits that friend and inviter
 * receive. No test asks for a payment directly: it follows from adding a finished game or from
 * changing a hold. The tests share one clock, which they only move forward, so each opens its own
 * players.
 */
import { type Account, openAccount } from '../accounts';
import { moveClock, now } from '../clock';
import { addFinishedGame } from '../lobby/history';
import { findTemplate } from '../lobby/templates';
import type { Standing } from '../table';
import { balance } from '../wallet';
import { acceptInvitation, earnedBy, invitationOf, progressOf, setHold } from './invitations';
import { referralConfig } from './referralConfig';

const DAY = 24 * 60 * 60_000;
let games = 0;

/**
 * The given fee replaces that of the template, since only the fee and the outcome matter for the
 * targets.
 */
function play({ userId }: Account, fee: number, outcome: Standing['outcome'] = 'lost'): void {
  const template = findTemplate(5002);
  if (!template) {
    throw new Error('No such battle');
  }
  games += 1;
  addFinishedGame({
    battleId: String(games),
    userId,
    template: { ...template, fee },
    seats: [],
    standings: [{ userId, outcome, rank: 2, score: 0, prize: 0 }],
    startedAt: now(),
    endedAt: now(),
  });
}

let lastMobile = 9_100_000_000;
function open(): Account {
  lastMobile += 1;
  return openAccount(String(lastMobile));
}

function invited(): { friend: Account; inviter: Account } {
  const [inviter, friend] = [open(), open()];
  expect(acceptInvitation(friend, inviter.referralCode.toLowerCase())).toBeUndefined();
  return { inviter, friend };
}

/**
 * Credits are kept in paisa. A balance of 16,000 is 4,000 above this start, which `credits`
 * returns as 40.
 */
const START = 120_00;
const credits = (...players: Account[]) =>
  players.map(({ userId }) => (balance(userId).credits - START) / 100);

test('each target rewards both players once, and cancelled games don’t count', () => {
  const { inviter, friend } = invited();
  play(friend, 50, 'cancelled');
  expect(credits(inviter, friend)).toEqual([0, 0]);
  play(friend, 10);
  play(friend, 10);
  play(friend, 10);
  // The second game reaches the target of 20; the third makes it 30 and must not pay again.
  expect(credits(inviter, friend)).toEqual([20, 20]);
  // This game reaches two targets at once.
  play(friend, 1000);
  // 30 + 1000 = 1030 passes the targets 100 and 1000, which adds 2 × 20.
  expect(credits(inviter, friend)).toEqual([60, 60]);
});

test('the referral screen promises as much as the player can earn', () => {
  const { inviter, friend } = invited();
  play(friend, 500_000);
  expect(credits(inviter)).toEqual([referralConfig.maxWin]);
});

test('games after the first 30 days bring no reward', () => {
  const { inviter, friend } = invited();
  play(friend, 25);
  moveClock(31 * DAY);
  // This game still triggers the payment code, but it ended after the expiry and isn't added to
  // the 25.
  play(friend, 1000);
  expect(credits(inviter, friend)).toEqual([20, 20]);
  const invitation = invitationOf(friend.userId);
  expect(invitation && progressOf(invitation).played).toBe(25);
});

test('a referral code is accepted once, only from new players, and neither from its owner nor from the owner’s inviter', () => {
  const { inviter, friend } = invited();
  const other = open();
  expect(acceptInvitation(friend, inviter.referralCode)).toBeUndefined();
  expect(acceptInvitation(friend, other.referralCode)).toContain('already used');
  expect(acceptInvitation(other, other.referralCode)).toContain('your own');
  expect(acceptInvitation(other, 'RARA')).toContain('Invalid');
  // The inviter's account is still new here, so this refusal comes from the check for mutual
  // invitations.
  expect(acceptInvitation(inviter, friend.referralCode)).toContain('new players');
  moveClock(2 * DAY);
  expect(acceptInvitation(other, inviter.referralCode)).toContain('new players');
});

test('blocked rewards are paid once when the player is no longer blocked', () => {
  const { inviter, friend } = invited();
  setHold(inviter, { blocked: true, showKyc: true });
  play(friend, 100);
  expect(credits(inviter, friend)).toEqual([0, 40]);
  setHold(inviter, { blocked: false, showKyc: false });
  // Releasing again repeats the payment under the same keys, which must not change the balance.
  setHold(inviter, { blocked: false, showKyc: false });
  expect(credits(inviter, friend)).toEqual([40, 40]);
  const invitation = invitationOf(friend.userId);
  expect(invitation && earnedBy(inviter, invitation)).toBe(40);
});
