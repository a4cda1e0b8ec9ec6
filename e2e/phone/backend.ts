// Runs the backend in a separate process, because within the test its imports would resolve to the
// phone's modules. The test sends control commands as messages, and gets the replies with the same
// id.
import { openBackend } from '../openBackend';

export interface ControlRequest {
  id: number;
  name: string;
  options?: object;
}

export type ControlReply = { id: number; value?: unknown; error?: string };

const sendToTest = (message: string | ControlReply) => process.send?.(message);

openBackend({ port: 0, web: 'public' }).then(({ backend, control }) => {
  process.on('message', async ({ id, name, options }: ControlRequest) => {
    const answer = control(name, options).then(
      (value) => ({ value }),
      ({ message }: Error) => ({ error: message }),
    );
    sendToTest({ id, ...(await answer) });
  });
  sendToTest(backend.url);
});
// Exits when the test ends, even if it was killed.
process.on('disconnect', () => process.exit());
