import type { Context } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

interface Refusal {
  code: number;
  message: string;
  data?: unknown;
}

/** Wraps data in the envelope that most JSON replies have. */
export function accepted(data: unknown = {}) {
  return { status: { success: true, errors: [] as Refusal[] }, data };
}

export function refused(refusal: Refusal) {
  return { status: { success: false, errors: [refusal] }, data: null };
}

/**
 * Replies with an error. `status` has to be outside 200 to 299, because after some API calls the app
 * shows the message only then.
 */
export function refuse(context: Context, refusal: Refusal, status: ContentfulStatusCode = 400) {
  return context.json(refused(refusal), status);
}
