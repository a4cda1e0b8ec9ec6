/*
 * Installs steps on an API client that set headers, limit the time of an attempt and record
 * metrics. The client passes them a new request object before each attempt, and they change it in
 * place. Each function returns another one that undoes the installation. The step installed last
 * prepares first, so if two steps set the same header, the one installed earlier wins.
 */
import { onReachability } from '@device/network/reachability';
import { elapsedSince, monotonicNow } from '@device/tools/monotonic';
import { isAxiosError } from 'axios';
import type { ApiClient, OutgoingRequest } from './apiClient';
import { EVENT_CONSTANTS } from './constants';

/** Header values by name. A function is called before each attempt. */
export type HeaderMap = Readonly<Record<string, string | (() => string | Promise<string>)>>;

/** Log record of a request: the first form when it is sent, the second when it has ended. */
export type MetricsRecord =
  | { reqUrl: string; reqMethod: string; timestamp: number }
  | { resUrl: string; resStatus?: number; resTime: number; timestamp: number };

export function addHeadersInterceptor(client: ApiClient, headers: HeaderMap): () => void {
  return client.install({
    async prepare(request) {
      for (const [name, value] of Object.entries(headers)) {
        request.headers[name] = typeof value === 'string' ? value : await value();
      }
    },
  });
}

/** Aborts each attempt after `timeout` ms. If the device is offline, the error says so. */
export function addNetworkCheckInterceptor(client: ApiClient, timeout = 10_000): () => void {
  let isOffline = false;
  const stopWatching = onReachability((isReachable) => {
    // An unknown state, such as null, counts as online, so that a failure isn't blamed on the
    // network without evidence.
    isOffline = isReachable === false;
  });
  const remove = client.install({
    prepare(request) {
      // Each attempt needs its own controller, because a signal that has been aborted stays
      // aborted and would stop the retry too.
      const abort = new AbortController();
      request.signal = abort.signal;
      setTimeout(() => abort.abort(), timeout);
    },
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
  // The key is the request object of one attempt, so `resTime` covers the last attempt only,
  // without earlier ones or the pauses between them. With three retries there are four request
  // records but one result record.
  const starts = new WeakMap<OutgoingRequest, number>();
  return client.install({
    prepare(request) {
      const timestamp = Date.now();
      starts.set(request, monotonicNow());
      request.headers['Start-Time'] = String(timestamp);
      log.emitAppMetricsEvent({
        reqUrl: urlOf(request),
        reqMethod: request.method.toLowerCase(),
        timestamp,
      });
    },
    onFinished(request, reply) {
      log.emitAppMetricsEvent({
        resUrl: urlOf(request),
        resStatus: reply?.status,
        resTime: elapsedSince(starts.get(request) ?? monotonicNow()),
        timestamp: Date.now(),
      });
    },
  });
}

/**
 * Absolute URLs, such as those of the log server, ignore `baseURL`.
 */
const urlOf = ({ url, baseURL = '' }: OutgoingRequest): string =>
  url.startsWith('http') ? url : baseURL + url;
