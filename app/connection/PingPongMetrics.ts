const MAX_RTT_DATA_POINTS = 3;

/**
 * Calculates the latency of a connection, in milliseconds, from its last three round trips. The
 * latency is called p99, but with three values it is their median.
 */
export class PingPongMetrics {
  private rttData: number[] = [];
  private p99: number | undefined;

  /** The callback gets the latency after every round trip, not only if it is above a threshold. */
  constructor(private readonly thresholdCrossCallback: (p99: number) => void) {}

  addRTT(roundTrip: number): void {
    this.rttData = [...this.rttData, roundTrip].slice(-MAX_RTT_DATA_POINTS);
    this.p99 = this.calculatePercentile(99);
    if (this.p99 !== undefined) {
      this.thresholdCrossCallback(this.p99);
    }
  }

  clearData(): void {
    this.rttData = [];
    this.p99 = undefined;
  }

  getP99(): number | undefined {
    return this.p99;
  }

  getP95(): number | undefined {
    return this.calculatePercentile(95);
  }

  /** Rounds down: the middle one of three samples, the smaller one of two. */
  calculatePercentile(percent: number): number | undefined {
    const index = Math.floor((percent / 100) * this.rttData.length) - 1;
    return [...this.rttData].sort((a, b) => a - b)[Math.max(0, index)];
  }
}
