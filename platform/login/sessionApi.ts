import { get, post } from '@platform/core/http';
import type { SessionUser } from '@platform/core/records';
import type { Envelope } from '@platform/core/reply';
import { baseUrl } from '@platform/core/utils/build';

const SESSION_TIMEOUT_MS = 20_000;

const fetchSession = () =>
  get<Envelope<SessionUser>>({ url: `${baseUrl()}api/user/session`, timer: SESSION_TIMEOUT_MS });

let prefetched: ReturnType<typeof fetchSession> | undefined;

/**
 * Sends the request while the app still loads its first screen. The next call of `startSession`
 * gets the reply.
 */
export function prefetchSession(): void {
  prefetched = fetchSession();
}

export function startSession(): ReturnType<typeof fetchSession> {
  const request = prefetched ?? fetchSession();
  prefetched = undefined;
  return request;
}

export function logout() {
  return post({ url: `${baseUrl()}api/auth/logout`, data: {} });
}
