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
import { as, later, now, type Owner, openServerCalls, owner, server } from './time';

const app = new Hono();
controlRoutes(app);
leagueRoutes(app);
lobbyRoutes(app);

/**
 * Delays of an API call on its way to the server and back, in milliseconds. A delay is undefined if
 * the call or its reply gets lost.
 */
export interface CallDelays {
  toServer?: number;
  toPhone?: number;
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
  nextCallDelays: (): CallDelays => ({ toServer: 50, toPhone: 50 }),
  /** Returns how many milliseconds a WebSocket frame takes in one direction. */
  nextFrameDelay: () => 50,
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

/** Returns whether the app and the server can reach each other over a WebSocket. */
export const isConnected = (): boolean =>
  [...simulatedNetwork.sockets].some((socket) => socket.isConnected());

/** Sends a request to the server without delay. With a body, it is a POST request. */
export async function callServer(path: string, body?: string): Promise<Response> {
  const headers = { cookie: simulatedNetwork.cookie, 'content-type': 'application/json' };
  const call = Promise.resolve(
    as(server, () => app.request(path, { method: body ? 'POST' : 'GET', headers, body })),
  );
  openServerCalls.add(call);
  return call.finally(() => openServerCalls.delete(call));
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
    const { toServer, toPhone, failsAfter } = simulatedNetwork.nextCallDelays();
    const handle = simulatedNetwork.onCall(pathname, String(config.data ?? ''), failsAfter);
    if (toServer !== undefined) {
      later(server, toServer, async () => {
        const reply = await handle(() => callServer(pathname + search, config.data));
        const isBinary = config.responseType === 'arraybuffer';
        const data = isBinary ? await reply.arrayBuffer() : await reply.text();
        if (toPhone !== undefined) {
          const { status, statusText } = reply;
          later(phone, toPhone, () => done({ data, status, statusText, headers: {}, config }));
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
  /** The connection loses all frames, and neither side is notified. */
  isDead = !simulatedNetwork.isUp;
  private readonly phone = owner();
  private readonly serverEnd = new EventEmitter();
  /** Time at which the last frame for the server, or for the phone, arrives. */
  private readonly lastArrivals = new Map<Owner, number>();

  constructor(private readonly url: string) {
    if (!this.phone.isOver) {
      simulatedNetwork.sockets.add(this);
      this.deliver(server, () => this.accept());
    }
  }

  private accept(): void {
    const { pathname, search, host } = new URL(this.url);
    const end = Object.assign(this.serverEnd, {
      send: (frame: Uint8Array) => {
        const { buffer } = new Uint8Array(frame);
        this.deliver(this.phone, () => this.readyState === 1 && this.onmessage?.({ data: buffer }));
      },
      ping: () =>
        this.deliver(this.phone, () => this.readyState === 1 && this.emitToServer('pong')),
      close: (code: number) => this.deliver(this.phone, () => this.end(code)),
    });
    this.deliver(this.phone, () => {
      if (simulatedNetwork.sockets.has(this)) {
        this.readyState = Socket.OPEN;
        this.onopen?.();
      }
    });
    const accept = pathname === '/table' ? tableSocket : lobbySocket;
    accept(end as unknown as WebSocket, { url: pathname + search, headers: { host } } as never);
  }

  /** Returns whether the socket is open and works, and nothing is delayed by more than 1.5 s. */
  isConnected(): boolean {
    const isDelayed = [...this.lastArrivals.values()].some((at) => at > now() + 1500);
    return this.readyState === Socket.OPEN && !this.isDead && !isDelayed;
  }

  send(frame: Uint8Array): void {
    this.emitToServer('message', Buffer.from(frame), true);
  }

  close(code = 1005): void {
    this.emitToServer('close', code);
    later(this.phone, 0, () => this.end(code));
  }

  /** Breaks the connection. Both sides are notified after `ms`. */
  cut(ms: number): void {
    this.isDead = true;
    later(this.phone, ms, () => this.end(LOST));
    later(server, ms, () => this.serverEnd.emit('close', LOST));
  }

  /** Emits this event on the server's end of the connection, after the delay of a frame. */
  private emitToServer(event: string, ...content: unknown[]): void {
    this.deliver(server, () => this.serverEnd.emit(event, ...content));
  }

  private end(code: number): void {
    if (simulatedNetwork.sockets.delete(this)) {
      this.readyState = 3;
      this.onclose?.({ code });
    }
  }

  /** Runs `arrive` after the delay of a frame. Frames in one direction keep their order. */
  private deliver(to: Owner, arrive: () => void): void {
    const at = Math.max(this.lastArrivals.get(to) ?? 0, now() + simulatedNetwork.nextFrameDelay());
    this.lastArrivals.set(to, at);
    later(to, at - now(), () => this.isDead || arrive());
  }
}
