import { useQueuedDialog } from '@platform/core/dialogQueue';
import { useLazyComponent } from '@platform/core/lazyComponents';
import { onScreenChange } from '@platform/core/runningGame';
import { useEffect, useState } from 'react';
import { CodePushProvider } from './CodePushProvider';

interface Props {
  /**
   * Returns the screens on which the popup must not appear. Called on each new screen, because the
   * settings can change.
   */
  getRestrictedRoutes: () => readonly string[];
  /** Called when the player presses "Restart Now", to cover the screen until the app restarts. */
  onShowSplash?: () => void;
}

const loadPopup = () => import('./overTheAir/CodePushUpdatePopup');

/**
 * Checks for a new release of the app's code when it mounts, and shows the popup for it. The app
 * has to keep this component mounted, otherwise a popup that the player has closed opens again.
 */
export function CodePushHandler({ getRestrictedRoutes, onShowSplash }: Props) {
  const [{ show, onHold, closable, data }, setState] = useState(CodePushProvider.getPopupState);
  useEffect(() => {
    CodePushProvider.setOnShowSplash(onShowSplash);
    CodePushProvider.addPopupStateChangeListener(setState);
    const handleScreenChange = () => {
      CodePushProvider.setRestrictedRoutes(getRestrictedRoutes());
      CodePushProvider.onNavigationStateChange();
    };
    handleScreenChange();
    const stop = onScreenChange(handleScreenChange);
    void CodePushProvider.init();
    return () => {
      stop();
      CodePushProvider.clearPopupStateChangeListener();
    };
  }, [getRestrictedRoutes, onShowSplash]);

  const isVisible = useQueuedDialog(show && !onHold);
  const Popup = useLazyComponent(isVisible ? loadPopup : undefined);
  return Popup ? (
    <Popup
      {...data}
      closable={closable}
      onClose={() => CodePushProvider.setPopupState({ show: false })}
    />
  ) : null;
}
