/**
 * Reports whether the backend can be reached.
 *
 * Android checks by itself whether its network leads to the internet. If that check succeeds, or if
 * there is no network at all, the phone's report counts. Otherwise the backend may be reachable all the
 * same: some networks block only Android's check, a new network has not been checked yet, and iOS has no
 * such check. Then this module asks the backend itself, every 5 s until it replies and every 60 s after
 * that.
 */
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { backendOrigin } from './backendOrigin';
import type { Reachability } from './reachabilityTypes';

type Listener = (isReachable: Reachability) => void;

const PROBE_TIMEOUT_MS = 5000;
const PROBE_INTERVAL_MS = { reached: 60_000, missed: 5000 };

// Turns off the module's own request to the internet: `handleNetworkState` asks our backend instead.
NetInfo.configure({ reachabilityShouldRun: () => false });

const listeners = new Set<Listener>();
let known: Reachability = null;
let network: NetInfoState | undefined;
let nextProbe: ReturnType<typeof setTimeout> | undefined;
let isSubscribed = false;

async function probeBackend(): Promise<boolean> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), PROBE_TIMEOUT_MS);
  const request = { method: 'HEAD', signal: abort.signal };
  const answer = await fetch(`${backendOrigin}/reachable`, request).catch(() => undefined);
  clearTimeout(timer);
  return answer?.status === 204;
}

async function handleNetworkState(state: NetInfoState): Promise<void> {
  network = state;
  clearTimeout(nextProbe);
  const isSystemSure = state.isInternetReachable === true || state.type === 'none';
  const isReachable = isSystemSure ? state.isInternetReachable === true : await probeBackend();
  if (network !== state) {
    return;
  }
  if (!isSystemSure) {
    nextProbe = setTimeout(
      handleNetworkState,
      isReachable ? PROBE_INTERVAL_MS.reached : PROBE_INTERVAL_MS.missed,
      state,
    );
  }
  if (isReachable !== known) {
    known = isReachable;
    for (const listener of listeners) {
      listener(known);
    }
  }
}

/**
 * Calls the listener as soon as the state is known, and after each change, until the returned function
 * is called.
 */
export function onReachability(listener: Listener): () => void {
  listeners.add(listener);
  if (known !== null) {
    listener(known);
  }
  if (!isSubscribed) {
    isSubscribed = true;
    NetInfo.addEventListener(handleNetworkState);
  }
  return () => listeners.delete(listener);
}
