/**
 * A task repeats in periods, such as every 30 days. A mission is one player's task in one period. Missions
 * aren't stored: their ids and times follow from when the player's first period began, their progress from the
 * player's games and transactions, and a claimed reward is a transaction in the wallet.
 */

import type { Account } from '../accounts';
import { now, startOfDayInIndia } from '../clock';
import { holdOf } from '../referral/invitations';
import { addTransaction, paisa, rupees, transactionsOf, type WalletTransaction } from '../wallet';
import { type Period, saveExternalVisit, type Task, tasksFor } from './tasks';

const REASON = 'mission';
/** Within this time a second claim succeeds, too: it repeats one whose reply got lost. */
const REPEATED_CLAIM_MS = 10_000;

/** One player's task in one period. */
export interface Mission extends Period {
  id: string;
  task: Task;
  player: Account;
}

/** Start of the first period, by user id and task id. By default it starts when the account is opened. */
const starts = new Map<number, ReadonlyMap<string, number>>();

/** Periods begin and end at midnight, because the app shows only the day on which a mission expires. */
const startOf = ({ userId, since }: Account, task: Task) =>
  startOfDayInIndia(starts.get(userId)?.get(task.id) ?? since);

function missionOf(player: Account, task: Task, number: number): Mission {
  const from = startOf(player, task) + number * task.periodMs;
  const until = from + task.periodMs;
  return { id: `${task.id}-${player.userId}-${number}`, task, player, from, until };
}

/** The player's missions for a task up to now. The last one is running. */
function periodsOf(player: Account, task: Task): Mission[] {
  const count = Math.floor((now() - startOf(player, task)) / task.periodMs) + 1;
  return Array.from({ length: Math.max(count, 0) }, (_, number) => missionOf(player, task, number));
}

const keyOf = ({ id }: Mission) => `${REASON}:${id}`;

export function progressOf(mission: Mission): number {
  return Math.min(mission.task.progressIn(mission.player, mission), mission.task.goal);
}

const isReached = (mission: Mission) => progressOf(mission) >= mission.task.goal;

export function claimOf(mission: Mission): WalletTransaction | undefined {
  const key = keyOf(mission);
  return transactionsOf(mission.player.userId).find((transaction) => transaction.key === key);
}

export const isClaimable = (mission: Mission) =>
  isReached(mission) && now() < mission.until && !claimOf(mission);

/** Running missions whose reward hasn't been claimed: first the claimable ones, then those that end soonest. */
export function activeMissions(player: Account, isFree: boolean): Mission[] {
  return tasksFor(isFree)
    .flatMap((task) => periodsOf(player, task).slice(-1))
    .filter((mission) => !claimOf(mission))
    .sort((a, b) => Number(isClaimable(b)) - Number(isClaimable(a)) || a.until - b.until);
}

/** The latest claim comes first. */
export function claimedMissions(player: Account, isFree: boolean): Mission[] {
  const claimedAt = (mission: Mission) => claimOf(mission)?.at ?? 0;
  return tasksFor(isFree)
    .flatMap((task) => periodsOf(player, task))
    .filter(claimOf)
    .sort((a, b) => claimedAt(b) - claimedAt(a));
}

/** Missions that ended without a claim; only the latest one of each task. */
export function missedMissions(player: Account, isFree: boolean): Mission[] {
  return tasksFor(isFree)
    .flatMap((task) => {
      const past = periodsOf(player, task).slice(0, -1);
      return past.filter((mission) => !claimOf(mission)).slice(-1);
    })
    .sort((a, b) => b.until - a.until);
}

/** Total of all claimed rewards, in discount credits. */
export function earnedByMissions({ userId }: Account): number {
  const rewards = transactionsOf(userId).filter(({ reason }) => reason === REASON);
  return rupees(rewards.reduce((sum, { amounts }) => sum + (amounts.credits ?? 0), 0));
}

export function findMission(player: Account, isFree: boolean, id: string): Mission | undefined {
  return tasksFor(isFree)
    .flatMap((task) => periodsOf(player, task))
    .find((mission) => mission.id === id);
}

/** Pays the reward. Returns the reason for a refusal, or undefined for success. */
export function claim(mission: Mission | undefined, at = now()): string | undefined {
  if (!mission) {
    return 'There is no such mission';
  }
  const known = claimOf(mission);
  if (known) {
    return at - known.at < REPEATED_CLAIM_MS ? undefined : 'Reward already claimed';
  }
  if (holdOf(mission.player)?.blocked) {
    return 'Please verify your KYC first';
  }
  if (at >= mission.until) {
    return 'This mission has expired';
  }
  if (!isReached(mission)) {
    return 'This mission is not done yet';
  }
  const { userId } = mission.player;
  addTransaction(keyOf(mission), userId, REASON, { credits: paisa(mission.task.reward) }, at);
  return undefined;
}

/** Saves that the player was sent to an external page: reading one is a task. */
export function recordVisit(mission: Mission | undefined): void {
  if (mission) {
    saveExternalVisit(mission.task, mission.player, now());
  }
}

const DAY = 24 * 60 * 60_000;

/** Gives the sample account running missions and claimed rewards. */
export function createPastMissions(player: Account, isFree: boolean): void {
  const tasks = tasksFor(isFree);
  const first = (task: Task) => {
    const current = now() - task.headStart;
    const before = Math.max(0, Math.floor((current - player.since) / task.periodMs));
    return current - before * task.periodMs;
  };
  starts.set(player.userId, new Map(tasks.map((task) => [task.id, first(task)])));
  // Rewards of daily missions stay unclaimed.
  for (const task of tasks.filter(({ periodMs }) => periodMs > DAY)) {
    for (const mission of periodsOf(player, task).slice(0, -1)) {
      claim(mission, mission.until - 1);
    }
  }
}
