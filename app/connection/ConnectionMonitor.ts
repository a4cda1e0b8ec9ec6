import { elapsedSince, monotonicNow } from '@device/tools/monotonic';
import { PingPongMetrics } from './PingPongMetrics';

/** Round trips enter the link's figure this far apart at least, in milliseconds. */
const LATENCY_INTERVAL = 300;

export interface PingSettings {
  /** From one ping to the next, in milliseconds. */
  pingDuration: number;
  /** Round trips above it, in milliseconds, mean a weak link. */
  pingThreshold: number;
  /** Unanswered pings after which the link counts as lost. */
  maxConsecutivePingMisses: number;
}

/** The connection that is watched. */
interface MonitoredConnection {
  /** `currentEpochTime` comes back with the answer; `misses` pings before this one had none. */
  sendPing(currentEpochTime: number, misses: number): void;
  onLost(): void;
  /** After each round trip that entered the figure. */
  onLatencyUpdate(p99: number, isWeak: boolean): void;
}

/** Pings the other end of a socket, and judges the link by the answers. */
export class ConnectionMonitor {
  private readonly metrics = new PingPongMetrics((p99) =>
    this.link.onLatencyUpdate(p99, p99 > this.settings().pingThreshold),
  );
  /** When each ping left, by the clock that only rises; its name is the phone's time. */
  private readonly sent = new Map<number, number>();
  private misses = 0;
  private lastLatencyTime = Number.NEGATIVE_INFINITY;
  private timer: ReturnType<typeof setInterval> | undefined;

  constructor(
    /** As they are now: those of the server may come after the connection has opened. */
    private readonly settings: () => PingSettings,
    private readonly link: MonitoredConnection,
  ) {}

  /** For each connection that opens; the first ping follows one interval later. */
  start(): void {
    this.stop();
    this.misses = 0;
    this.sent.clear();
    this.timer = setInterval(() => this.tick(), this.settings().pingDuration);
  }

  stop(): void {
    clearInterval(this.timer);
  }

  /** Also between the regular ones, where no miss counts. */
  ping(misses = 0): void {
    const now = Date.now();
    this.sent.set(now, monotonicNow());
    this.link.sendPing(now, misses);
  }

  /** Takes the answer to the ping of that time; its round trip, unless there was no such ping. */
  handlePong(requestTime: number): number | undefined {
    this.misses = 0;
    const sentAt = this.sent.get(requestTime);
    this.sent.delete(requestTime);
    return sentAt === undefined ? undefined : elapsedSince(sentAt);
  }

  /** Whoever waits for the link's figure (`isAwaited`) is not kept until the next ping. */
  addRoundTrip(roundTrip: number, isAwaited = false): void {
    const now = monotonicNow();
    if (isAwaited || now - this.lastLatencyTime > LATENCY_INTERVAL) {
      this.lastLatencyTime = now;
      this.metrics.addRTT(roundTrip);
    }
  }

  /** Nothing before the first answer. */
  getP99(): number | undefined {
    return this.metrics.getP99();
  }

  /** The next connection is judged by its own answers. */
  clearLatency(): void {
    this.metrics.clearData();
  }

  private tick(): void {
    if (this.misses >= this.settings().maxConsecutivePingMisses) {
      this.link.onLost();
      return;
    }
    this.ping(this.misses);
    this.misses += 1;
  }
}
