import { get, post } from '@platform/core/http';
import type { SessionUser } from '@platform/core/records';
import type { Envelope } from '@platform/core/reply';
import { baseUrl } from '@platform/core/utils/build';

const SESSION_TIMEOUT = 20_000;

const fetchSession = () =>
  get<Envelope<SessionUser>>({ url: `${baseUrl()}api/user/session`, timer: SESSION_TIMEOUT });

let askedAhead: ReturnType<typeof fetchSession> | undefined;

/** While the app's first screen is still being built; the answer is for the first who wants it. */
export function prefetchSession(): void {
  askedAhead = fetchSession();
}

export function startSession(): ReturnType<typeof fetchSession> {
  const answer = askedAhead ?? fetchSession();
  askedAhead = undefined;
  return answer;
}

export function logout() {
  return post({ url: `${baseUrl()}api/auth/logout`, data: {} });
}
