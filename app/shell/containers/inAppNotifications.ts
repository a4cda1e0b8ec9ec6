import { gameLobbyVariables } from '@app/lobby/gameLobbyVariables';
import { MessageType } from '@app/lobby/protocol/vocabulary';
import { createRegister } from '@platform/core/createRegister';
import type { ComponentType } from 'react';

export const InAppNotificationType = { LeaderboardWinner: 'LeaderboardWinner' } as const;

export interface InAppNotification {
  notificationType: string;
  /** The banner's own inputs lie under the type's name. */
  meta?: Partial<Record<string, object>>;
}

export interface NotificationBannerProps {
  details: object;
  /** The user really saw it: only now the server may forget it. */
  onShown: () => void;
  onClose: () => void;
}

/** Whoever draws a kind of notification adds its banner; one of another kind waits at the server. */
export const notificationBanners = createRegister<ComponentType<NotificationBannerProps>>();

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
