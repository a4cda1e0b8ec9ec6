import { get, post } from '@platform/core/http';
import type { SessionUser } from '@platform/core/records';
import type { Envelope } from '@platform/core/reply';
import { baseUrl } from '@platform/core/utils/build';

const SESSION_TIMEOUT = 20_000;

const askForSession = () =>
  get<Envelope<SessionUser>>({ url: `${baseUrl()}api/user/session`, timer: SESSION_TIMEOUT });

let askedAhead: ReturnType<typeof askForSession> | undefined;

/** While the app's first screen is still being built; the answer is for the first who wants it. */
export function askForSessionAhead(): void {
  askedAhead = askForSession();
}

export function startSession(): ReturnType<typeof askForSession> {
  const answer = askedAhead ?? askForSession();
  askedAhead = undefined;
  return answer;
}

export function logout() {
  return post({ url: `${baseUrl()}api/auth/logout`, data: {} });
}
