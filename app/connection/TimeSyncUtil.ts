import { mixpanelEvent } from '@app/config/analytics';
import { monotonicNow } from '@device/tools/monotonic';
import { MixpanelEvents } from './events';

/** Ping replies that took longer one way, in milliseconds, say too little about the clock. */
const MAX_LATENCY_ALLOWED = 300;

let minLatency = Number.POSITIVE_INFINITY;

/** The server's time at one moment. From there the clock counts on, whatever the device's does. */
let anchor: { serverTime: number; deviceTime: number; monotonic: number } | undefined;

function setClock(serverTime: number): void {
  anchor = { serverTime, deviceTime: Date.now(), monotonic: monotonicNow() };
}

/** Milliseconds; clocks that are only set right by a hair don't part as far. */
const APART = 1000;

/**
 * How far the device's clock has run ahead of the monotonic one, which stops while a device sleeps. It
 * may as well have been set: only the server's next word tells.
 */
function drift({ deviceTime, monotonic }: NonNullable<typeof anchor>): number {
  return Date.now() - deviceTime - (monotonicNow() - monotonic);
}

const isReliable = () => anchor !== undefined && Math.abs(drift(anchor)) < APART;

function onDiffUpdate(timeDiff: number): void {
  mixpanelEvent(MixpanelEvents.SERVER_CLIENT_TIME_DIFF, { minLatency, timeDiff });
}

/** The server's clock, by which every countdown runs. Times in milliseconds. */
export const TimeSyncUtil = {
  /**
   * Offers the answer to a ping, as soon as it is there. The fastest exchange so far decides;
   * `requestTime` is by the device's clock, the round trip by the one that only rises.
   */
  syncClientTime(roundTrip: number, requestTime: number, serverTime: number): void {
    const latency = Math.ceil(roundTrip / 2);
    if ((isReliable() && latency >= minLatency) || latency >= MAX_LATENCY_ALLOWED) {
      return;
    }
    minLatency = latency;
    setClock(serverTime + roundTrip - latency);
    onDiffUpdate(serverTime - requestTime - latency);
  },

  /**
   * What a list of battles says of the time, until a ping tells it better: a phone may be wrong by
   * days, and its countdowns would be over before they begin.
   */
  setFirstServerTime(serverTime: number): void {
    if (!isReliable() && serverTime > 0) {
      minLatency = Number.POSITIVE_INFINITY;
      setClock(serverTime);
    }
  },

  /** The next answer decides anew. */
  onForeground(): void {
    minLatency = Number.POSITIVE_INFINITY;
    if (anchor) {
      // It has most likely slept: until the next answer the device's clock helps.
      anchor.monotonic -= Math.max(0, drift(anchor));
    }
  },

  getCurrentTime(): number {
    return anchor ? Math.round(anchor.serverTime + monotonicNow() - anchor.monotonic) : Date.now();
  },

  /** What is left until a time of the server; negative once it has passed. */
  calculateDiff(timestamp: number): number {
    return timestamp - TimeSyncUtil.getCurrentTime();
  },
};
