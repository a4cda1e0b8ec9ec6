import type { Context } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

interface Refusal {
  code: number;
  message: string;
  data?: unknown;
}

/** The envelope that every JSON endpoint answers in. */
export function accepted(data: unknown = {}) {
  return { status: { success: true, errors: [] as Refusal[] }, data };
}

export function refused(refusal: Refusal) {
  return { status: { success: false, errors: [refusal] }, data: null };
}

/** Only a status outside 200 to 299 carries the refusal's text and code to the screen. */
export function refuse(context: Context, refusal: Refusal, status: ContentfulStatusCode = 400) {
  return context.json(refused(refusal), status);
}
