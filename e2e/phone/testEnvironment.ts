/*
 * Runs the backend in a child process and steers it by messages. The first message is the
 * backend's URL; after that, each control command carries an ID and settles when the reply with
 * the same ID arrives.
 */
import { type ChildProcess, fork } from 'node:child_process';
import { join } from 'node:path';
import type { Control } from '../openBackend';
import type { ControlReply, ControlRequest } from './backend';

export interface PhoneTestEnvironment {
  url: string;
  control: Control;
  close(): void;
}

/** Starts a backend for one test. */
export async function openPhoneTestEnvironment(): Promise<PhoneTestEnvironment> {
  const child = fork(join(__dirname, 'backend.ts'), { execArgv: ['--import', 'tsx'] });
  const url = await new Promise<string>((done, fail) => {
    child.once('message', (message) => done(String(message)));
    // Once the URL has arrived, the promise is settled, so the exit that `close` causes has no
    // effect here.
    child.once('exit', () => fail(new Error('The backend exited before it was ready')));
  });
  return { url, control: controlOf(child), close: () => child.kill() };
}

/** Returns a function that runs control commands in the backend's process. */
function controlOf(child: ChildProcess): Control {
  let lastId = 0;
  return <T>(name: string, options?: object) =>
    new Promise<T>((done, fail) => {
      lastId += 1;
      const request: ControlRequest = { id: lastId, name, options };
      // Commands may overlap, so each listener skips replies to other IDs and stays until its own
      // arrives.
      const handleReply = ({ id, value, error }: ControlReply) => {
        if (id === request.id) {
          child.off('message', handleReply);
          error ? fail(new Error(error)) : done(value as T);
        }
      };
      child.on('message', handleReply);
      child.send(request);
    });
}
