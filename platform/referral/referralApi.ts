import { get } from '@platform/core/http';
import type { CallResult, Envelope } from '@platform/core/reply';
import { baseUrl } from '@platform/core/utils/build';

/** How an invitation stands. */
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
  /** Of the activity. */
  id: string;
  /** The friend's user id. */
  cId: string;
  /** The user id of who invited him. */
  pId: string;
  /** Picture address, empty for none. */
  img?: string;
  display: string;
  /** When the friend joined. */
  jndTS: number;
}

export type ReferralJoinedFriend = Person;

/** In all texts of the server "#dc#" stands for the discount-credit logo. */
export interface ReferralLastReward extends Person {
  /** The player is the friend. */
  self?: boolean;
  msg1?: string;
  msg2?: string;
}

export interface ReferralSummary {
  totRef: number;
  totErn: number;
  code: string;
  rcntJnd?: ReferralJoinedFriend[];
  /** The rewards are held back, as those of a second account are. */
  blocked?: boolean;
  /** An identity check is asked for. */
  showKyc?: boolean;
  lastRwrd?: ReferralLastReward;
}

export interface ReferralReward {
  rwrdAmnt: number;
  /** Still to be earned. */
  rmngAmnt: number;
}

export interface ReferralTask {
  status: TaskStatus;
  title: string;
  desc?: string;
  /** The route that the task's button opens. */
  btnAct?: string;
  btnLabel?: string;
  actvMsg?: string;
  erndRwrd?: ReferralReward;
}

export interface ReferralActivityItem extends Person {
  refBy?: string;
  totMS: number;
  /** Milestones still open. */
  rmngMS: number;
  expiry: number;
  /** The one to do next. */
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
  actvRefCnt?: number;
  pndRwrd?: number;
  /** The player's own way as an invited friend. */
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

/** These replies hold their record one level deeper than others. */
export type Reply<Data> = CallResult<Envelope<{ data?: Data }>>;

/** The record that a call brings; none when it fails or brings nothing. */
export async function recordOf<Data extends object>(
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
