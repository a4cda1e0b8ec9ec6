import type { MiddlewareHandler } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { HTTPException } from 'hono/http-exception';

/** In bytes, of what any call may bring along. */
const MAX_BODY_BYTES = 100_000;
/** Of a message over a socket; the apps' own have a few hundred. */
export const MAX_FRAME_BYTES = 64_000;

/** By the end of the path: calls that bring more, and say beforehand how much it is. */
const LARGER: readonly (readonly [string, number])[] = [
  // Reports, many at a time.
  ['/collector', 2_000_000],
  ['/collector/app/v1/logs', 2_000_000],
  ['/api/v2/uploadGameLogs', 2_000_000],
  // Two pictures of a document.
  ['/guardian/v1/documents/extract', 9_000_000],
];

const limit = (maxSize: number) =>
  bodyLimit({
    maxSize,
    // The rest is still on its way, and no further call may follow it.
    onError: (context) => context.text('Too large', 413, { Connection: 'close' }),
  });
const usual = limit(MAX_BODY_BYTES);
const larger = LARGER.map(([end, maxSize]) => ({ end, check: limit(maxSize) }));

/** Nothing larger is read than a call needs, whoever asks and whatever it calls itself. */
export const limitBodies: MiddlewareHandler = (context, next) => {
  const { path } = context.req;
  const isDeclared = context.req.header('Transfer-Encoding') === undefined;
  const exception = isDeclared ? larger.find(({ end }) => path.endsWith(end)) : undefined;
  return (exception?.check ?? usual)(context, next);
};

/** Each route may take a JSON body for a record or a list: whatever else comes can't be read. */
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
