/*
 * Sends the phone's HTTP requests through Node, for both `XMLHttpRequest` and `fetch`. It keeps
 * cookies in `phone`, and registers each open connection in `connections`, through which going
 * offline breaks it. The end of the app's process also ends its requests, but silently.
 */
import { request } from 'node:http';
import { gunzipSync } from 'node:zlib';
import { phone } from './phone';
import { onProcessEnd } from './process';

export interface Call {
  method?: string;
  headers?: Record<string, string>;
  body?: Uint8Array | string;
}

export interface Reply {
  status: number;
  statusText: string;
  headers: Record<string, string>;
  url: string;
  body: Buffer;
}

export function cookieHeader(): { cookie?: string } {
  const all = [...phone.cookies].map(([name, value]) => `${name}=${value}`);
  return all.length > 0 ? { cookie: all.join('; ') } : {};
}

function saveCookies(lines: readonly string[] = []): void {
  for (const line of lines) {
    // Keeps only the name and value: `id=a=b; Path=/` is stored as `id` with the value `a=b`.
    // Attributes such as the path or expiry are dropped.
    const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(line) ?? [];
    phone.cookies.set(name, value);
  }
}

/** Functions that break the phone's open connections, one for each connection. */
export const connections = new Set<() => void>();

/** Sends an HTTP request from the phone. `reply` rejects if the connection fails. */
export function send(
  url: string,
  { method = 'GET', headers = {}, body }: Call,
  withCookies = false,
): { reply: Promise<Reply>; cancel(): void } {
  let cancel = () => {};
  const reply = new Promise<Reply>((resolve, reject) => {
    // False once the app has ended. Then it must not get the reply any more.
    let isAppRunning = true;
    const done = (answer: Reply) => isAppRunning && resolve(answer);
    const fail = (error: unknown) => isAppRunning && reject(error);
    if (!phone.isOnline) {
      // Thrown inside the promise's executor, so the caller gets a rejected `reply`, not an
      // exception. `cancel` then stays a function that does nothing.
      throw new Error(`Unable to resolve host "${new URL(url).hostname}"`);
    }
    const call = request(new URL(url), {
      method,
      headers: { 'accept-encoding': 'gzip', ...headers, ...(withCookies && cookieHeader()) },
    });
    cancel = () => call.destroy(new Error('Canceled'));
    const breakConnection = () => call.destroy(new Error('unexpected end of stream'));
    connections.add(breakConnection);
    const removeEndListener = onProcessEnd(() => {
      // Must come before `destroy()`, so that an error caused by it isn't passed on. `reply` then
      // stays pending for good.
      isAppRunning = false;
      call.destroy();
    });
    call.on('close', () => {
      connections.delete(breakConnection);
      removeEndListener();
    });
    call.on('error', fail);
    call.on('response', async (answer) => {
      // Breaking the connection while the body arrives makes the loop throw. Without this `try`,
      // that error or a failed unzip would be an unhandled rejection and `reply` would never
      // settle.
      try {
        const chunks: Uint8Array[] = [];
        for await (const chunk of answer) {
          chunks.push(chunk);
        }
        if (withCookies) {
          saveCookies(answer.headers['set-cookie']);
        }
        // The encoding is removed because the body is handed over already unzipped.
        const { 'content-encoding': encoding, ...rest } = answer.headers;
        const headerEntries = Object.entries(rest).map(([name, value]) => [name, String(value)]);
        const content = Buffer.concat(chunks);
        done({
          status: answer.statusCode ?? 0,
          statusText: answer.statusMessage ?? '',
          headers: Object.fromEntries(headerEntries),
          url,
          body: encoding === 'gzip' ? gunzipSync(content) : content,
        });
      } catch (error) {
        fail(error);
      }
    });
    call.end(body);
  });
  return { reply, cancel };
}
