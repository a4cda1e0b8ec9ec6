/*
 * Checks which failed requests count as an answer: below status 500, a body with a known reply
 * field comes back as the same object, and anything else gives undefined.
 */
import { AxiosError, type AxiosResponse } from 'axios';
import { replyOf } from './calls';

const refusal = { status: { code: 4602, success: false } };

test.each([
  ['the refusal of the gateway', 400, refusal, refusal],
  ['nothing for a server error of the gateway', 503, refusal, undefined],
  ['nothing for an error of another server', 404, { message: 'Not found' }, undefined],
  ['nothing if there was no reply', 0, undefined, undefined],
])('replyOf returns %s', (_, status, data, reply) => {
  // Status 0 builds an error without a response, as when the connection fails.
  const response = status ? ({ status, data } as AxiosResponse) : undefined;
  expect(replyOf(new AxiosError('failed', '', undefined, undefined, response))).toBe(reply);
});
