import type { MiddlewareHandler } from 'hono';

/** Matches paths on this backend, such as "/avatars/1.webp". */
const OWN_PATH = /^\/\w\S*$/;

/**
 * Copies an object and turns all paths on this backend into absolute URLs, because an app on a
 * phone can't resolve "/avatars/1.webp". `host` is the one by which this app reaches the backend:
 * apps may use different ones.
 */
export function withAbsoluteUrls<T>(record: T, host = 'localhost'): T {
  if (typeof record === 'string') {
    return (OWN_PATH.test(record) ? `http://${host}${record}` : record) as T;
  }
  if (Array.isArray(record)) {
    return record.map((item) => withAbsoluteUrls(item, host)) as T;
  }
  if (typeof record !== 'object' || record === null || ArrayBuffer.isView(record)) {
    return record;
  }
  const fields = Object.entries(record).map(([name, value]) => [
    name,
    withAbsoluteUrls(value, host),
  ]);
  return Object.fromEntries(fields) as T;
}

/** Middleware that makes the URLs in all JSON replies absolute. */
export const absoluteUrls: MiddlewareHandler = (context, next) => {
  const originalJson = context.json;
  const host = context.req.header('host');
  context.json = ((record: unknown, ...rest: []) =>
    originalJson(withAbsoluteUrls(record, host) as object, ...rest)) as typeof originalJson;
  return next();
};
