/*
 * Starts a backend and checks over HTTP that a control command changes what the configuration
 * route returns.
 */
import { type Backend, startBackend } from './server';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ port: 0 });
});
afterAll(() => backend.close());

async function read(path: string) {
  return (await fetch(backend.url + path)).json();
}

test('the control command "config" sets a key of the remote configuration', async () => {
  // tds_config has no value in the backend, so the reply shows a missing key next to one that is
  // set.
  const path = '/api/config-quorvan/v1/rara/rara_paid/ftux_config,tds_config';
  await fetch(`${backend.url}/control/config`, {
    method: 'POST',
    body: JSON.stringify({ name: 'ftux_config', value: { EMOJI: { enabled: true } } }),
  });
  expect((await read(path)).data.data).toEqual({
    ftux_config: { fetched: true, configData: { EMOJI: { enabled: true } } },
    tds_config: { fetched: false },
  });
});
