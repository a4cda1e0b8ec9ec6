import type { Request } from 'playwright-core';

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
