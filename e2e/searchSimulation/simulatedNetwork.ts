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

/**
 * Delays of an API call on its way to the server and back, in milliseconds. A delay is undefined if
 * the call or its reply gets lost.
 */
export interface Fate {
  there?: number;
  back?: number;
  /**
   * Time after which the phone reports that a call without a reply has failed. If undefined, the
   * app has to give the call up itself.
   */
  failsAfter?: number;
}

export const simulatedNetwork = {
  cookie: '',
  sockets: new Set<Socket>(),
  isUp: true,
  fateOf: (): Fate => ({ there: 50, back: 50 }),
  /** Returns how many milliseconds a WebSocket frame takes in one direction. */
  frameTakes: () => 50,
  /**
   * Called for each API call that leaves the phone. The returned function is called when the call
   * reaches the server. It has to run `answer`, which lets the server handle the call.
   */
  onCall:
    (
      _path: string,
      _body: string,
      _failsAfter?: number,
    ): ((answer: () => Promise<Response>) => Promise<Response>) =>
    (answer) =>
      answer(),
  /** Called for each status of the player's search that reaches the app. */
  onStatus: (_status: BattleMatchStatus): void => {},
};

/** Whether the app and the server can reach each other over a WebSocket. */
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

/** Sends an API call of the app over the simulated network. Replaces the adapter of axios. */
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

/**
 * Replaces the app's `WebSocket`. The server gets an object that behaves like its usual sockets.
 */
export class Socket {
  static readonly OPEN = 1;
  readyState = 0;
  onopen?: () => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  onclose?: (event: { code: number }) => void;
  /** Nothing gets through any more, and neither side is notified. */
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

  /** Whether the socket is open and works, and nothing is delayed by more than 1.5 s. */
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

  /** Breaks the connection. Both sides are notified after `ms`. */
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

  /** Runs `arrive` after the delay of a frame. Frames in one direction keep their order. */
  private travel(to: Owner, arrive: () => void): void {
    const at = Math.max(this.arrivals.get(to) ?? 0, now() + simulatedNetwork.frameTakes());
    this.arrivals.set(to, at);
    later(to, at - now(), () => this.isDead || arrive());
  }
}
