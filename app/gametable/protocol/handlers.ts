/*
 * Applies messages of the table server to the app. `processGameTableMessages` looks up the method
 * by the message's name and calls it with the content, one message at a time; an error thrown here
 * is caught and reported there. Many methods convert the message and pass it to `updateTable`, and
 * some also emit UI events, open a dialog or play effects. Killed pawns and tips wait in queues
 * outside the store, which a full state empties. `TurnInfo` depends on the home player's id that a
 * full state sets.
 */
import { SoundController, SoundType } from '@app/assets/SoundController';
import { Logger } from '@app/connection/battleLog';
import type { ServerMessages } from '@app/protocol/table/frames';
import { SERVER_ACTION_TYPE } from '@app/protocol/table/vocabulary';
import { GAME_TABLE_MODAL } from '@app/store/dialogKinds';
import { updateGameTableModal } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { gameTableGetterSetters } from '@app/store/table/gameTableGetterSetters';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { updateTable } from '@app/store/table/updateTable';
import { execVibration } from '@app/store/vibration';
import { readJson } from '@device/tools/readJson';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { dataChanged } from '@platform/core/serverData';
import { EmojiWalkthroughController } from '../emoji/EmojiWalkthroughController';
import { isDiceRevealed, isTurnProcessed } from '../player/serverVariables';
import { LOGS_TYPE } from '../vocabulary';
import { ChatController, type EmojiEvent } from './ChatController';
import { applyGameState } from './gameState';
import { handleLeaderboardCasa } from './league';
import { TimeDiffGenerator } from './messageTimes';
import {
  gameResultProcessor,
  gameTimerProcessor,
  PROCESS_KILL,
  pawnsProcessor,
  tipsProcessor,
} from './processors';
import { TimeStampType } from './timeDifferences';
import { tipsQueue } from './tips';

/**
 * The names are optional, as some messages have no handler; `dispatch.ts` ignores a listed few and
 * reports the rest as errors. `satisfies` below checks names and parameter types against this
 * type.
 */
type Handlers = { [Name in keyof ServerMessages]?: (message: ServerMessages[Name]) => void };

const { GAME_TABLE } = EM_UI_EVENTS;

function logReceived(...parts: unknown[]): void {
  Logger.write(LOGS_TYPE.SERVER_MESSAGE, ...parts);
}

function isEmojiEvent(event: unknown): event is EmojiEvent {
  // JSON text such as `null` parses to null, which can't be destructured, hence the empty object.
  const { fromPlayerId, emoji } = (event ?? {}) as Partial<EmojiEvent>;
  return fromPlayerId !== undefined && typeof emoji?.id === 'string';
}

/**
 * Whether the emoji names the player who sent it. `senderId` is 0 if the server doesn't tell it.
 */
function isFrom(event: EmojiEvent, senderId: number): boolean {
  // `Number` lets an id written as text match too: "3" equals sender 3. Text that is no number
  // gives NaN, which equals no sender.
  return !senderId || senderId === Number(event.fromPlayerId);
}

/** The handlers for messages of the table server, by message name. */
export const REAL_ENGINE_TYPE_HANDLER = {
  SyncStartGame(message) {
    const { startDelay, startTime } = message;
    logReceived('SYNC_START_GAME', 'DELAY', startDelay, 'START_TIME', startTime);
    const gameTimer = gameTimerProcessor.SyncStartGame(message);
    uiEventEmitter.emit(GAME_TABLE.START_COUNTDOWN, { startDelay });
    updateTable('SYNC_START_TIME', { gameTimer });
  },

  TurnInfo(turnInfo) {
    const { playerId, turnId } = turnInfo;
    logReceived('TURN_INFO', 'PLAYER_ID', playerId, 'TURN_ID', turnId);
    TimeDiffGenerator.setTimestamp(TimeStampType.TurnInfo);
    updateTable('UPDATE_DICE_ROLLED', { diceRolled: false });
    updateTable('TURN_INFO', { turnInfo });
    if (playerId === gameTableVariables.HomePlayerId) {
      execVibration();
    }
    // Read after the update above, so this is the value which that update left. If it names the
    // same player, no sound is played.
    if (playerId !== rootStore.getState().gameTable.prevTurnInfo.playerId) {
      setTimeout(() => SoundController.getInstance().playSound(SoundType.TURN_SWITCH), 0);
    }
    EmojiWalkthroughController.getInstance().onTurnIdUpdate(
      turnId,
      String(gameTableVariables.HomePlayerId),
      String(playerId),
    );
  },

  scoreInfo(scoreInfo) {
    // Comes first, because `readJson` throws on unreadable text: the points are then stored, and
    // just the event is missing. A number that the JSON leaves out counts as 0.
    updateTable('SCORE_INFO', { scoreInfo });
    const { dieRoll = 0, extra = 0 } =
      readJson<{ dieRoll?: number; extra?: number }>(scoreInfo.scoreMessage) ?? {};
    uiEventEmitter.emit(GAME_TABLE.PLUS_POINTS, { playerId: scoreInfo.playerId, dieRoll, extra });
  },

  EndGame({ endGameInfo }) {
    logReceived('END_GAME');
    updateTable('END_GAME', { endGame: { endGameReason: endGameInfo } });
  },

  GameResult(message) {
    logReceived('TYPE', 'GAME_RESULT');
    const gameResult = gameResultProcessor(message);
    if (gameResult.leaderboardInfo) {
      handleLeaderboardCasa(gameResult.leaderboardInfo);
    }
    updateTable('GAME_RESULT', { gameResult, stopGameAnimationAndSound: true });
    // `applyGameState` repeats these steps for a result that comes with a full state, so a change
    // here is needed there too.
    dataChanged('money');
  },

  GameState(message) {
    logReceived('TYPE', 'GAME_STATE');
    applyGameState(message);
  },

  /**
   * Moves pawns. The move of a killed pawn ("isKilled") arrives while the killing pawn is still on
   * its way, so it is queued. When that pawn has arrived, `PawnAnimator` dispatches the same
   * message again, marked with `PROCESS_KILL`, which the server never sends. A later move of the
   * killed pawn, or a full state, removes the message from the queue.
   */
  ForcedPositionUpdate(message) {
    logReceived('FORCED_POSIITON_UPDATE_FROM_SERVER');
    const { gameObjects } = message;
    // With kills of g1 and b2 queued, a move of g1 ends with a new array that holds just the kill
    // of b2.
    const queue = gameTableGetterSetters.PawnKilledAnimationQueue;
    if (gameObjects[0]?.message === 'isKilled') {
      queue.push(message);
      return;
    }
    // Compares by identity: the marked message must be the queued object itself, not a copy. If a
    // later move or a full state has removed it, its position is out of date and would pull the
    // pawn back.
    if (gameObjects[0]?.message === PROCESS_KILL && !queue.includes(message)) {
      return;
    }
    // Removes queued kills of the pawns that move now, this message included.
    gameTableGetterSetters.PawnKilledAnimationQueue = queue.filter(
      ({ gameObjects: [victim] }) => !gameObjects.some(({ id }) => id === victim?.id),
    );
    updateTable('FORCED_POSITION_UPDATE', { pawns: pawnsProcessor.ForcedPositionUpdate(message) });
  },

  GameStateServVarUpdate({ servVars, timeElapsed }) {
    // Wrapped in the shape of the state, because the two checks below read `servVars` from there.
    // They only decide what is logged; the update is made in any case.
    const gameState = { servVars };
    if (isDiceRevealed({ gameState })) {
      logReceived('GAME_STATE_SERVVAR_UPDATE', 'IS_DICE_REVEALED', true);
    }
    if (isTurnProcessed({ gameState })) {
      logReceived('GAME_STATE_SERVVAR_UPDATE', 'IS_TURN_PROCESSED', true);
    }
    updateTable('GAME_STATE_SERV_VARS_UPDATE', { gameState, gameTimer: { timeElapsed } });
  },

  PlayerServVarUpdate({ playerId, servVars }) {
    updateTable('PLAYER_SERV_VAR_UPDATE', { players: { [playerId]: { servVars } } });
  },

  GameObjectServVarUpdate(message) {
    updateTable('GAME_OBJECT_SERV_VARS_UPDATE', {
      pawns: pawnsProcessor.GameObjectServVarUpdate(message),
    });
  },

  /** Shows an emoji. Messages that can't be read are ignored. */
  ChatReceive({ msg, fromPlayerId }) {
    let event: unknown;
    try {
      // Not `readJson`, which removes null: `toPlayerId` is null for an emoji without a target.
      event = JSON.parse(msg);
    } catch {
      return;
    }
    if (isEmojiEvent(event) && isFrom(event, fromPlayerId)) {
      ChatController.getInstance().emitEmoChatEvent(event);
    }
  },

  DestroyGameObject({ gameObjectIds }) {
    logReceived('DESTROY_GAME_OBJECT');
    updateTable('DESTROY_GAME_OBJECT', { pawnsList: gameObjectIds });
  },

  GameTip(message) {
    const tip = tipsProcessor(message);
    // An immediate tip empties the queue first, so the length is 1 once it is added and the
    // display is triggered. A normal tip behind a waiting one makes the length 2 and triggers
    // nothing, as the first tip already did.
    if (tip.isImmediate) {
      tipsQueue.clear();
    }
    tipsQueue.enqueue(tip);
    if (tipsQueue.length === 1) {
      updateTable('TRIGGER_TIPS_QUEUE_DISPLAY', true);
    }
  },

  PlayerGameEnded({ playerId, state }) {
    logReceived('PLAYER_GAME_ENDED');
    updateTable('PLAYER_GAME_ENDED', { playerId, playerState: state });
  },

  ForfeitTimer(message) {
    logReceived('FORFEIT_TIMER');
    if (message.playerId === rootStore.getState().gameTable.userInfo.playerId) {
      updateGameTableModal(GAME_TABLE_MODAL.LEADERBOARD_OPPONENT_FORFEIT, message);
    }
    // Outside the condition, because the forfeit timer of another player stops the animations too.
    updateTable('STOP_GAME_ANIMATION_AND_SOUND', { stopGameAnimationAndSound: true });
  },

  ServerAction(message) {
    logReceived('SERVER_ACTION');
    if (message.eventName === SERVER_ACTION_TYPE.EXTRA_MOVE) {
      uiEventEmitter.emit(GAME_TABLE.EXTRA_MOVE, message);
    }
  },
} satisfies Handlers;
