/**
 * The server's clock. Countdowns use it, because a phone's clock may be wrong by days.
 *
 * The server's time is known at one moment (the "anchor"). The time since then is measured with the
 * monotonic clock, so that changes of the phone's clock have no effect.
 *
 * - The reply to each ping of the lobby contains the server's time. The message was on its way for
 *   about half of the round trip, so the fastest reply is the most exact one. Slower replies are
 *   ignored. After a return from the background the time is only estimated, and the first reply that
 *   contradicts the estimate counts, however slow it is.
 * - Before the first reply, the time in the list of battles is used.
 * - The monotonic clock may stop while the device sleeps. Then the device's clock has moved on
 *   further than the monotonic one, but it may also have been changed by the user. So after such a
 *   difference, the next time from the server replaces the anchor, even if its reply was slower.
 */

import { mixpanelEvent } from '@app/config/analytics';
import { monotonicNow } from '@device/tools/monotonic';
import { MixpanelEvents } from './events';

let minLatency = Number.POSITIVE_INFINITY;

/** The times of the three clocks at the same moment. */
let anchor: { serverTime: number; deviceTime: number; monotonic: number } | undefined;

/** False if the server has not sent the time since the app has returned from the background. */
let isConfirmed = false;

function setClock(serverTime: number): void {
  anchor = { serverTime, deviceTime: Date.now(), monotonic: monotonicNow() };
  isConfirmed = true;
}

/** Smaller differences are normal, because devices correct their clocks a little now and then. */
const MAX_DRIFT_MS = 1000;

/**
 * Returns how much further the device's clock has moved than the monotonic one since the anchor, in
 * milliseconds: because the device has slept, or its clock has been changed.
 */
function drift({ deviceTime, monotonic }: NonNullable<typeof anchor>): number {
  return Date.now() - deviceTime - (monotonicNow() - monotonic);
}

const isReliable = () =>
  anchor !== undefined && isConfirmed && Math.abs(drift(anchor)) < MAX_DRIFT_MS;

function onDiffUpdate(timeDiff: number): void {
  mixpanelEvent(MixpanelEvents.SERVER_CLIENT_TIME_DIFF, { minLatency, timeDiff });
}

/** All times are in milliseconds. */
export const TimeSyncUtil = {
  /**
   * Call this as soon as the reply to a ping arrives. `requestTime` is the time on the device's
   * clock when the ping was sent. It is only needed for analytics.
   */
  syncClientTime(roundTrip: number, requestTime: number, serverTime: number): void {
    const latency = Math.ceil(roundTrip / 2);
    if (isReliable() && latency >= minLatency) {
      return;
    }
    const time = serverTime + roundTrip - latency;
    // On a slow connection, `time` can be wrong by seconds. An estimate that fits is more exact.
    if (anchor && !isConfirmed && Math.abs(TimeSyncUtil.getCurrentTime() - time) <= latency) {
      return;
    }
    minLatency = latency;
    setClock(time);
    onDiffUpdate(serverTime - requestTime - latency);
  },

  /** Accepts the time in a list of battles, but only if there is no reliable time yet. */
  setFirstServerTime(serverTime: number): void {
    if (!isReliable() && serverTime > 0) {
      minLatency = Number.POSITIVE_INFINITY;
      setClock(serverTime);
    }
  },

  /** Only estimates the time from now on, until a reply contradicts the estimate. */
  onForeground(): void {
    minLatency = Number.POSITIVE_INFINITY;
    isConfirmed = false;
    if (anchor) {
      // The device has probably slept, so add the time that has passed on its own clock. But the
      // player may also have changed that clock.
      anchor.monotonic -= Math.max(0, drift(anchor));
    }
  },

  getCurrentTime(): number {
    return anchor ? Math.round(anchor.serverTime + monotonicNow() - anchor.monotonic) : Date.now();
  },

  /** Returns the time until a moment on the server's clock. Negative after that moment. */
  calculateDiff(timestamp: number): number {
    return timestamp - TimeSyncUtil.getCurrentTime();
  },
};
