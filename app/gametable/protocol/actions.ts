import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { CLOSE_TYPE } from '@app/connection/vocabulary';
import {
  CLIENT_ACTION_TYPE,
  CLIENT_MSG_TYPE,
  UNIQUE_ACTION_ID,
} from '@app/protocol/table/messageTypes';
import type { ChatSend, InvokeAction } from '@app/protocol/table/tableSchema';
import { ChatMessageType } from '@app/protocol/table/vocabulary';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import type { Draft } from '@device/network/protobuf';
import { elapsedSince } from '@device/tools/monotonic';
import { MixpanelEvents } from '../events';
import { dieRollOf } from '../player/serverVariables';
import { uploadFilesToServer } from './battleLogUpload';

function log(...parts: unknown[]): void {
  Logger.write('CLIENT_ACTION', ...parts);
}

function send(type: number, payload: object = {}): void {
  gameTableVariables.GameTableWebsocketManager?.sendMessage(payload, type);
}

/** Tells the server that this player's table has loaded. */
export function clientReadyAction(): void {
  send(CLIENT_MSG_TYPE.ClientReady);
  log('CLIENT_READY');
}

export async function clientForefiet(): Promise<void> {
  send(CLIENT_MSG_TYPE.ForfeitGame);
  log('CLIENT_FOREFIET');
}

/** The first turn id after the first round, by number of players. */
const SECOND_ROUND_TURN: Record<number, number> = { 2: 3, 4: 5 };

function invoke(
  action: Pick<InvokeAction, 'uniqueActionId' | 'actionName' | 'actionSpecificData'>,
) {
  const { players, gameTimer, turnInfo } = rootStore.getState().gameTable;
  const { startTime } = gameTimer;
  const turnId = turnInfo.turnId ?? 0;
  const body: InvokeAction = {
    ...action,
    timeElapsed: startTime === undefined ? 0 : elapsedSince(startTime),
    turnId,
  };
  send(CLIENT_MSG_TYPE.InvokeAction, body);
  if (turnId < (SECOND_ROUND_TURN[Object.keys(players).length] ?? 0)) {
    mixpanelEvent(MixpanelEvents.GAME_TABLE_FIRST_MOVE, { ...body });
  }
}

export function rollDiceAction(): void {
  invoke({
    uniqueActionId: UNIQUE_ACTION_ID.DICE_ROLLED,
    actionName: CLIENT_ACTION_TYPE.DICE_ROLLED,
    actionSpecificData: JSON.stringify({ isAutoRollEnabled: gameTableVariables.AutoRoll }),
  });
  log('DICE_ROLLED', dieRollOf(rootStore.getState().gameTable));
}

export function pawnSelectionAction(pawnId: string): void {
  invoke({
    uniqueActionId: UNIQUE_ACTION_ID.PAWN_SELECTED,
    actionName: CLIENT_ACTION_TYPE.PAWN_SELECTED,
    actionSpecificData: pawnId,
  });
  log('PAWN_SELECTION', pawnId);
}

export function sendChatAction(chat: Draft<ChatSend>): void {
  send(CLIENT_MSG_TYPE.ChatSend, chat);
}

/** Sends only the id of an emoji (old format). Currently unused: see `sendChatAction`. */
export function sendEmoji(toPlayerId: number, emojiId: number | string): void {
  send(CLIENT_MSG_TYPE.ChatSend, { type: ChatMessageType.EMOJI, msg: String(emojiId), toPlayerId });
  log('SEND_EMOJI', emojiId);
}

/** Sends what the player has chosen after the opponent left a league game. */
export function sendForfeitAction(actionId: number): void {
  send(CLIENT_MSG_TYPE.ForfeitTimerAction, { actionId });
  log('SEND_FORFEIT_ACTION', actionId);
}

/**
 * `code` is a `CLOSE_TYPE`. `NO_RECONN` closes the connection for good and uploads the battle log;
 * with the other codes a new connection follows.
 */
export function closeConnection(code: number): void {
  gameTableVariables.GameTableWebsocketManager?.close(code);
  if (code === CLOSE_TYPE.NO_RECONN) {
    Logger.publishLogs();
    uploadFilesToServer();
  }
  log('CLOSE CONNECTION', code);
}
