import { elapsedSince, monotonicNow } from '@device/tools/monotonic';
import { baseUrl } from '@platform/core/utils/build';

export interface Sample {
  /** Milliseconds until the reply. Missing if there was no valid reply. */
  latency?: number;
  reachable: boolean;
}

interface ConnectivitySummary {
  averageLatency?: number;
  /** In per cent. The analytics events contain the name in this spelling. */
  averageReachablity?: number;
  currentLatency?: number;
  currentReachability?: boolean;
}

export const NET_INFO_LOGGER = { authentication: 'authentication' } as const;

const INTERVAL_MS = 5000;
const MAX_SAMPLES = 10;

const activeIds = new Set<string>();
let samples: Sample[] = [];
let timer: ReturnType<typeof setInterval> | undefined;

/**
 * Measures every 5 s how fast the backend replies, from the first `start` until each id has been
 * stopped. The results are added to the analytics events about the sign-in.
 */
export const NetInfoLogger = {
  start(id: string): void {
    if (activeIds.size === 0) {
      void probeAndKeep();
      timer = setInterval(probeAndKeep, INTERVAL_MS);
    }
    activeIds.add(id);
  },

  stop(id: string): void {
    if (activeIds.delete(id) && activeIds.size === 0) {
      NetInfoLogger.stopAll();
    }
  },

  stopAll(): void {
    clearInterval(timer);
    activeIds.clear();
    samples = [];
  },

  getCurrentStatus: (): ConnectivitySummary => summarise(samples),
};

export function summarise(kept: readonly Sample[]): ConnectivitySummary {
  const newest = kept.at(-1);
  if (!newest) {
    return {};
  }
  const latencies = kept.map(({ latency }) => latency || INTERVAL_MS);
  const reached = kept.filter(({ reachable }) => reachable).length;
  return {
    averageLatency: Math.round(latencies.reduce((sum, latency) => sum + latency) / kept.length),
    averageReachablity: Math.round((reached / kept.length) * 100),
    currentLatency: newest.latency,
    currentReachability: newest.reachable,
  };
}

async function probeAndKeep(): Promise<void> {
  const sample = await probe();
  samples = [...samples, sample].slice(-MAX_SAMPLES);
}

/**
 * Only status 204 counts. Some networks, such as the Wi-Fi of a hotel, answer every request with
 * their own sign-in page.
 */
async function probe(): Promise<Sample> {
  const sent = monotonicNow();
  const abort = new AbortController();
  const timeout = setTimeout(() => abort.abort(), INTERVAL_MS);
  try {
    const { status } = await fetch(`${baseUrl()}reachable?_=${Date.now()}`, {
      method: 'HEAD',
      signal: abort.signal,
    });
    const latency = elapsedSince(sent);
    return status === 204 ? { latency, reachable: latency > 0 } : { reachable: false };
  } catch {
    return { reachable: false };
  } finally {
    clearTimeout(timeout);
  }
}
