import type { RequestOptions } from '@kyc/base/apiClient';
import { isAxiosError } from 'axios';
import { Bootstrap } from '../Bootstrap';
import type { UserDocument } from '../types';
import type { TimeLimitKey } from '../uiConfig';

export interface GatewayStatus {
  /** 200, or an error code. The UI configuration has texts for the error codes. */
  code: number;
  success: boolean;
  /** Only for some refused documents: the details that could be read nevertheless. */
  taskId?: string;
  errorDetails?: Readonly<Record<string, string>>;
}

/** Format of most replies. Refusals have no `data`. */
export interface GatewayReply<Data = unknown> {
  status: GatewayStatus;
  data?: Data;
}

export type DocumentReply = GatewayReply<{ userDocument?: UserDocument }>;

/**
 * Applies to keys without a configured limit, and to the first request, which is sent before there
 * is a configuration.
 */
const DEFAULT_TIMEOUT_SECONDS = 10;

/**
 * Sends a request to the gateway. `limit` is the key of its time limit in the current
 * configuration.
 */
export async function send<Body>(limit: TimeLimitKey, request: RequestOptions): Promise<Body> {
  const seconds =
    Bootstrap.getUIConfig().sdkConfigs?.apiTimeout?.[limit] || DEFAULT_TIMEOUT_SECONDS;
  const options = { ...request, timeout: seconds * 1000 };
  return (await Bootstrap.getApiClient().request<Body>(options)).data;
}

export const post = <Body>(limit: TimeLimitKey, url: string, data: object): Promise<Body> =>
  send<Body>(limit, { method: 'post', url, data });

/** A reply of the gateway has at least one of these fields. */
const REPLY_FIELDS = ['status', 'statusList', 'result'];

/**
 * Returns the gateway's reply to a request that has failed, because a refusal is a valid result.
 * Returns undefined if there was no reply, if another server replied (its format differs), or if
 * the gateway itself has failed (status 500 or more).
 */
export function replyOf(failure: unknown) {
  const { status = 0, data } = (isAxiosError(failure) && failure.response) || {};
  return status < 500 && REPLY_FIELDS.some((name) => data?.[name]) ? data : undefined;
}

/** Like `replyOf`, but throws `failure` again if there is no reply. */
export function replyOrFail(failure: unknown) {
  const reply = replyOf(failure);
  if (reply === undefined) {
    throw failure;
  }
  return reply;
}
