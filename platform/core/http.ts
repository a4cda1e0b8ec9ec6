import { cookielessTransport, sessionHeader } from '@device/network/cookies';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { withoutNull } from '@device/tools/readJson';
import axios, { type AxiosError, type InternalAxiosRequestConfig, type ResponseType } from 'axios';
import axiosRetry from 'axios-retry';
import { KivoraPlatform } from './registry';
import { type CallResult, type Envelope, getErrorCode, getErrorMessage } from './reply';
import { report } from './report';
import { getRetryCount, getStatusCodesToRetry } from './retryRules';
import { reactToFailure, reactToServerCode } from './serverReactions';
import { getPlatformState } from './store';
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

/** Product analytics, category "API_CALL". */
export const ApiCallEvents = {
  MPF_API_TIMEOUT: 'MPF_API_TIMEOUT',
  MPF_API_RETRY: 'MPF_API_RETRY',
} as const;

const RETRY_DELAY_TIME = 800;

export interface RequestOptions {
  url: string;
  /** Whether cookies go along, the session's among them; they do unless this is false. */
  needCredential?: boolean;
  baseURL?: string;
  data?: object | string | Uint8Array;
  /** Milliseconds for the whole call, with its retries and the waits between them. */
  timer?: number;
  responseType?: ResponseType;
  headers?: Record<string, string>;
  /** Name under which the remote configuration may give this endpoint its own number of retries. */
  identifier?: string;
  /** The phone's own business: who asks hears the answer, whoever is signed in by then. */
  ofPhone?: boolean;
}

// Without a name it would look for a cookie that no server of ours sets, and send later.
const client = axios.create({ xsrfCookieName: '', parseReviver: withoutNull });

interface Call extends RequestOptions {
  /** Whether the session is over in which it was begun. */
  isOver: () => boolean;
}
type Attempt = InternalAxiosRequestConfig & Partial<Pick<Call, 'identifier' | 'isOver'>>;

const currentSession = () => getPlatformState().authStore.sessionId;

client.interceptors.request.use((config: Attempt) => {
  if (config.isOver?.()) {
    // Another try would go out in the next player's name.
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
    report('API_CALL', ApiCallEvents.MPF_API_RETRY, {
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
 * The answer belongs to the session in which it was asked for. Once that is over nobody hears of it,
 * not even that there is none: whatever is held until it comes has to end with `playerLifetime`.
 */
async function send<Body>(method: Method, options: RequestOptions): Promise<CallResult<Body>> {
  const session = currentSession();
  const { needCredential = true, ofPhone = !needCredential } = options;
  const isOver = () => !ofPhone && Boolean(session) && session !== currentSession();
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
  { url, needCredential = true, timer, headers, ...options }: Call,
): Promise<CallResult<Body>> {
  const abort = new AbortController();
  const timeout = timer ?? getApiCallTimeout();
  const watchdog = setTimeout(() => {
    abort.abort();
    report('API_CALL', ApiCallEvents.MPF_API_TIMEOUT, { url, timeout });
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
    clearTimeout(watchdog);
  }
}

/**
 * Calls never throw: a reply outside 200 to 299, or none, is a result without `success`. Where the
 * player signs out before it comes, nothing after the call runs any more, not even a `finally`.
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

/** Headers of a GET that is sent past `get`. */
export function getHeader({ disableCache = false } = {}): Record<string, string> {
  return disableCache
    ? { ...HEADER_GET, [HEADER_VALUES.CACHE_CONTROL]: HEADER_VALUES.NO_CACHE }
    : { ...HEADER_GET };
}
