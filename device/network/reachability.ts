import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { backendOrigin } from './backendOrigin';
import type { Reachability } from './reachabilityTypes';

type Listener = (isReachable: Reachability) => void;

const PROBE_TIMEOUT_MS = 5000;
const NEXT_LOOK = { reached: 60_000, missed: 5000 };

// The module's own look at the internet is left out: `follow` asks our backend.
NetInfo.configure({ reachabilityShouldRun: () => false });

const listeners = new Set<Listener>();
let known: Reachability = null;
let network: NetInfoState | undefined;
let nextLook: ReturnType<typeof setTimeout> | undefined;
let isFollowed = false;

async function doesBackendAnswer(): Promise<boolean> {
  const abort = new AbortController();
  const giveUp = setTimeout(() => abort.abort(), PROBE_TIMEOUT_MS);
  const request = { method: 'HEAD', signal: abort.signal };
  const answer = await fetch(`${backendOrigin}/reachable`, request).catch(() => undefined);
  clearTimeout(giveUp);
  return answer?.status === 204;
}

/**
 * The system's yes holds, and so does a phone without any network. But some networks let the backend
 * through and never the system's own check, and a new one has not passed it yet: there the backend is
 * asked.
 */
async function handleNetworkState(state: NetInfoState): Promise<void> {
  network = state;
  clearTimeout(nextLook);
  const isSure = state.isInternetReachable === true || state.type === 'none';
  const isReachable = isSure ? state.isInternetReachable === true : await doesBackendAnswer();
  if (network !== state) {
    return;
  }
  if (!isSure) {
    nextLook = setTimeout(
      handleNetworkState,
      isReachable ? NEXT_LOOK.reached : NEXT_LOOK.missed,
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

/** Tells the state as soon as it is known, then each change, until the answered function is called. */
export function onReachability(listener: Listener): () => void {
  listeners.add(listener);
  if (known !== null) {
    listener(known);
  }
  if (!isFollowed) {
    isFollowed = true;
    NetInfo.addEventListener(handleNetworkState);
  }
  return () => listeners.delete(listener);
}
