import { type Context, Hono } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import type { Account } from '../accounts';
import { holderOf } from './tokens';

export type GatewayEnv = { Variables: { account: Account } };

export const reply = (data: unknown = {}) => ({ status: { code: 200, success: true }, data });

/** The code tells the app's screens what to say; `more` is what a refusal tells besides. */
export const refusal = (
  context: Context,
  code: number,
  more: object = {},
  status: ContentfulStatusCode = 400,
) => context.json({ status: { code, success: false, ...more } }, status);

/** Whose routes are added by the files beside this one; all know who asks. */
export const gateway = new Hono<GatewayEnv>();

gateway.use(async (context, next) => {
  const holder = holderOf(context.req.header('X-Access-Token') ?? '');
  if (typeof holder === 'number') {
    return refusal(context, holder, {}, 401);
  }
  context.set('account', holder);
  await next();
});
