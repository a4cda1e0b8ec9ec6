/*
 * Checks missions through their functions, without HTTP. Each test opens its own account, adds
 * games or wallet transactions, moves the shared clock and reads progress or claims again. Since
 * progress is computed from that data on demand, a `Mission` object taken early can still be
 * claimed after later games.
 */
import { type Account, openAccount } from '../accounts';
import { dayInIndia, moveClock, now } from '../clock';
import { addFinishedGame } from '../lobby/history';
import { findTemplate } from '../lobby/templates';
import { openAccountWithHistory } from '../pastGames';
import { setHold } from '../referral/invitations';
import type { Standing } from '../table';
import { addTransaction, balance, transactionsOf } from '../wallet';
import {
  activeMissions,
  claim,
  claimedMissions,
  createPastMissions,
  earnedByMissions,
  findMission,
  missedMissions,
  progressOf,
} from './missions';

const DAY = 24 * 60 * 60_000;
const START = 120_00;
let last = 9_200_000_000;

function open(): Account {
  last += 1;
  return openAccount(String(last));
}

function play({ userId }: Account, outcome: Standing['outcome'] = 'lost', battle = 5002): void {
  const template = findTemplate(battle);
  if (template) {
    addFinishedGame({
      battleId: String(now()),
      userId,
      template,
      seats: [],
      standings: [{ userId, outcome, rank: 1, score: 0, prize: 0 }],
      startedAt: now(),
      endedAt: now(),
    });
  }
}

const mission = (player: Account, task: string) =>
  activeMissions(player, false).find((one) => one.task.id === task);
const progress = (player: Account, task: string) => {
  const found = mission(player, task);
  return found && progressOf(found);
};

test('a mission counts only finished battles and deposits of its own period', () => {
  const player = open();
  play(player, 'cancelled');
  expect(progress(player, 'battles')).toBe(0);
  play(player, 'won');
  // Battle 5005 is for four players and costs 5 rupees. It counts for `fours`, but `battles` needs
  // a fee of at least 10 and stays at 1.
  play(player, 'lost', 5005);
  expect([progress(player, 'battles'), progress(player, 'wins')]).toEqual([1, 1]);
  expect(progress(player, 'fours')).toBe(1);
  addTransaction(`deposit:${player.userId}`, player.userId, 'deposit', { deposit: 60_00 });
  expect(progress(player, 'deposit')).toBe(60);
  // 31 days exceed both periods, 30 days for `battles` and 14 for `deposit`, so new missions are
  // running and start from 0.
  moveClock(31 * DAY);
  expect([progress(player, 'battles'), progress(player, 'deposit')]).toEqual([0, 0]);
});

test('the reward can be claimed until the end of the day on which the mission expires', () => {
  const player = open();
  play(player);
  const daily = mission(player, 'daily');
  // `until` is the first moment after the period, so the last valid claim is one millisecond
  // earlier.
  const lastMoment = (daily?.until ?? 0) - 1;
  expect(dayInIndia(lastMoment)).toBe(dayInIndia(now()));
  expect(dayInIndia(lastMoment + 1)).not.toBe(dayInIndia(now()));
  expect(claim(daily, lastMoment)).toBeUndefined();
});

test('a reward is paid once, before the mission expires, and not while the player’s rewards are blocked', () => {
  const player = open();
  const early = mission(player, 'daily');
  expect(claim(early)).toContain('not done');
  play(player);
  setHold(player, { blocked: true, showKyc: true });
  expect(claim(early)).toContain('KYC');
  setHold(player, { blocked: false, showKyc: false });
  // The second claim repeats the first one, as after a lost reply.
  expect([claim(early), claim(early)]).toEqual([undefined, undefined]);
  // The repeated claim adds nothing: 12000 paise and one reward of 500 make 12500.
  expect(balance(player.userId).credits).toBe(START + 5_00);
  expect(earnedByMissions(player)).toBe(5);
  // One minute is longer than the 10 seconds in which a repeated claim succeeds.
  moveClock(60_000);
  expect(claim(early)).toContain('already claimed');
  expect(mission(player, 'daily')).toBeUndefined();

  moveClock(DAY);
  const missed = mission(player, 'daily');
  // With this game the task is done, so only the expiry can be the reason for the refusal a day
  // later.
  play(player);
  moveClock(DAY);
  expect(claim(missed)).toContain('expired');
  expect(missedMissions(player, false).map(({ id }) => id)).toContain(missed?.id);
  // Ids contain the user id, so another player can't find this mission.
  expect(findMission(open(), false, early?.id ?? '')).toBeUndefined();
});

test('an account with history has running and claimed missions, and the wallet contains their rewards', () => {
  const player = openAccountWithHistory('9299999999', 'rara_paid');
  createPastMissions(player, false);
  const claimed = claimedMissions(player, false);
  const sum = claimed.reduce((total, { task }) => total + task.reward, 0);
  expect(claimed.length).toBeGreaterThan(2);
  expect(earnedByMissions(player)).toBe(sum);
  const paid = transactionsOf(player.userId).filter(({ reason }) => reason === 'mission');
  expect(paid.reduce((total, { amounts }) => total + (amounts.credits ?? 0), 0)).toBe(sum * 100);
  // `progressOf` stops at the goal, which is 3 for `wins`, so more victories would give 3 as well.
  expect(progress(player, 'wins')).toBe(3);
  expect(progress(player, 'battles')).toBeGreaterThan(3);
});
