import { api } from './api';
import type { ErrorType } from './constants';
import { API_ENDPOINTS } from './endpoints';

/** Reports a severe error at once. */
export async function logError(errorMsg: string, errorInfo: string, errorType: ErrorType) {
  return (await api.post(API_ENDPOINTS.LOG_ERROR, { errorMsg, errorInfo, errorType })).data;
}

/** Sends a batch of log records. */
export async function sendLogs(data: readonly object[], headers: Record<string, string>) {
  return (await api.post(API_ENDPOINTS.LOG_ALL, { data }, headers)).data;
}

/** Whether a request is one of these two, which the log must not record: they would never end. */
export const isLogRequest = (address: string): boolean =>
  [API_ENDPOINTS.LOG_ALL, API_ENDPOINTS.LOG_ERROR].some((end) => address.endsWith(end));
