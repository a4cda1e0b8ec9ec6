import { api } from './api';
import type { ErrorType } from './constants';
import { API_ENDPOINTS } from './endpoints';

/** Reports a severe error at once, without waiting for the next batch. */
export async function logError(errorMsg: string, errorInfo: string, errorType: ErrorType) {
  return (await api.post(API_ENDPOINTS.LOG_ERROR, { errorMsg, errorInfo, errorType })).data;
}

export async function sendLogs(data: readonly object[], headers: Record<string, string>) {
  return (await api.post(API_ENDPOINTS.LOG_ALL, { data }, headers)).data;
}

/**
 * Whether a request sends log records or an error report. Logging such a request would cause the
 * next one, without end.
 */
export const isLogRequest = (url: string): boolean =>
  [API_ENDPOINTS.LOG_ALL, API_ENDPOINTS.LOG_ERROR].some((end) => url.endsWith(end));
