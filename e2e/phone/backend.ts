// A process of its own: beside the phone's app it would find the phone's modules in place of Node's.
import { openBackend } from '../openBackend';

export interface Question {
  id: number;
  name: string;
  options?: object;
}

export type Answer = { id: number; value?: unknown; error?: string };

const tell = (message: string | Answer) => process.send?.(message);

openBackend({ port: 0, web: 'public' }).then(({ backend, control }) => {
  process.on('message', async ({ id, name, options }: Question) => {
    const answer = control(name, options).then(
      (value) => ({ value }),
      ({ message }: Error) => ({ error: message }),
    );
    tell({ id, ...(await answer) });
  });
  tell(backend.url);
});
// No test, no backend.
process.on('disconnect', () => process.exit());
