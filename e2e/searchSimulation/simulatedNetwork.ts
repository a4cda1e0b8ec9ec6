import { EventEmitter } from 'node:events';
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { CanceledError, type InternalAxiosRequestConfig } from 'axios';
import { Hono } from 'hono';
import type { WebSocket } from 'ws';
import { controlRoutes } from '../../backend/control';
import { leagueRoutes } from '../../backend/leagues/routes';
import { lobbyRoutes } from '../../backend/lobby/routes';
import { lobbySocket } from '../../backend/lobby/socket';
import { tableSocket } from '../../backend/table';
import { answering, as, later, now, type Owner, owner, server } from './time';

const app = new Hono();
controlRoutes(app);
leagueRoutes(app);
lobbyRoutes(app);

/** What becomes of one call: milliseconds there and back, or nothing where it is lost. */
export interface Fate {
  there?: number;
  back?: number;
  /** After so long the phone itself gives up a call that gets no answer; else the app has to. */
  failsAfter?: number;
}

export const simulatedNetwork = {
  cookie: '',
  sockets: new Set<Socket>(),
  isUp: true,
  fateOf: (): Fate => ({ there: 50, back: 50 }),
  /** Milliseconds of a frame's way. */
  frameTakes: () => 50,
  /** Sees each call as it leaves the phone, and what it does to the server. */
  onCall:
    (
      _path: string,
      _body: string,
      _failsAfter?: number,
    ): ((answer: () => Promise<Response>) => Promise<Response>) =>
    (answer) =>
      answer(),
  /** Sees each word on his search that reaches the app. */
  onStatus: (_status: BattleMatchStatus): void => {},
};

/** Whether what app and server say on a connection reaches the other. */
export const isInTouch = (): boolean =>
  [...simulatedNetwork.sockets].some((socket) => socket.isInTouch());

export async function ask(path: string, body?: string): Promise<Response> {
  const headers = { cookie: simulatedNetwork.cookie, 'content-type': 'application/json' };
  const call = Promise.resolve(
    as(server, () => app.request(path, { method: body ? 'POST' : 'GET', headers, body })),
  );
  answering.add(call);
  return call.finally(() => answering.delete(call));
}

/** Carries the app's calls in place of the transport. */
export function transmit(config: InternalAxiosRequestConfig): Promise<object> {
  const phone = owner();
  const { pathname, search } = new URL(`${config.baseURL}${config.url}`);
  return new Promise((done, fail) => {
    if (phone.isOver) {
      return;
    }
    config.signal?.addEventListener?.('abort', () => fail(new CanceledError()));
    const { there, back, failsAfter } = simulatedNetwork.fateOf();
    const follow = simulatedNetwork.onCall(pathname, String(config.data ?? ''), failsAfter);
    if (there !== undefined) {
      later(server, there, async () => {
        const reply = await follow(() => ask(pathname + search, config.data));
        const isBinary = config.responseType === 'arraybuffer';
        const data = isBinary ? await reply.arrayBuffer() : await reply.text();
        if (back !== undefined) {
          const { status, statusText } = reply;
          later(phone, back, () => done({ data, status, statusText, headers: {}, config }));
        }
      });
    }
    if (failsAfter !== undefined) {
      later(phone, failsAfter, () => fail(new Error('Network Error')));
    }
  });
}

const LOST = 1006;

/** The app's end of a connection. The server's end looks to it like any other. */
export class Socket {
  static readonly OPEN = 1;
  readyState = 0;
  onopen?: () => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  onclose?: (event: { code: number }) => void;
  /** Nothing gets through any more, and nobody hears so. */
  isDead = !simulatedNetwork.isUp;
  private readonly phone = owner();
  private readonly far = new EventEmitter();
  private readonly arrivals = new Map<Owner, number>();

  constructor(private readonly url: string) {
    if (!this.phone.isOver) {
      simulatedNetwork.sockets.add(this);
      this.travel(server, () => this.accept());
    }
  }

  private accept(): void {
    const { pathname, search, host } = new URL(this.url);
    const end = Object.assign(this.far, {
      send: (frame: Uint8Array) => {
        const { buffer } = new Uint8Array(frame);
        this.travel(this.phone, () => this.readyState === 1 && this.onmessage?.({ data: buffer }));
      },
      ping: () => this.travel(this.phone, () => this.readyState === 1 && this.tell('pong')),
      close: (code: number) => this.travel(this.phone, () => this.end(code)),
    });
    this.travel(this.phone, () => {
      if (simulatedNetwork.sockets.has(this)) {
        this.readyState = Socket.OPEN;
        this.onopen?.();
      }
    });
    const accept = pathname === '/table' ? tableSocket : lobbySocket;
    accept(end as unknown as WebSocket, { url: pathname + search, headers: { host } } as never);
  }

  /** Nor is anything held up on its way. */
  isInTouch(): boolean {
    const isHeldUp = [...this.arrivals.values()].some((at) => at > now() + 1500);
    return this.readyState === Socket.OPEN && !this.isDead && !isHeldUp;
  }

  send(frame: Uint8Array): void {
    this.tell('message', Buffer.from(frame), true);
  }

  close(code = 1005): void {
    this.tell('close', code);
    later(this.phone, 0, () => this.end(code));
  }

  /** Both ends hear of it, each in its time; the server's without a code. */
  cut(ms: number): void {
    this.isDead = true;
    later(this.phone, ms, () => this.end(LOST));
    later(server, ms, () => this.far.emit('close', LOST));
  }

  private tell(event: string, ...content: unknown[]): void {
    this.travel(server, () => this.far.emit(event, ...content));
  }

  private end(code: number): void {
    if (simulatedNetwork.sockets.delete(this)) {
      this.readyState = 3;
      this.onclose?.({ code });
    }
  }

  /** In its turn: on one connection nothing overtakes. */
  private travel(to: Owner, arrive: () => void): void {
    const at = Math.max(this.arrivals.get(to) ?? 0, now() + simulatedNetwork.frameTakes());
    this.arrivals.set(to, at);
    later(to, at - now(), () => this.isDead || arrive());
  }
}
