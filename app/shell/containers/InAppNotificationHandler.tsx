import { useRestrictedRoutesHook } from '@app/navigation/restrictedRoutes';
import {
  getPendingNotifications,
  type InAppNotification,
  markInAppNotificationSeen,
} from '@app/server/inAppNotifications';
import { findInAreas } from '@platform/core/area';
import { useQueuedDialog } from '@platform/core/dialogQueue';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { useLazyComponent } from '@platform/core/lazyComponents';
import { useCallback, useEffect, useState } from 'react';

/** Shows what the server has for the user as soon as the screen allows it. */
export function InAppNotificationHandler() {
  const [notification, setNotification] = useState<InAppNotification & { number: number }>();
  const { isInRestrictedRoute } = useRestrictedRoutesHook('NOTIFS');
  const type = notification?.notificationType ?? '';
  const markSeen = useCallback(() => markInAppNotificationSeen([type]), [type]);
  const close = useCallback(() => setNotification(undefined), []);

  useEffect(() => {
    const stop = uiEventEmitter.on(EM_UI_EVENTS.ON_LOBBY_FIRST_CONNECTION, () => {
      stop();
      getPendingNotifications();
    });
    return stop;
  }, []);

  useEffect(
    () =>
      uiEventEmitter.on(EM_UI_EVENTS.IN_APP_NOTIFICATION, (received: InAppNotification) => {
        if (received.notificationType) {
          setNotification((last) => ({ ...received, number: (last?.number ?? 0) + 1 }));
        }
      }),
    [],
  );

  const Banner = useLazyComponent(findInAreas('notifications', type));
  const { meta } = notification ?? {};
  const hasTurn = useQueuedDialog(Boolean(Banner && meta) && !isInRestrictedRoute);
  return Banner && hasTurn ? (
    // A second one of its kind is new from the start: it has its own offers and is seen by itself.
    <Banner
      key={notification?.number}
      details={meta?.[type] ?? {}}
      onShown={markSeen}
      onClose={close}
    />
  ) : null;
}
