import { useDialogTurn } from '@platform/core/dialogOrder';
import { currentRoute } from '@platform/core/navigation';
import type { PlatformState } from '@platform/core/slices';
import { useEffect, useState } from 'react';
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
  const [isVisible, setVisible] = useState(false);

  useEffect(() => {
    let isMounted = true;
    void findPendingPolicies().then((pending) => isMounted && setPolicies(pending));
    return () => {
      isMounted = false;
    };
  }, []);

  // Not in a game: the sheet waits until the player has left it.
  useEffect(() => {
    if (policies.length === 0) {
      return;
    }
    const { RESTRICTED_ROUTES, INTERVAL_WAIT_TIME } = getConfigData();
    const isFree = () => !RESTRICTED_ROUTES.has(currentRoute() ?? '');
    if (isFree()) {
      setVisible(true);
      return;
    }
    const timer = setInterval(() => {
      if (isFree()) {
        clearInterval(timer);
        setVisible(true);
      }
    }, INTERVAL_WAIT_TIME);
    return () => clearInterval(timer);
  }, [policies]);

  return useDialogTurn(isVisible) ? (
    <PolicyUpdatePopup onAcceptSuccess={() => setVisible(false)} policies={policies} />
  ) : null;
}
