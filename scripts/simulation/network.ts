import { type SeatConnection, takeSeat } from '../../backend/table';

const ONE_WAY_MS = 40;
/** Time after the end of an outage until the network sends a lost connection attempt again. */
const RETRANSMISSION_MS = 2500;
/**
 * Close codes that a browser reports if the other side sent no code, or didn't close the
 * connection.
 */
const NO_CODE = 1005;
const ABNORMAL = 1006;

/**
 * The network connection of one player's phone, with all its WebSockets. A game can make it fail.
 */
export class Network {
  private static readonly byAddress = new Map<string, Network>();
  readonly sockets = new Set<SimulatedSocket>();
  /** End of the latest outage. Sockets opened during an outage stay in the state CONNECTING. */
  private downUntil = 0;

  constructor(readonly address: string) {
    Network.byAddress.set(address, this);
  }

  static of(address: string): Network {
    const network = Network.byAddress.get(address);
    if (!network) {
      throw new Error(`No player has the URL ${address}`);
    }
    return network;
  }

  /** Milliseconds until the outage ends, or 0. */
  get downFor(): number {
    return Math.max(0, this.downUntil - Date.now());
  }

  get isUp(): boolean {
    return [...this.sockets].some(({ isAlive }) => isAlive);
  }

  /** Whether the player has exactly one working socket, and no message is on its way. */
  get isSettled(): boolean {
    const [socket, ...others] = [...this.sockets].filter(({ isAlive }) => isAlive);
    return socket !== undefined && others.length === 0 && socket.framesUnderWay === 0;
  }

  /** Closes all sockets. The app and the server notice it at once. */
  cut(): void {
    for (const socket of this.sockets) {
      socket.cut();
    }
  }

  /**
   * Starts an outage. The present sockets lose all messages, even after its end, and neither the app
   * nor the server is notified.
   */
  startOutage(ms: number): void {
    this.downUntil = Date.now() + ms;
    for (const socket of this.sockets) {
      socket.isSilent = true;
    }
  }

  end(): void {
    this.cut();
    Network.byAddress.delete(this.address);
  }
}

/** Replaces the browser's `WebSocket`, and connects its clients directly to the table server. */
export class SimulatedSocket {
  static readonly OPEN = 1;
  static readonly CLOSED = 3;
  binaryType = 'arraybuffer';
  readyState = 0;
  onopen?: (event: object) => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  onclose?: (event: { code: number }) => void;
  onerror?: (event: object) => void;
  isSilent: boolean;
  framesUnderWay = 0;
  private readonly network: Network;
  private server: SeatConnection | undefined;

  constructor(private readonly url: string) {
    this.network = Network.of(url);
    this.network.sockets.add(this);
    this.isSilent = this.network.downFor > 0;
    setTimeout(() => this.open(), 2 * ONE_WAY_MS);
  }

  get isAlive(): boolean {
    return this.readyState === SimulatedSocket.OPEN && !this.isSilent;
  }

  send(data: Uint8Array): void {
    const frame = new Uint8Array(data);
    this.travel(() => this.server?.receive(frame));
  }

  close(code = NO_CODE): void {
    this.travel(() => this.server?.closed());
    this.end(code);
  }

  cut(): void {
    this.server?.closed();
    this.end(ABNORMAL);
  }

  private open(): void {
    if (this.isSilent) {
      setTimeout(() => this.deliverLateAttempt(), this.network.downFor + RETRANSMISSION_MS);
    }
    if (this.isSilent || this.readyState !== 0) {
      return;
    }
    this.readyState = SimulatedSocket.OPEN;
    this.onopen?.({});
    this.server = takeSeat(this.url, {
      send: (frame) => this.travel(() => this.deliver(frame)),
      replaced: () => this.travel(() => this.end(4030)),
    });
    if (!this.server) {
      this.travel(() => this.end(1008));
    }
  }

  /**
   * After an outage the network delivers the lost connection attempt, although the player has given
   * it up. The server first sees a new connection, and later that it is closed.
   */
  private deliverLateAttempt(): void {
    const connection = takeSeat(this.url, { send: () => {}, replaced: () => {} });
    setTimeout(() => connection?.closed(), RETRANSMISSION_MS);
  }

  private deliver(frame: Uint8Array): void {
    if (this.readyState === SimulatedSocket.OPEN) {
      this.onmessage?.({ data: new Uint8Array(frame).buffer });
    }
  }

  private travel(arrive: () => void): void {
    this.framesUnderWay += 1;
    setTimeout(() => {
      this.framesUnderWay -= 1;
      if (!this.isSilent) {
        arrive();
      }
    }, ONE_WAY_MS);
  }

  private end(code: number): void {
    if (this.readyState !== SimulatedSocket.CLOSED) {
      this.readyState = SimulatedSocket.CLOSED;
      this.network.sockets.delete(this);
      setTimeout(() => this.onclose?.({ code }), 0);
    }
  }
}
