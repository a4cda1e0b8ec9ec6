import type { MiddlewareHandler } from 'hono';

/** Of a picture, a page or a file of this backend. */
const OWN = /^\/\w\S*$/;

/**
 * The record as an app can use it that reaches this backend under `host`, each player's perhaps under
 * another name: only in a browser is there a page that completes "/avatars/1.webp".
 */
export function withAbsoluteUrls<T>(record: T, host = 'localhost'): T {
  if (typeof record === 'string') {
    return (OWN.test(record) ? `http://${host}${record}` : record) as T;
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

/** In every JSON record that a route answers with. */
export const absoluteUrls: MiddlewareHandler = (context, next) => {
  const answer = context.json;
  const host = context.req.header('host');
  context.json = ((record: unknown, ...rest: []) =>
    answer(withAbsoluteUrls(record, host) as object, ...rest)) as typeof answer;
  return next();
};
