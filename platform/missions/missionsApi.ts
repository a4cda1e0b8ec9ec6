import { get, post } from '@platform/core/http';
import { type CallResult, dataOf, type Envelope } from '@platform/core/reply';
import { baseUrl, MissionAppType } from '@platform/core/utils/build';
import { stringFormatting } from '@platform/core/utils/text';
import { MissionExTypes } from './vocabulary';

/** In all texts "#dc#" stands for the discount-credit logo. */
export interface MissionItem {
  /** Of this player's mission. */
  id: string;
  /** Of what every player is asked to do. */
  missionId: string;
  mName: string;
  desc?: string;
  /** The title once the reward was claimed. */
  rewardTxt?: string;
  /** The title once the time is over. */
  expMsg?: string;
  /** Name of the category. */
  cNm?: string;
  cType?: number;
  /** Per cent. */
  comPtg?: number;
  /** Below the progress bar. */
  rtext?: string;
  /** Beside the short bar of other screens' cards. */
  prgTxt?: string;
  btnTxt?: string;
  /** Where the button leads; a link of the app goes before. */
  redirect?: string;
  dl?: string;
  params?: { amtRequired?: number; link?: string };
  /** With `isClaim` too the reward waits. */
  isClaimBtn?: boolean;
  isClaim?: boolean;
  expired?: boolean;
  expiry: number;
  /** In place of the expiry once it is completed. */
  txt?: string;
  imgScr?: string;
  tnc?: readonly string[];
}

export interface MissionList {
  list?: MissionItem[];
  /** What the player has earned by missions; only the active list brings it. */
  total?: number;
  /** Held back until the player has shown who he is, when `showKyc` says so too. */
  blocked?: boolean;
  showKyc?: boolean;
}

export interface MissionClaimDetails {
  /** The reward, as the player is told of it. */
  txt1?: string;
}

/** Every reply holds one of these inside the usual envelope. */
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

const addressOf = (endpoint: keyof typeof ENDPOINTS, ...values: unknown[]) =>
  baseUrl() + stringFormatting(ENDPOINTS[endpoint], values);

async function fetchInner<Data>(
  endpoint: keyof typeof ENDPOINTS,
  ...values: unknown[]
): Promise<MissionReply<Data> | undefined> {
  return dataOf(await get<Envelope<MissionReply<Data>>>({ url: addressOf(endpoint, ...values) }));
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

/** Hands over the whole reply: its `data` is the one with the list. */
export async function getCategoryMissionsList(
  category: number,
  app: string,
  exType: number = MissionExTypes.DEFAULT,
): Promise<Envelope<MissionReply<MissionList>> | undefined> {
  const url = addressOf('urlToFetchCategoryWiseMissions', app, category, exType);
  const result = await get<Envelope<MissionReply<MissionList>>>({ url });
  return result.success ? result.body : undefined;
}

export function getClaimMissionDetails(id: string) {
  return fetchInner<MissionClaimDetails>('urlToFetchClaimMission', id);
}

export function getClaimMissionReward(id: string) {
  return fetchInner('urlToFetchClaimMissionReward', id);
}

/** Tells that the player was sent to a place outside the app. */
export function sendExternalMissionAction(
  data: Pick<MissionItem, 'id' | 'missionId'>,
): Promise<CallResult> {
  return post({ url: addressOf('urlToSendExternalMissionAction'), data });
}
