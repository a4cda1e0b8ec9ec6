import { type Context, Hono } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import type { Account } from '../accounts';
import { holderOf } from './tokens';

export type GatewayEnv = { Variables: { account: Account } };

export const reply = (data: unknown = {}) => ({ status: { code: 200, success: true }, data });

/** Error reply. The KYC SDK chooses the text on the screen by `code`; `more` adds fields to the status. */
export const refusal = (
  context: Context,
  code: number,
  more: object = {},
  status: ContentfulStatusCode = 400,
) => context.json({ status: { code, success: false, ...more } }, status);

/**
 * The API for documents and workflows that the KYC SDK calls. Other files of this folder add its routes. All need a
 * valid access token, and get the account of its owner from `context.get('account')`.
 */
export const gateway = new Hono<GatewayEnv>();

gateway.use(async (context, next) => {
  const holder = holderOf(context.req.header('X-Access-Token') ?? '');
  if (typeof holder === 'number') {
    return refusal(context, holder, {}, 401);
  }
  context.set('account', holder);
  await next();
});
