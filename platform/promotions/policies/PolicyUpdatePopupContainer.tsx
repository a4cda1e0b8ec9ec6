import { useQueuedDialog } from '@platform/core/dialogQueue';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { currentRoute } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import type { PlatformState } from '@platform/core/slices';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import { PolicyUpdatePopup } from './PolicyUpdatePopup';
import { findPendingPolicies, getConfigData, type Policy } from './policyUpdates';

/**
 * Shows new policies to players who already had an account. New players have just accepted them.
 */
export default function PolicyUpdatePopupContainer() {
  const isNew = useSelector(({ authStore }: PlatformState) => authStore.firstTimeUser);
  return isNew ? null : <PendingPolicies />;
}

function PendingPolicies() {
  const [policies, setPolicies] = useState<Policy[]>([]);
  useEffect(() => {
    let isMounted = true;
    void findPendingPolicies().then((pending) => isMounted && setPolicies(pending));
    return () => {
      isMounted = false;
    };
  }, []);
  return policies.length > 0 ? (
    <PoliciesOutsideGames onAcceptSuccess={() => setPolicies([])} policies={policies} />
  ) : null;
}

/** Hides the policies during a game and on restricted screens, and shows them again after that. */
function PoliciesOutsideGames(props: { policies: readonly Policy[]; onAcceptSuccess: () => void }) {
  const isRestricted = useSyncExternalStore(watchScreen, isScreenRestricted);
  return useQueuedDialog(!isRestricted) ? <PolicyUpdatePopup {...props} /> : null;
}

const isScreenRestricted = () =>
  KivoraPlatform.hasGameToLose() || getConfigData().RESTRICTED_ROUTES.has(currentRoute() ?? '');

/**
 * Calls `onCheck` after each change of the screen, and also at intervals, because not every app
 * reports these changes.
 */
function watchScreen(onCheck: () => void): () => void {
  const stop = uiEventEmitter.on(EM_UI_EVENTS.SCREEN_CHANGE, onCheck);
  const timer = setInterval(onCheck, getConfigData().INTERVAL_WAIT_TIME);
  return () => {
    stop();
    clearInterval(timer);
  };
}
