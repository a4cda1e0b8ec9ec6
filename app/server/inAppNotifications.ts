import { MessageType } from '@app/protocol/lobby/vocabulary';
import { lobbyHolder } from '@app/store/lobbyConnection';
import type { LazyComponent } from '@platform/core/lazyComponents';

/** A notification from the lobby server that a banner shows, for example about a won league. */
export interface InAppNotification {
  notificationType: string;
  /** Details for the banner. The key is the notification's type. */
  meta?: Partial<Record<string, object | null>>;
}

declare module '@platform/core/eventBus' {
  interface UiEventPayloads {
    IN_APP_NOTIFICATION: InAppNotification;
  }
}

export interface NotificationBannerProps {
  details: object;
  /** Call this once the player has seen the banner. The server then deletes the notification. */
  onShown: () => void;
  onClose: () => void;
}

declare module '@platform/core/area' {
  interface Area {
    /** Banners by notification type. The server keeps notifications that have no banner. */
    notifications?: Readonly<Record<string, LazyComponent<NotificationBannerProps>>>;
  }
}

export function getPendingNotifications(): void {
  lobbyHolder.lobbyConnection?.sendMessage(MessageType.IN_APP_NOTIFICATION_REQUEST, {
    requestType: 'GET',
  });
}

export function markInAppNotificationSeen(notificationTypes: readonly string[]): void {
  lobbyHolder.lobbyConnection?.sendMessage(MessageType.IN_APP_NOTIFICATION_REQUEST, {
    requestType: 'SEEN',
    notificationType: notificationTypes,
  });
}
