import type { BrowserContext, Request } from 'playwright-core';
import { TIMEOUT_MS } from './timeouts';

/**
 * Returns the method and path of a request for data, such as "GET /api/banners". Ids in the path
 * become "N". Returns undefined for the app's own files.
 */
export function endpointOf(request: Request): string | undefined {
  const path = new URL(request.url()).pathname.replace(/\/{2,}/g, '/');
  const isData = ['xhr', 'fetch'].includes(request.resourceType()) && !path.startsWith('/assets/');
  const name = path.replace(/\/\d+(?=\/|$)/g, '/N').replace(/,.*/, ',…');
  return isData ? `${request.method()} ${name}` : undefined;
}

/** Endpoints that the app calls again and again: connection tests, analytics and logs. */
export const REPEATED = /\/(reachable|collector)\b/;

/** The app may request data again right after a reply. */
const NEXT_REQUEST_MS = 500;

/**
 * Returns a function that waits until the app has received all replies. Call this before the app
 * starts.
 */
export function trackReplies(context: BrowserContext): () => Promise<void> {
  const pending = new Set<Request>();
  let lastAt = 0;
  context.on('request', (request) => {
    const endpoint = endpointOf(request);
    if (endpoint && !REPEATED.test(endpoint)) {
      pending.add(request);
    }
  });
  for (const event of ['requestfinished', 'requestfailed'] as const) {
    context.on(event as 'requestfinished', (request) => {
      if (pending.delete(request)) {
        lastAt = Date.now();
      }
    });
  }
  return async () => {
    const end = Date.now() + TIMEOUT_MS;
    while (pending.size > 0 || Date.now() < lastAt + NEXT_REQUEST_MS) {
      if (Date.now() > end) {
        throw new Error(`No reply to ${[...pending].map(endpointOf).join(', ')}`);
      }
      await new Promise((done) => setTimeout(done, 100));
    }
  };
}
