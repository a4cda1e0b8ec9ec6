import { MessageType } from '@app/protocol/lobby/vocabulary';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import type { LazyComponent } from '@platform/core/lazyComponents';

export interface InAppNotification {
  notificationType: string;
  /** The banner's own inputs lie under the type's name. */
  meta?: Partial<Record<string, object | null>>;
}

declare module '@platform/core/eventBus' {
  interface UiEventPayloads {
    IN_APP_NOTIFICATION: InAppNotification;
  }
}

export interface NotificationBannerProps {
  details: object;
  /** The user really saw it: only now the server may forget it. */
  onShown: () => void;
  onClose: () => void;
}

declare module '@platform/core/area' {
  interface Area {
    /** Banners by the type of the notification; one without a banner waits at the server. */
    notifications?: Readonly<Record<string, LazyComponent<NotificationBannerProps>>>;
  }
}

export function getPendingNotifications(): void {
  gameLobbyVariables.lobbyConnection?.sendMessage(MessageType.IN_APP_NOTIFICATION_REQUEST, {
    requestType: 'GET',
  });
}

export function markInAppNotificationSeen(notificationTypes: readonly string[]): void {
  gameLobbyVariables.lobbyConnection?.sendMessage(MessageType.IN_APP_NOTIFICATION_REQUEST, {
    requestType: 'SEEN',
    notificationType: notificationTypes,
  });
}
