import { type PlayerEnd, takeSeat } from '../../backend/table';

/** Milliseconds from one end to the other. */
const WAY = 40;
/** What was lost on the way is sent once more after so long, whoever still waits for it. */
const SENT_AGAIN = 2500;
const WITHOUT_CODE = 1005;
const WITHOUT_A_WORD = 1006;

/** A player's connection to the world, with everything that can go wrong with it. */
export class Network {
  private static readonly byAddress = new Map<string, Network>();
  readonly lines = new Set<SimulatedSocket>();
  /** What is opened before this time hangs. */
  private downUntil = 0;

  constructor(readonly address: string) {
    Network.byAddress.set(address, this);
  }

  static of(address: string): Network {
    const network = Network.byAddress.get(address);
    if (!network) {
      throw new Error(`Nobody plays at ${address}`);
    }
    return network;
  }

  /** Milliseconds until something gets through again. */
  get downFor(): number {
    return Math.max(0, this.downUntil - Date.now());
  }

  get isUp(): boolean {
    return [...this.lines].some(({ isAlive }) => isAlive);
  }

  /** Whether all that was sent has arrived over a connection that still carries. */
  get isSettled(): boolean {
    const [line, ...others] = [...this.lines].filter(({ isAlive }) => isAlive);
    return line !== undefined && others.length === 0 && line.framesUnderWay === 0;
  }

  /** Both ends hear at once that the connection is gone. */
  cut(): void {
    for (const line of this.lines) {
      line.cut();
    }
  }

  /** Nothing gets through for a while, and neither end hears why. */
  silence(ms: number): void {
    this.downUntil = Date.now() + ms;
    for (const line of this.lines) {
      line.isSilent = true;
    }
  }

  end(): void {
    this.cut();
    Network.byAddress.delete(this.address);
  }
}

/** Stands in for the browser's class, so that clients open connections as they would real ones. */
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
  private server: PlayerEnd | undefined;

  constructor(private readonly url: string) {
    this.network = Network.of(url);
    this.network.lines.add(this);
    this.isSilent = this.network.downFor > 0;
    setTimeout(() => this.open(), 2 * WAY);
  }

  get isAlive(): boolean {
    return this.readyState === SimulatedSocket.OPEN && !this.isSilent;
  }

  send(data: Uint8Array): void {
    const frame = new Uint8Array(data);
    this.travel(() => this.server?.receive(frame));
  }

  close(code = WITHOUT_CODE): void {
    this.travel(() => this.server?.closed());
    this.end(code);
  }

  cut(): void {
    this.server?.closed();
    this.end(WITHOUT_A_WORD);
  }

  private open(): void {
    if (this.isSilent) {
      setTimeout(() => this.deliverLateAttempt(), this.network.downFor + SENT_AGAIN);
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

  /** The server hears of an attempt that its player has long given up. */
  private deliverLateAttempt(): void {
    const ghost = takeSeat(this.url, { send: () => {}, replaced: () => {} });
    setTimeout(() => ghost?.closed(), SENT_AGAIN);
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
    }, WAY);
  }

  private end(code: number): void {
    if (this.readyState !== SimulatedSocket.CLOSED) {
      this.readyState = SimulatedSocket.CLOSED;
      this.network.lines.delete(this);
      setTimeout(() => this.onclose?.({ code }), 0);
    }
  }
}
