import type { MiddlewareHandler } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { HTTPException } from 'hono/http-exception';

/** Size limit for request bodies, except those in LARGER_LIMITS. */
const MAX_BODY_BYTES = 100_000;
/** Size limit for a socket message. The app's messages have a few hundred bytes. */
export const MAX_FRAME_BYTES = 64_000;

/** Higher limits by the end of the path. They only apply to requests that declare their length. */
const LARGER_LIMITS: readonly (readonly [string, number])[] = [
  // Logs, and batches of reports.
  ['/collector', 2_000_000],
  ['/collector/app/v1/logs', 2_000_000],
  ['/api/v2/uploadGameLogs', 2_000_000],
  // Two images of a document.
  ['/guardian/v1/documents/extract', 9_000_000],
];

const limit = (maxSize: number) =>
  bodyLimit({
    maxSize,
    // The rest of the body is still arriving, so this connection can't be used for another request.
    onError: (context) => context.text('Too large', 413, { Connection: 'close' }),
  });
const checkUsual = limit(MAX_BODY_BYTES);
const largerChecks = LARGER_LIMITS.map(([end, maxSize]) => ({ end, check: limit(maxSize) }));

/** Middleware that refuses request bodies above the limit of their route. */
export const limitBodies: MiddlewareHandler = (context, next) => {
  const { path } = context.req;
  const isDeclared = context.req.header('Transfer-Encoding') === undefined;
  const exception = isDeclared ? largerChecks.find(({ end }) => path.endsWith(end)) : undefined;
  return (exception?.check ?? checkUsual)(context, next);
};

/**
 * Middleware that makes `req.json()` throw if the body is neither a JSON object nor a list. If the
 * route doesn't catch the error, the reply has status 400.
 */
export const requireJsonBody: MiddlewareHandler = ({ req }, next) => {
  const read = req.json.bind(req);
  req.json = async () => {
    const body = await read().catch(() => undefined);
    if (typeof body !== 'object' || body === null) {
      throw new HTTPException(400, { message: 'Neither a JSON record nor a list' });
    }
    return body;
  };
  return next();
};
