import type { RequestOptions } from '@kyc/base/apiClient';
import { isAxiosError } from 'axios';
import { Bootstrap } from '../Bootstrap';
import type { UserDocument } from '../types';
import type { TimeLimitKey } from '../uiConfig';

export interface GatewayStatus {
  /** 200, or what went wrong; the screens have texts for these codes. */
  code: number;
  success: boolean;
  /** Of some refusals of a document: what was read from it all the same. */
  taskId?: string;
  errorDetails?: Readonly<Record<string, string>>;
}

/** A refusal comes in the same form, without data. */
export interface GatewayReply<Data = unknown> {
  status: GatewayStatus;
  data?: Data;
}

export type DocumentReply = GatewayReply<{ userDocument?: UserDocument }>;

/** The first search comes before any configuration, and has to pass on a slow line too. */
const DEFAULT_SECONDS = 10;

/** Takes the time limit for this key from the configuration of the workflow that is held right now. */
export async function send<Body>(limit: TimeLimitKey, request: RequestOptions): Promise<Body> {
  const seconds = Bootstrap.getUIConfig().sdkConfigs?.apiTimeout?.[limit] || DEFAULT_SECONDS;
  const options = { ...request, timeout: seconds * 1000 };
  return (await Bootstrap.getApiClient().request<Body>(options)).data;
}

export const post = <Body>(limit: TimeLimitKey, url: string, data: object): Promise<Body> =>
  send<Body>(limit, { method: 'post', url, data });

/** One of these stands in whatever the gateway says. */
const FORMS = ['status', 'statusList', 'result'];

/**
 * For refusals that are answers too: what the gateway said. Nothing when there was no reply, or one
 * of a server before the gateway, which has its own form. A gateway in trouble says something about
 * itself, and nothing about what was sent.
 */
export function replyOf(failure: unknown) {
  const { status = 0, data } = (isAxiosError(failure) && failure.response) || {};
  return status < 500 && FORMS.some((name) => data?.[name]) ? data : undefined;
}

/** The same, but a missing reply stays a failure. */
export function replyOrFail(failure: unknown) {
  const reply = replyOf(failure);
  if (reply === undefined) {
    throw failure;
  }
  return reply;
}
