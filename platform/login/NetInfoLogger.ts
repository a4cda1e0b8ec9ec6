import { elapsedSince, monotonicNow } from '@device/tools/monotonic';
import { baseUrl } from '@platform/core/utils/build';

export interface Sample {
  /** Milliseconds to the answer; absent when there was none. */
  latency?: number;
  reachable: boolean;
}

interface ConnectivitySummary {
  averageLatency?: number;
  /** Per cent; the events know it by this spelling. */
  averageReachablity?: number;
  currentLatency?: number;
  currentReachability?: boolean;
}

export const NET_INFO_LOGGER = { authentication: 'authentication' } as const;

const INTERVAL = 5000;
const KEPT_SAMPLES = 10;

const askers = new Set<string>();
let samples: Sample[] = [];
let timer: ReturnType<typeof setInterval> | undefined;

/** While somebody wants it, measures how well the phone reaches the internet. */
export const NetInfoLogger = {
  start(id: string): void {
    if (askers.size === 0) {
      void probeAndKeep();
      timer = setInterval(probeAndKeep, INTERVAL);
    }
    askers.add(id);
  },

  stop(id: string): void {
    if (askers.delete(id) && askers.size === 0) {
      NetInfoLogger.stopAll();
    }
  },

  stopAll(): void {
    clearInterval(timer);
    askers.clear();
    samples = [];
  },

  getCurrentStatus: (): ConnectivitySummary => summarise(samples),
};

export function summarise(kept: readonly Sample[]): ConnectivitySummary {
  const newest = kept.at(-1);
  if (!newest) {
    return {};
  }
  const latencies = kept.map(({ latency }) => latency || INTERVAL);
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
  samples = [...samples, sample].slice(-KEPT_SAMPLES);
}

/** Only an empty answer counts: a hotel's sign-in page answers everything with a page of its own. */
async function probe(): Promise<Sample> {
  const sent = monotonicNow();
  const abort = new AbortController();
  const giveUp = setTimeout(() => abort.abort(), INTERVAL);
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
    clearTimeout(giveUp);
  }
}
