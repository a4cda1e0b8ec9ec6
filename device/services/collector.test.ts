/*
 * Drives `collect` with fake time and a mocked `fetch` that notes calls only while `isUp` is true.
 * Each step of 1000 ms is longer than the collector's batch delay of 200 ms, so a request runs in
 * each.
 */
import { collect } from './collector';

jest.useFakeTimers();

test('calls arrive once and in order, and a failed request is repeated with the next call', async () => {
  const arrived: string[] = [];
  let isUp = true;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, options) => {
    const calls = JSON.parse(String(options?.body));
    if (isUp) {
      arrived.push(...calls.map(({ call }: { call: string }) => call));
    }
    return { ok: isUp } as Response;
  });

  collect('events', 'first');
  collect('events', 'second');
  await jest.advanceTimersByTimeAsync(1000);
  isUp = false;
  collect('events', 'third');
  // This request fails, so 'third' stays in the list and arrives in one batch with 'fourth'.
  await jest.advanceTimersByTimeAsync(1000);
  isUp = true;
  collect('events', 'fourth');
  await jest.advanceTimersByTimeAsync(1000);

  expect(arrived).toEqual(['first', 'second', 'third', 'fourth']);
});
