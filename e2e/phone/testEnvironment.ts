import { type ChildProcess, fork } from 'node:child_process';
import { join } from 'node:path';
import type { Control } from '../openBackend';
import type { Answer, Question } from './backend';

export interface PhoneTestEnvironment {
  url: string;
  control: Control;
  close(): void;
}

/** A backend for one test. */
export async function openPhoneTestEnvironment(): Promise<PhoneTestEnvironment> {
  const child = fork(join(__dirname, 'backend.ts'), { execArgv: ['--import', 'tsx'] });
  const url = await new Promise<string>((done, fail) => {
    child.once('message', (message) => done(String(message)));
    child.once('exit', () => fail(new Error('The backend has not started')));
  });
  return { url, control: askBy(child), close: () => child.kill() };
}

function askBy(child: ChildProcess): Control {
  let last = 0;
  return <T>(name: string, options?: object) =>
    new Promise<T>((done, fail) => {
      last += 1;
      const question: Question = { id: last, name, options };
      const hear = ({ id, value, error }: Answer) => {
        if (id === question.id) {
          child.off('message', hear);
          error ? fail(new Error(error)) : done(value as T);
        }
      };
      child.on('message', hear);
      child.send(question);
    });
}
