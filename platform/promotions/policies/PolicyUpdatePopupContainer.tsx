import { useQueuedDialog } from '@platform/core/dialogQueue';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { currentRoute } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import type { PlatformState } from '@platform/core/slices';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import { PolicyUpdatePopup } from './PolicyUpdatePopup';
import { findPendingPolicies, getConfigData, type Policy } from './policyUpdates';

/** New policies are put before whoever comes back; who is new has just agreed to them. */
export default function PolicyUpdatePopupContainer() {
  const isNew = useSelector(({ authStore }: PlatformState) => authStore.firstTimeUser);
  return isNew ? null : <Driver />;
}

function Driver() {
  const [policies, setPolicies] = useState<Policy[]>([]);
  useEffect(() => {
    let isMounted = true;
    void findPendingPolicies().then((pending) => isMounted && setPolicies(pending));
    return () => {
      isMounted = false;
    };
  }, []);
  return policies.length > 0 ? (
    <Sheet onAcceptSuccess={() => setPolicies([])} policies={policies} />
  ) : null;
}

/** Never over a game: the sheet waits, or comes back, until the player has left it. */
function Sheet(props: { policies: readonly Policy[]; onAcceptSuccess: () => void }) {
  const isBarred = useSyncExternalStore(watchScreen, isScreenBarred);
  return useQueuedDialog(!isBarred) ? <PolicyUpdatePopup {...props} /> : null;
}

const isScreenBarred = () =>
  KivoraPlatform.hasGameToLose() || getConfigData().RESTRICTED_ROUTES.has(currentRoute() ?? '');

/** Not every app tells of its screens. */
function watchScreen(look: () => void): () => void {
  const stop = uiEventEmitter.on(EM_UI_EVENTS.SCREEN_CHANGE, look);
  const timer = setInterval(look, getConfigData().INTERVAL_WAIT_TIME);
  return () => {
    stop();
    clearInterval(timer);
  };
}
