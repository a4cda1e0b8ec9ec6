/**
 * HTTP client for the backend.
 *
 * - A call never rejects. `success` in its result means that a reply with a status from 200 to 299
 *   has arrived, not that the server agreed: see `isAccepted`.
 * - Only GET requests are retried, and only after the statuses that the remote configuration lists
 *   (503 and 504 by default), with longer pauses each time. The timeout covers the whole call with
 *   its retries.
 * - A reply belongs to the session in which the call began. If the player has signed out since
 *   then, the promise never settles: nothing after the `await` runs, not even a `finally`. So state
 *   that waits for a reply has to be reset by `playerLifetime`. Calls with `ignoresSession` are exempt.
 * - Some error codes always have the same effect, such as signing the player out: see
 *   `serverReactions.ts`.
 */
import { cookielessTransport, sessionHeader } from '@device/network/cookies';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { withoutNull } from '@device/tools/readJson';
import axios, { type AxiosError, type InternalAxiosRequestConfig, type ResponseType } from 'axios';
import axiosRetry from 'axios-retry';
import { KivoraPlatform } from './registry';
import { type CallResult, type Envelope, getErrorCode, getErrorMessage } from './reply';
import { getRetryCount, getStatusCodesToRetry } from './retryRules';
import { reactToFailure, reactToServerCode } from './serverReactions';
import { getPlatformState } from './store';
import { trackCoreEvent } from './trackCoreEvent';
import { userAgentHeader } from './userAgent';
import { baseUrl, getApiCallTimeout, getServerAppType } from './utils/build';

export const HEADER_VALUES = {
  CACHE_CONTROL: 'Cache-Control',
  POST_CONTENT_TYPE: 'application/json; charset=utf-8',
  GET_CONTENT_TYPE: 'application/JSON',
  ACCEPT_TYPE: 'application/JSON',
  NO_CACHE: 'no-cache',
} as const;

const HEADER_GET = {
  Accept: HEADER_VALUES.ACCEPT_TYPE,
  'Content-Type': HEADER_VALUES.GET_CONTENT_TYPE,
};
const HEADER_POST_AND_PUT = {
  Accept: HEADER_VALUES.ACCEPT_TYPE,
  'Content-Type': HEADER_VALUES.POST_CONTENT_TYPE,
};

export const HTTP_METHODS = { GET: 'GET' } as const;

/** Product analytics events of the category "API_CALL". */
export const ApiCallEvents = {
  MPF_API_TIMEOUT: 'MPF_API_TIMEOUT',
  MPF_API_RETRY: 'MPF_API_RETRY',
} as const;

const RETRY_DELAY_TIME = 800;

export interface RequestOptions {
  url: string;
  /** Whether to send cookies, which identify the session. True by default. */
  needCredential?: boolean;
  baseURL?: string;
  data?: object | string | Uint8Array;
  /** Timeout in milliseconds for the whole call, with its retries and the pauses between them. */
  timer?: number;
  responseType?: ResponseType;
  headers?: Record<string, string>;
  /** Name under which the remote configuration can set the number of retries for this endpoint. */
  identifier?: string;
  /**
   * The reply doesn't depend on the player, so the caller receives it even after a sign-out. By
   * default this applies to calls without cookies.
   */
  ignoresSession?: boolean;
  /** Cancels the call, which then fails. */
  signal?: AbortSignal;
}

// With the default `xsrfCookieName`, axios would look for a cookie before each request. Our servers
// never set one.
const client = axios.create({ xsrfCookieName: '', parseReviver: withoutNull });

interface Call extends RequestOptions {
  /** Returns whether the session in which the call began is over. */
  isOver: () => boolean;
}
type Attempt = InternalAxiosRequestConfig & Partial<Pick<Call, 'identifier' | 'isOver'>>;

const currentSession = () => getPlatformState().authStore.sessionId;

client.interceptors.request.use((config: Attempt) => {
  if (config.isOver?.()) {
    // A retry would be sent in the next player's session.
    throw new axios.CanceledError();
  }
  const { appType = '', appTypeId = 0 } = getServerAppType();
  config.headers.set({
    ...userAgentHeader(),
    ...(config.withCredentials && sessionHeader(currentSession())),
    'App-Type': appType,
    'App-Type-Id': String(appTypeId),
    'App-Version': getDeviceInfo().appVersion,
    'Bundle-Version': KivoraPlatform.getBundleVersion(),
  });
  config['axios-retry'] = { ...config['axios-retry'], retries: getRetryCount(config.identifier) };
  return config;
});

axiosRetry(client, {
  retryCondition: ({ config, response }) =>
    config?.method?.toUpperCase() === HTTP_METHODS.GET &&
    response !== undefined &&
    getStatusCodesToRetry().includes(response.status),
  retryDelay: (retryCount) => retryCount * RETRY_DELAY_TIME,
  onRetry: (retryCount, { response }, { url = '', method = '' }) => {
    trackCoreEvent('API_CALL', ApiCallEvents.MPF_API_RETRY, {
      url,
      errorStatus: response?.status ?? 0,
      errorStatusText: response?.statusText ?? '',
      method,
      retryCount,
    });
  },
});

type Method = 'GET' | 'POST' | 'PUT';

/**
 * Sends the request. Settles only if the session is still the same, as described at the top of this
 * file.
 */
async function send<Body>(method: Method, options: RequestOptions): Promise<CallResult<Body>> {
  const session = currentSession();
  const { needCredential = true, ignoresSession = !needCredential } = options;
  const isOver = () => !ignoresSession && Boolean(session) && session !== currentSession();
  const result = await transmit<Body>(method, { ...options, isOver });
  if (isOver()) {
    return new Promise(() => {});
  }
  if (result.success) {
    reactToServerCode(result.body as Envelope, session);
  } else {
    reactToFailure(result.error.response?.status);
  }
  return result;
}

async function transmit<Body>(
  method: Method,
  { url, needCredential = true, timer, headers, signal, ...options }: Call,
): Promise<CallResult<Body>> {
  const abort = new AbortController();
  signal?.addEventListener('abort', () => abort.abort());
  if (signal?.aborted) {
    abort.abort();
  }
  const timeout = timer ?? getApiCallTimeout();
  const timeoutTimer = setTimeout(() => {
    abort.abort();
    trackCoreEvent('API_CALL', ApiCallEvents.MPF_API_TIMEOUT, { url, timeout });
  }, timeout);
  try {
    const { status, data } = await client.request<Body>({
      baseURL: baseUrl(),
      ...options,
      url,
      method,
      headers: { ...(method === HTTP_METHODS.GET ? HEADER_GET : HEADER_POST_AND_PUT), ...headers },
      withCredentials: needCredential,
      adapter: needCredential ? undefined : cookielessTransport,
      signal: abort.signal,
    });
    return { success: true, status, body: data };
  } catch (caught) {
    const error = caught as AxiosError<Envelope>;
    const body = error.response?.data;
    return {
      success: false,
      error,
      errorMessage: getErrorMessage(body, error.message),
      errorCode: getErrorCode(body),
    };
  } finally {
    clearTimeout(timeoutTimer);
  }
}

/**
 * Sends a GET request. Like `post` and `put`, never rejects, and never settles after a sign-out:
 * see the top of this file.
 */
export function get<Body = Envelope>(options: RequestOptions): Promise<CallResult<Body>> {
  return send<Body>(HTTP_METHODS.GET, options);
}

export function post<Body = Envelope>(options: RequestOptions): Promise<CallResult<Body>> {
  return send<Body>('POST', options);
}

export function put<Body = Envelope>(options: RequestOptions): Promise<CallResult<Body>> {
  return send<Body>('PUT', options);
}

/** Returns the headers of a GET request, for code that sends it without `get`. */
export function getHeader({ disableCache = false } = {}): Record<string, string> {
  return disableCache
    ? { ...HEADER_GET, [HEADER_VALUES.CACHE_CONTROL]: HEADER_VALUES.NO_CACHE }
    : { ...HEADER_GET };
}
