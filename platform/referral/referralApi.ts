/**
 * Calls of the referral service. A player can invite friends by a referral code. The entry fees of
 * an invited friend's games are added up for some days. At each of several targets (tasks or
 * milestones), both players get a reward. An "activity" is the progress of one invited friend.
 */

import { get } from '@platform/core/http';
import type { CallResult, Envelope } from '@platform/core/reply';
import { baseUrl } from '@platform/core/utils/build';

/** Status of an invited friend's activity. PARTIAL: some rewards were earned. */
export const ReferralStatus = {
  ACTIVE: 'ACTIVE',
  COMPLETED: 'COMPLETED',
  PARTIAL: 'PARTIAL',
  EXPIRED: 'EXPIRED',
  INVALID: 'INVALID',
} as const;
export type ReferralStatus = keyof typeof ReferralStatus;

export const TaskStatus = {
  COMPLETED: 'COMPLETED',
  ACTIVE: 'ACTIVE',
  LOCKED: 'LOCKED',
  MISSED: 'MISSED',
} as const;
export type TaskStatus = keyof typeof TaskStatus;

interface Person {
  /** Id of the activity. */
  id: string;
  /** User id of the invited friend. */
  cId: string;
  /** User id of the player who invited the friend. */
  pId: string;
  /** URL of the profile image, or ''. */
  img?: string;
  /** Name or mobile number of the friend. */
  display: string;
  /** When the friend joined. */
  jndTS: number;
}

export type ReferralJoinedFriend = Person;

/** In `msg1` and in the titles of tasks, "#dc#" is shown as the discount-credit logo. */
export interface ReferralLastReward extends Person {
  /** True if the player is the invited friend. */
  self?: boolean;
  msg1?: string;
  msg2?: string;
}

export interface ReferralSummary {
  /** Number of friends who have joined. */
  totRef: number;
  /** Total reward. */
  totErn: number;
  /** The player's referral code. */
  code: string;
  /** Friends who joined recently. */
  rcntJnd?: ReferralJoinedFriend[];
  /** True if no rewards are paid, for example because the player has two accounts. */
  blocked?: boolean;
  /** True if the player has to complete the KYC. */
  showKyc?: boolean;
  lastRwrd?: ReferralLastReward;
}

export interface ReferralReward {
  /** Amount already earned. */
  rwrdAmnt: number;
  /** Amount that can still be earned. */
  rmngAmnt: number;
}

export interface ReferralTask {
  status: TaskStatus;
  title: string;
  desc?: string;
  /** Route that the task's button opens. */
  btnAct?: string;
  btnLabel?: string;
  actvMsg?: string;
  erndRwrd?: ReferralReward;
}

export interface ReferralActivityItem extends Person {
  /** Name of the player who invited the friend. */
  refBy?: string;
  /** Total number of milestones. */
  totMS: number;
  /** Number of milestones that aren't reached yet. */
  rmngMS: number;
  /** Time after which games no longer count. */
  expiry: number;
  /** The current task. */
  actv?: ReferralTask;
}

export interface ReferralCompletedItem extends Person {
  self?: boolean;
  refBy?: string;
  sts: ReferralStatus;
  msg1?: string;
  msg2?: string;
}

export interface ReferralEarnings {
  /** Number of friends who can still earn rewards. */
  actvRefCnt?: number;
  /** Total amount that can still be earned. */
  pndRwrd?: number;
  /** The player's own progress as an invited friend. */
  myActv?: ReferralActivityItem;
  frndAct?: { list?: ReferralActivityItem[] };
  cmpltdAct?: { list?: ReferralCompletedItem[] };
  blocked?: boolean;
  showKyc?: boolean;
}

export interface ReferralActivity {
  sts?: ReferralStatus;
  erndRwrd?: ReferralReward;
  self?: boolean;
  activity: Omit<ReferralActivityItem, 'id' | 'actv'>;
  tasks?: ReferralTask[];
}

/** The service puts its data into a second `data` inside the usual envelope. */
export type Reply<Data> = CallResult<Envelope<{ data?: Data }>>;

/** Returns the data of a reply, or undefined if the call fails or the data is empty. */
export async function replyDataOf<Data extends object>(
  call: Promise<Reply<Data>>,
): Promise<Data | undefined> {
  const result = await call;
  const record = result.success ? result.body?.data?.data : undefined;
  return record && Object.keys(record).length > 0 ? record : undefined;
}

export function getReferralData(): Promise<Reply<ReferralSummary>> {
  return get({ url: `${baseUrl()}api/referral/summary/1?lr=true&rj=true` });
}

export function getMyEarnings(): Promise<Reply<ReferralEarnings>> {
  return get({ url: `${baseUrl()}api/referral/activities/1?fa=true&ca=true` });
}

export function getActivityDetail(activityId: string): Promise<Reply<ReferralActivity>> {
  return get({ url: `${baseUrl()}api/referral/activities/${activityId}/1` });
}
