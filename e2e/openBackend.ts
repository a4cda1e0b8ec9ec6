import { type Backend, startBackend } from '../backend/server';
import { PATIENT_LOBBY, TIMEOUT_MS } from './timeouts';

/**
 * Runs a control command of the backend, and returns its reply. `GET /control` lists all commands.
 */
export type Control = <T = unknown>(name: string, options?: object) => Promise<T>;

/**
 * Starts a backend with long timeouts and without announcements, so that slow tests pass as well.
 */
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
  // Searches, the wait for players, turns and league offers must not end before a slow test has
  // reached them.
  await control('matchmaking', { longest: 10 * TIMEOUT_MS });
  await control('tableTimes', { join: TIMEOUT_MS, turn: TIMEOUT_MS, offer: TIMEOUT_MS });
  // Announcements would cover what a test wants to press. Tests about announcements turn them on
  // again.
  await control('announcements', { isTold: false });
  return { backend, control };
}
