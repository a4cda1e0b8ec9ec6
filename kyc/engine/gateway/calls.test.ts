import { AxiosError, type AxiosResponse } from 'axios';
import { replyOf } from './calls';

const refusal = { status: { code: 4602, success: false } };

test.each([
  ['a refusal', 400, refusal, refusal],
  ['a gateway in trouble', 503, refusal, undefined],
  ['a server before the gateway', 404, { message: 'Not found' }, undefined],
  ['no reply', 0, undefined, undefined],
])('%s', (_, status, data, reply) => {
  const response = status ? ({ status, data } as AxiosResponse) : undefined;
  expect(replyOf(new AxiosError('failed', '', undefined, undefined, response))).toBe(reply);
});
