import { getDeviceInfo } from '@device/deviceInfo';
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
}

// Without a name it would look for a cookie that no server of ours sets, and send later.
const client = axios.create({ xsrfCookieName: '' });

client.interceptors.request.use((config: InternalAxiosRequestConfig & { identifier?: string }) => {
  const { appType = '', appTypeId = 0 } = getServerAppType();
  config.headers.set({
    ...userAgentHeader(),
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

async function send<Body>(
  method: 'GET' | 'POST' | 'PUT',
  { url, needCredential = true, timer, headers, ...options }: RequestOptions,
): Promise<CallResult<Body>> {
  const { sessionId } = getPlatformState().authStore;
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
      // The usual transport can't leave the cookies of its own host at home.
      adapter: needCredential ? undefined : ['fetch', 'xhr', 'http'],
      signal: abort.signal,
    });
    reactToServerCode(data as Envelope, sessionId);
    return { success: true, status, body: data };
  } catch (caught) {
    const error = caught as AxiosError<Envelope>;
    reactToFailure(error.response?.status);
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

/** Calls never throw: a reply outside 200 to 299, or none, is a result without `success`. */
export function get<Body = Envelope>(options: RequestOptions): Promise<CallResult<Body>> {
  return send<Body>(HTTP_METHODS.GET, options);
}

export function post<Body = Envelope>(options: RequestOptions): Promise<CallResult<Body>> {
  return send<Body>('POST', options);
}

export function put<Body = Envelope>(options: RequestOptions): Promise<CallResult<Body>> {
  return send<Body>('PUT', options);
}
