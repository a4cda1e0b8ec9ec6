/**
 * Measures the quality of a WebSocket connection by sending pings. The lobby and the game table
 * each have a monitor for their own connection.
 *
 * - A ping is sent at a fixed interval. If several in a row get no reply, the connection is lost,
 *   and its owner has to replace it.
 * - The latency is the median of the last three round trips. Above a limit, the connection is weak.
 *   Round trips that follow each other too quickly are ignored, because one short delay would
 *   affect all of them.
 */

import { APP_CONFIG } from '@app/config/appConfig';
import { elapsedSince, monotonicNow } from '@device/tools/monotonic';
import { PingPongMetrics } from './PingPongMetrics';

/** Minimum time between two round trips that count for the latency. */
const MIN_SAMPLE_INTERVAL_MS = 300;

export interface PingSettings {
  /** Milliseconds between two pings. */
  pingDuration: number;
  /** A latency above this, in milliseconds, means a weak connection. */
  pingThreshold: number;
  /** Number of consecutive pings without a reply that mean a lost connection. */
  maxConsecutivePingMisses: number;
}

/** Callbacks of the connection's owner. */
interface MonitoredConnection {
  /**
   * Has to send a ping with `currentEpochTime`, which the reply contains again. `misses` is the
   * number of pings before this one that have had no reply.
   */
  sendPing(currentEpochTime: number, misses: number): void;
  onLost(): void;
  /** Called after each round trip that counts. `p99` is the new latency in milliseconds. */
  onLatencyUpdate(p99: number, isWeak: boolean): void;
}

export class ConnectionMonitor {
  private readonly metrics = new PingPongMetrics((p99) =>
    this.connection.onLatencyUpdate(p99, p99 > this.settings().pingThreshold),
  );
  /**
   * Time at which each ping was sent, on the monotonic clock. The key is the phone's time in the
   * ping, which can't be used for measuring, because the phone's clock may change.
   */
  private readonly sent = new Map<number, number>();
  private misses = 0;
  private lastLatencyTime = Number.NEGATIVE_INFINITY;
  private timer: ReturnType<typeof setInterval> | undefined;

  constructor(
    /** A function, because the server's settings may arrive after the connection has opened. */
    private readonly readSettings: () => PingSettings,
    private readonly connection: MonitoredConnection,
  ) {}

  /**
   * Returns the settings, with the default for each that isn't positive. With such a value, every
   * connection would count as weak or lost.
   */
  private settings(): PingSettings {
    const sent = this.readSettings();
    const defaults = APP_CONFIG.common.gameLobby;
    const settingOf = (name: keyof PingSettings) => (sent[name] > 0 ? sent[name] : defaults[name]);
    return {
      pingDuration: settingOf('pingDuration'),
      pingThreshold: settingOf('pingThreshold'),
      maxConsecutivePingMisses: settingOf('maxConsecutivePingMisses'),
    };
  }

  /** Call this whenever a connection opens. The first ping is sent one interval later. */
  start(): void {
    this.stop();
    this.misses = 0;
    this.sent.clear();
    this.timer = setInterval(() => this.tick(), this.settings().pingDuration);
  }

  stop(): void {
    clearInterval(this.timer);
  }

  /** Sends a ping. An extra ping between the regular ones never counts as missed. */
  ping(misses = 0): void {
    const now = Date.now();
    this.sent.set(now, monotonicNow());
    this.connection.sendPing(now, misses);
  }

  /**
   * Handles the reply to the ping with this `currentEpochTime`. Returns the round trip in
   * milliseconds, or undefined if there was no such ping.
   */
  handlePong(requestTime: number): number | undefined {
    this.misses = 0;
    const sentAt = this.sent.get(requestTime);
    this.sent.delete(requestTime);
    return sentAt === undefined ? undefined : elapsedSince(sentAt);
  }

  /**
   * Adds a round trip to the latency, unless it follows the last one too quickly. With `isUrgent`
   * it always counts, because the caller needs the current latency.
   */
  addRoundTrip(roundTrip: number, isUrgent = false): void {
    const now = monotonicNow();
    if (isUrgent || now - this.lastLatencyTime > MIN_SAMPLE_INTERVAL_MS) {
      this.lastLatencyTime = now;
      this.metrics.addRTT(roundTrip);
    }
  }

  /** Returns the latency in milliseconds, or undefined before the first reply. */
  getP99(): number | undefined {
    return this.metrics.getP99();
  }

  /** Forgets the round trips of a connection that has ended. */
  clearLatency(): void {
    this.metrics.clearData();
  }

  private tick(): void {
    if (this.misses >= this.settings().maxConsecutivePingMisses) {
      this.connection.onLost();
      return;
    }
    this.ping(this.misses);
    this.misses += 1;
  }
}
