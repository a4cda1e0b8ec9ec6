import { type Backend, startBackend } from '../backend/server';
import { PATIENT_LOBBY, TIMEOUT_MS } from './timeouts';

/** Asks the backend for a state; `GET /control` lists them. */
export type Control = <T = unknown>(name: string, options?: object) => Promise<T>;

/** A backend that gives every test its time. */
export async function openBackend(
  options: Parameters<typeof startBackend>[0],
): Promise<{ backend: Backend; control: Control }> {
  const backend = await startBackend(options);
  const { port } = new URL(backend.url);
  const control: Control = async (name, record = {}) => {
    const reply = await fetch(`http://127.0.0.1:${port}/control/${name}`, {
      method: 'POST',
      body: JSON.stringify(record),
    });
    const answer = await reply.json();
    if (answer?.error) {
      throw new Error(`${name}: ${answer.error}`);
    }
    return answer;
  };
  await control('file', {
    path: 'app/appConfig.json',
    value: { common: { gameLobby: PATIENT_LOBBY, gameTable: { pingThreshold: TIMEOUT_MS } } },
  });
  // No search and no turn ends before the test has got to it.
  await control('matchmaking', { longest: 10 * TIMEOUT_MS });
  await control('tableTimes', { join: TIMEOUT_MS, turn: TIMEOUT_MS, offer: TIMEOUT_MS });
  // Nothing comes over what a test is about to press, unless the test is about just that.
  await control('announcements', { isTold: false });
  return { backend, control };
}
