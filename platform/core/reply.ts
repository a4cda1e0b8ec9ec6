import type { AxiosError } from 'axios';
import { STATUS_CODE } from './constants';
import { errorMessage } from './texts/errorMessage';

/** How the transport words a request that got no reply because of the network. */
export const REQUEST_TIMEOUT_ERROR_MESSAGE = 'Network Error';

interface ServerError {
  /** A number, or its digits. */
  code?: number | string;
  message?: string;
  /** A text here, or a list of them, is shown instead of the message. */
  data?: unknown;
}

/** Every JSON endpoint of the backend answers in this form. */
export interface Envelope<Data = unknown> {
  status?: { success?: boolean; errors?: ServerError[] };
  data?: Data;
}

/** How a call ended. `success` says that a reply came, not that the server agreed. */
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

/** The call went through and the server agreed. */
export function isAccepted<Data>(
  result: CallResult<Envelope<Data>>,
): result is CallResult<Envelope<Data>> & Accepted<Data> {
  return result.success && result.body?.status?.success === true;
}

/** What the server sent, if anything came. */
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

/** For the player: why a call has not done what he asked for. */
export function reasonOf(result: CallResult): string {
  return result.success ? getErrorMessage(result.body) : result.errorMessage;
}

export function getErrorCode(body: Envelope | undefined): number | string {
  return body?.status?.errors?.[0]?.code || STATUS_CODE.BAD_REQUEST;
}
