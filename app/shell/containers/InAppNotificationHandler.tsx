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
import { useDataEvent } from '@platform/core/useDataEvent';
import { useCallback, useEffect, useState } from 'react';

/** After a reconnection the server sends a notification again that is still on the screen. */
const isSame = (shown: InAppNotification, received: InAppNotification): boolean =>
  shown.notificationType === received.notificationType &&
  JSON.stringify(shown.meta) === JSON.stringify(received.meta);

/**
 * Shows notifications from the lobby server, for example about a won league. Each waits until no
 * other dialog is open and the current screen allows notifications.
 */
export function InAppNotificationHandler() {
  const [notification, setNotification] = useState<InAppNotification & { number: number }>();
  const { isInRestrictedRoute } = useRestrictedRoutesHook('NOTIFS');
  const type = notification?.notificationType ?? '';
  const markSeen = useCallback(() => markInAppNotificationSeen([type]), [type]);
  const close = useCallback(() => setNotification(undefined), []);

  // Notifications that the server sent while the connection was down are lost.
  useDataEvent(['connection'], getPendingNotifications);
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
          setNotification((last) =>
            last && isSame(last, received)
              ? last
              : { ...received, number: (last?.number ?? 0) + 1 },
          );
        }
      }),
    [],
  );

  const Banner = useLazyComponent(findInAreas('notifications', type));
  const { meta } = notification ?? {};
  const canOpen = useQueuedDialog(Boolean(Banner && meta) && !isInRestrictedRoute);
  return Banner && canOpen ? (
    // The new key resets the banner for the next notification of the same type, which has its own
    // offers and is marked as seen separately.
    <Banner
      key={notification?.number}
      details={meta?.[type] ?? {}}
      onShown={markSeen}
      onClose={close}
    />
  ) : null;
}
