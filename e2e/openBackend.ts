import { type Backend, startBackend } from '../backend/server';
import { PATIENCE, PATIENT_LOBBY } from './patience';

/** Asks the backend for a state; `GET /control` lists them. */
export type Control = <T = unknown>(name: string, options?: object) => Promise<T>;

/** A backend that gives every walk its time. */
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
    value: { common: { gameLobby: PATIENT_LOBBY, gameTable: { pingThreshold: PATIENCE } } },
  });
  // No search and no turn ends before the walk has got to it.
  await control('matchmaking', { longest: 10 * PATIENCE });
  await control('tableTimes', { join: PATIENCE, turn: PATIENCE, offer: PATIENCE });
  // Nothing comes over what a walk is about to press, unless the walk is about just that.
  await control('evening', { isTold: false });
  return { backend, control };
}
