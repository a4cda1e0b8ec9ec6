/**
 * Calls of the mission service. A mission is a task with a reward, such as playing ten battles
 * before the expiry date. The player has to claim the reward of a completed mission.
 *
 * The service puts its own envelope (`MissionReply`) into the `data` of the usual one. A call has
 * succeeded only if both envelopes say so.
 */

import { get, post } from '@platform/core/http';
import { type CallResult, dataOf, type Envelope } from '@platform/core/reply';
import { baseUrl, MissionAppType } from '@platform/core/utils/build';
import { stringFormatting } from '@platform/core/utils/text';
import { MissionExTypes } from './vocabulary';

/**
 * A mission of the player. In its titles, `desc` and `btnTxt`, "#dc#" is shown as the
 * discount-credit logo.
 */
export interface MissionItem {
  /** Id of this player's mission. */
  id: string;
  /** Id of the task, which is the same for all players. */
  missionId: string;
  /** Title while the mission is active. */
  mName: string;
  desc?: string;
  /** Title after the reward was claimed. */
  rewardTxt?: string;
  /** Title after the mission has expired. */
  expMsg?: string;
  /** Name of the category. */
  cNm?: string;
  /** One of `MISSION_TYPE`. */
  cType?: number;
  /** Progress in per cent. */
  comPtg?: number;
  /** Text below the progress bar. */
  rtext?: string;
  /** Shorter text for the progress, on the small cards. */
  prgTxt?: string;
  btnTxt?: string;
  /** Route that the button opens. Ignored if there is a deep link (`dl`). */
  redirect?: string;
  dl?: string;
  params?: { amtRequired?: number; link?: string };
  /** The reward can be claimed if this and `isClaim` are true. */
  isClaimBtn?: boolean;
  isClaim?: boolean;
  expired?: boolean;
  expiry: number;
  /** Shown instead of the expiry date of a completed mission, such as "Claimed on 3rd Mar". */
  txt?: string;
  imgScr?: string;
  tnc?: readonly string[];
}

export interface MissionList {
  list?: MissionItem[];
  /** Total reward of all missions. The app reads it only from the list of active missions. */
  total?: number;
  /** If this and `showKyc` are true, the player has to complete the KYC to see the missions. */
  blocked?: boolean;
  showKyc?: boolean;
}

export interface MissionClaimDetails {
  /** The reward as a text for the player, such as "20 #dc#". */
  txt1?: string;
}

/** The inner envelope. `message` is the reason for a refusal. */
export interface MissionReply<Data = unknown> extends Envelope<Data> {
  message?: string;
}

const ENDPOINTS = {
  urlToFetchActiveMissions: 'api/mission/v3/active?app=%s&exType=%s',
  urlToFetchClaimedMissions: 'api/mission/v3/claimed?app=%s&exType=%s',
  urlToFetchPastMissions: 'api/mission/v3/past?app=%s&exType=%s',
  urlToFetchCategoryWiseMissions: 'api/mission/v2/category?app=%s&type=%s&exType=%s',
  urlToFetchClaimMission: 'api/mission/claim/%s',
  urlToFetchClaimMissionReward: 'api/mission/reward/%s',
  urlToSendExternalMissionAction: 'api/mission/external/action',
} as const;

const urlOf = (endpoint: keyof typeof ENDPOINTS, ...values: unknown[]) =>
  baseUrl() + stringFormatting(ENDPOINTS[endpoint], values);

async function fetchInner<Data>(
  endpoint: keyof typeof ENDPOINTS,
  ...values: unknown[]
): Promise<MissionReply<Data> | undefined> {
  return dataOf(await get<Envelope<MissionReply<Data>>>({ url: urlOf(endpoint, ...values) }));
}

export function getActiveMissionsList(
  app: string = MissionAppType.android,
  exType: number = MissionExTypes.DEFAULT,
) {
  return fetchInner<MissionList>('urlToFetchActiveMissions', app, exType);
}

export function getClaimedMissionsList(app: string, exType: number = MissionExTypes.DEFAULT) {
  return fetchInner<MissionList>('urlToFetchClaimedMissions', app, exType);
}

export function getPastMissionsList(app: string, exType: number = MissionExTypes.DEFAULT) {
  return fetchInner<MissionList>('urlToFetchPastMissions', app, exType);
}

/** Returns both envelopes, unlike the other functions: the list is in `data.data`. */
export async function getCategoryMissionsList(
  category: number,
  app: string,
  exType: number = MissionExTypes.DEFAULT,
): Promise<Envelope<MissionReply<MissionList>> | undefined> {
  const url = urlOf('urlToFetchCategoryWiseMissions', app, category, exType);
  const result = await get<Envelope<MissionReply<MissionList>>>({ url });
  return result.success ? result.body : undefined;
}

/** Fetches the description of the reward. Doesn't claim it. */
export function getClaimMissionDetails(id: string) {
  return fetchInner<MissionClaimDetails>('urlToFetchClaimMission', id);
}

/** Claims the reward. */
export function getClaimMissionReward(id: string) {
  return fetchInner('urlToFetchClaimMissionReward', id);
}

/** Tells the server that the player was sent to an external page. That can be the task. */
export function sendExternalMissionAction(
  data: Pick<MissionItem, 'id' | 'missionId'>,
): Promise<CallResult> {
  return post({ url: urlOf('urlToSendExternalMissionAction'), data });
}
