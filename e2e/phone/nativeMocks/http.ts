import { request } from 'node:http';
import { gunzipSync } from 'node:zlib';
import { phone } from './phone';
import { untilEnd } from './process';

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

function keepCookies(lines: readonly string[] = []): void {
  for (const line of lines) {
    const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(line) ?? [];
    phone.cookies.set(name, value);
  }
}

/** Ends every connection of the phone, each in its own way. */
export const connections = new Set<() => void>();

/** Fails when no answer comes. */
export function send(
  url: string,
  { method = 'GET', headers = {}, body }: Call,
  withCookies = false,
): { reply: Promise<Reply>; cancel(): void } {
  let cancel = () => {};
  const reply = new Promise<Reply>((resolve, reject) => {
    // An app that has ended hears of no answer.
    let isAwaited = true;
    const done = (answer: Reply) => isAwaited && resolve(answer);
    const fail = (error: unknown) => isAwaited && reject(error);
    if (!phone.isOnline) {
      throw new Error(`Unable to resolve host "${new URL(url).hostname}"`);
    }
    const call = request(new URL(url), {
      method,
      headers: { 'accept-encoding': 'gzip', ...headers, ...(withCookies && cookieHeader()) },
    });
    cancel = () => call.destroy(new Error('Canceled'));
    const cut = () => call.destroy(new Error('unexpected end of stream'));
    connections.add(cut);
    const forget = untilEnd(() => {
      isAwaited = false;
      call.destroy();
    });
    call.on('close', () => {
      connections.delete(cut);
      forget();
    });
    call.on('error', fail);
    call.on('response', async (answer) => {
      try {
        const pieces: Uint8Array[] = [];
        for await (const piece of answer) {
          pieces.push(piece);
        }
        if (withCookies) {
          keepCookies(answer.headers['set-cookie']);
        }
        const { 'content-encoding': packing, ...rest } = answer.headers;
        const texts = Object.entries(rest).map(([name, value]) => [name, String(value)]);
        const whole = Buffer.concat(pieces);
        done({
          status: answer.statusCode ?? 0,
          statusText: answer.statusMessage ?? '',
          headers: Object.fromEntries(texts),
          url,
          body: packing === 'gzip' ? gunzipSync(whole) : whole,
        });
      } catch (error) {
        fail(error);
      }
    });
    call.end(body);
  });
  return { reply, cancel };
}
