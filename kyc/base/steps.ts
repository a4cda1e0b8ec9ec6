/*
 * Equips an API client with up to three independent steps: one fills in request headers, one
 * limits how long a sending may take, and one reports the start and end of requests to a log. Each
 * function installs its step through `client.install` and returns the operation that takes it out
 * again.
 */
import { onReachability } from '@device/network/reachability';
import { elapsedSince, monotonicNow } from '@device/tools/monotonic';
import { isAxiosError } from 'axios';
import type { ApiClient, OutgoingRequest } from './apiClient';
import { EVENT_CONSTANTS } from './constants';

/** Values that are operations are asked anew for every sending. */
export type HeaderMap = Readonly<Record<string, string | (() => string | Promise<string>)>>;

/** What a client does for the event log: a record when a request leaves, one when it has ended. */
export type MetricsRecord =
  | { reqUrl: string; reqMethod: string; timestamp: number }
  | { resUrl: string; resStatus?: number; resTime: number; timestamp: number };

/**
 * Values are awaited one after another, so a slow one delays the sending. A value that rejects
 * makes `prepare` reject too.
 */
export function addHeadersInterceptor(client: ApiClient, headers: HeaderMap): () => void {
  return client.install({
    async prepare(request) {
      for (const [name, value] of Object.entries(headers)) {
        request.headers[name] = typeof value === 'string' ? value : await value();
      }
    },
  });
}

/** Gives every sending up after the time limit, and says so when the device is offline. */
export function addNetworkCheckInterceptor(client: ApiClient, timeout = 10_000): () => void {
  let isOffline = false;
  // Only an explicit `false` counts as offline. While reachability is unknown, failures keep their
  // original error.
  const stopWatching = onReachability((isReachable) => {
    isOffline = isReachable === false;
  });
  const remove = client.install({
    prepare(request) {
      // Made anew for each sending, because an aborted signal stays aborted and would stop a
      // repeated request at once.
      const abort = new AbortController();
      request.signal = abort.signal;
      setTimeout(() => abort.abort(), timeout);
    },
    // The state is read when the failure is explained, not when the request left. A failure with a
    // response is passed on even when offline, since the server was reached.
    explain: (failure) =>
      isOffline && isAxiosError(failure) && !failure.response
        ? new Error(EVENT_CONSTANTS.NO_INTERNET, { cause: failure })
        : failure,
  });
  return () => {
    stopWatching();
    remove();
  };
}

export function addPerformanceInterceptors(
  client: ApiClient,
  log: { emitAppMetricsEvent(record: MetricsRecord): void },
): () => void {
  // Keyed by the request object itself, so `conclude` finds the start only if it gets the same
  // object as `prepare`. Entries don't keep finished requests in memory.
  const starts = new WeakMap<OutgoingRequest, number>();
  return client.install({
    prepare(request) {
      const timestamp = Date.now();
      // Durations come from the monotonic clock, because a change of the device's time would
      // distort a difference of two `Date.now()` values.
      starts.set(request, monotonicNow());
      request.headers['Start-Time'] = String(timestamp);
      log.emitAppMetricsEvent({
        reqUrl: addressOf(request),
        reqMethod: request.method.toLowerCase(),
        timestamp,
      });
    },
    // Without a reply `resStatus` is undefined. Without a recorded start the duration is measured
    // from now, so it is about 0.
    conclude(request, reply) {
      log.emitAppMetricsEvent({
        resUrl: addressOf(request),
        resStatus: reply?.status,
        resTime: elapsedSince(starts.get(request) ?? monotonicNow()),
        timestamp: Date.now(),
      });
    },
  });
}

/**
 * Joins the two parts as they are, without adding a slash between them.
 */
const addressOf = ({ url, baseURL = '' }: OutgoingRequest): string =>
  url.startsWith('http') ? url : baseURL + url;
