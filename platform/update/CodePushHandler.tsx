import { useQueuedDialog } from '@platform/core/dialogQueue';
import { useLazyComponent } from '@platform/core/lazyComponents';
import { onScreenChange } from '@platform/core/runningGame';
import { useEffect, useState } from 'react';
import { CodePushProvider } from './CodePushProvider';

interface Props {
  /** The screens on which the popup waits, as the settings have them at that moment. */
  getRestrictedRoutes: () => readonly string[];
  /** Hides the restart. */
  onShowSplash?: () => void;
}

const popup = () => import('./overTheAir/CodePushUpdatePopup');

/** Looks once for newer code of the app, and shows what becomes of it. Mounted for good. */
export function CodePushHandler({ getRestrictedRoutes, onShowSplash }: Props) {
  const [{ show, onHold, closable, data }, setState] = useState(CodePushProvider.getPopupState);
  useEffect(() => {
    CodePushProvider.setOnShowSplash(onShowSplash);
    CodePushProvider.addPopupStateChangeListener(setState);
    const follow = () => {
      CodePushProvider.setRestrictedRoutes(getRestrictedRoutes());
      CodePushProvider.onNavigationStateChange();
    };
    follow();
    const stop = onScreenChange(follow);
    void CodePushProvider.init();
    return () => {
      stop();
      CodePushProvider.clearPopupStateChangeListener();
    };
  }, [getRestrictedRoutes, onShowSplash]);

  const isSeen = useQueuedDialog(show && !onHold);
  const Popup = useLazyComponent(isSeen ? popup : undefined);
  return Popup ? (
    <Popup
      {...data}
      closable={closable}
      onClose={() => CodePushProvider.setPopupState({ show: false })}
    />
  ) : null;
}
