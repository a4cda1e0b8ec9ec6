import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { runInNextTask } from '@device/tools/nextTask';
import { MixpanelEvents } from '../events';
import { REAL_ENGINE_TYPE_HANDLER } from './handlers';

/** Messages that the table takes and has no use for. */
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
    throw new Error(`No use for a message of type ${type}`);
  }
  // The codec has read the message by this very type.
  handler(message as never);
}

const waiting: (() => void)[] = [];

function handleNext(): void {
  try {
    waiting[0]?.();
  } finally {
    waiting.shift();
    if (waiting.length > 0) {
      runInNextTask(handleNext);
    }
  }
}

/**
 * The one way of a server message into the table. Messages are handled in order, each in a turn of
 * its own, so that the table is drawn between two of them; one that fails is reported and never
 * stops the next. One that is no longer `isWanted` by then is dropped.
 */
export function processGameTableMessages(
  type: number,
  message: object | undefined,
  shouldContinue = () => true,
): void {
  waiting.push(() => {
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
  if (waiting.length === 1) {
    runInNextTask(handleNext);
  }
}
