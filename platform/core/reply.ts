import type { AxiosError } from 'axios';
import { STATUS_CODE } from './constants';
import { errorMessage } from './texts/errorMessage';

/** Message of the error that axios throws if there is no reply because of the network. */
export const REQUEST_TIMEOUT_ERROR_MESSAGE = 'Network Error';

interface ServerError {
  /** May be a string of digits. */
  code?: number | string;
  message?: string;
  /** If this is a string or a list of strings, the player sees it instead of `message`. */
  data?: unknown;
}

/** Format of most JSON replies from the backend. */
export interface Envelope<Data = unknown> {
  status?: { success?: boolean; errors?: ServerError[] };
  data?: Data;
}

/** Result of an HTTP call. `success` means that a reply has arrived, not that the server agreed. */
export type CallResult<Body = Envelope> =
  | { success: true; status: number; body: Body }
  | {
      success: false;
      error: Pick<AxiosError, 'message' | 'response'>;
      errorMessage: string;
      errorCode: number | string;
    };

interface Accepted<Data> {
  success: true;
  status: number;
  body: { status: { success: true }; data?: Data };
}

/** Returns whether the server has replied and agreed. */
export function isAccepted<Data>(
  result: CallResult<Envelope<Data>>,
): result is CallResult<Envelope<Data>> & Accepted<Data> {
  return result.success && result.body?.status?.success === true;
}

/**
 * Returns the data in the server's reply, if there is any. Doesn't check whether the server agreed:
 * see `isAccepted`.
 */
export function dataOf<Data>(result: CallResult<Envelope<Data>>): Data | undefined {
  return result.success ? result.body?.data : undefined;
}

export function getErrorMessage(body: Envelope | undefined, errorText?: string): string {
  const error = body?.status?.errors?.[0];
  const result = body?.status?.success ? (body.data as { message?: string } | undefined) : null;
  if (result) {
    return result.message ?? '';
  }
  if (error) {
    const detail = Array.isArray(error.data) ? error.data.join(', ') : error.data;
    return typeof detail === 'string' && detail ? detail : (error.message ?? '');
  }
  return errorText === REQUEST_TIMEOUT_ERROR_MESSAGE
    ? errorMessage.internetIssue
    : errorMessage.errorTryAgain;
}

/** Returns the text that tells the player why a request didn't work. */
export function failureTextOf(result: CallResult): string {
  return result.success ? getErrorMessage(result.body) : result.errorMessage;
}

export function getErrorCode(body: Envelope | undefined): number | string {
  return body?.status?.errors?.[0]?.code || STATUS_CODE.BAD_REQUEST;
}
