import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { runInNextTask } from '@device/tools/nextTask';
import { MixpanelEvents } from '../events';
import { REAL_ENGINE_TYPE_HANDLER } from './handlers';

/** Types of messages that the server sends but the table doesn't need. */
const IGNORED: ReadonlySet<number> = new Set([
  SERVER_MSG_TYPE.Acknowledment,
  SERVER_MSG_TYPE.GameObjectsRelayServerToClient,
  SERVER_MSG_TYPE.ClientNotificationRelay,
  SERVER_MSG_TYPE.ServerSpawnOrder,
  SERVER_MSG_TYPE.PingResponse,
  SERVER_MSG_TYPE.ClientActionRelay,
  SERVER_MSG_TYPE.GameInitSettingsUpdate,
  SERVER_MSG_TYPE.PlayerSyncVarUpdate,
]);

const handlers: Record<string, ((message: never) => void) | undefined> = REAL_ENGINE_TYPE_HANDLER;
const names: Record<number, string | undefined> = SERVER_MSG_TYPE;

function handle(type: number, message: object | undefined): void {
  if (IGNORED.has(type)) {
    return;
  }
  const handler = handlers[names[type] ?? ''];
  if (!handler || !message) {
    throw new Error(`Message of type ${type} has no handler or no content`);
  }
  // The cast is safe, because the message was decoded by this type.
  handler(message as never);
}

const queue: (() => void)[] = [];

function handleNext(): void {
  try {
    queue[0]?.();
  } finally {
    queue.shift();
    if (queue.length > 0) {
      runInNextTask(handleNext);
    }
  }
}

/**
 * Queues a server message for the table; all messages pass through here. They are handled in order,
 * each after React has rendered the changes of the previous one. An error in one message is
 * reported and doesn't affect the next one. If `shouldContinue` returns false by the time a message
 * would be handled, the message is dropped.
 */
export function processGameTableMessages(
  type: number,
  message: object | undefined,
  shouldContinue = () => true,
): void {
  queue.push(() => {
    if (!shouldContinue()) {
      return;
    }
    try {
      handle(type, message);
    } catch (error) {
      mixpanelEvent(MixpanelEvents.REAL_ENGINE_ERROR_DEV, {
        matchId: gameTableVariables.BattleId,
        messageType: type || null,
        messageData: message ? JSON.stringify(message) : null,
      });
      Logger.write('_REAL_ENGINE_ERROR_', String(error));
    }
  });
  if (queue.length === 1) {
    runInNextTask(handleNext);
  }
}
