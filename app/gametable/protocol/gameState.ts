/*
 * Turns a full state message into a complete table state and puts it in place of the old one.
 * `tableOf` does the reading and converting without touching the store; `applyGameState` then
 * clears the store, refills it and repeats the side effects of messages that may have been lost,
 * such as a result or a forfeit timer. The two steps must stay apart, so that an unreadable
 * message leaves the old table as it was.
 */
import type { GameState } from '@app/protocol/table/tableSchema';
import type { HomeColour } from '@app/protocol/table/vocabulary';
import { GAME_TABLE_MODAL } from '@app/store/dialogKinds';
import { updateGameTableModal } from '@app/store/dialogs';
import { cellsOf } from '@app/store/table/cellMap';
import { gameTableGetterSetters } from '@app/store/table/gameTableGetterSetters';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import type { GameTableState } from '@app/store/table/types';
import { updateTable } from '@app/store/table/updateTable';
import { dataChanged } from '@platform/core/serverData';
import { sendAction } from '@platform/core/store';
import { isTurnProcessed } from '../player/serverVariables';
import { profileColorOrder } from '../vocabulary';
import { handleLeaderboardCasa } from './league';
import {
  gameConfigProcessor,
  gameResultProcessor,
  gameStateProcessor,
  gameTimerProcessor,
  getPlayersFromGameState,
  pawnsProcessor,
} from './processors';
import { tipsQueue } from './tips';

/**
 * Kept outside the store, which is cleared for each full state, so the number goes on rising and
 * two states with equal contents still differ.
 */
let statesHandled = 0;

/** Assigns the quadrants clockwise. The home player always sits at the bottom left. */
function assignQuadrants(homeColor: HomeColour, playerOfColour: Record<number, number>) {
  const quadPlayerMap: Record<number, number> = {};
  const playerQuadMap: Record<number, number> = {};
  for (const [index, colour] of profileColorOrder[homeColor].entries()) {
    // A colour without a player leaves its quadrant empty, and the later ones keep their numbers.
    // If the colours in order belong to players 4, 1, 2 and 3, player 1 gets quadrant 2.
    const playerId = playerOfColour[colour];
    if (playerId !== undefined) {
      quadPlayerMap[index + 1] = playerId;
      playerQuadMap[playerId] = index + 1;
    }
  }
  return { quadPlayerMap, playerQuadMap };
}

function tableOf(message: GameState): Partial<GameTableState> {
  const playerId = message.playerInfo?.playerId ?? 0;
  const { playersObject, playerColorObject, colorPlayerObject } = getPlayersFromGameState(message);
  // Without `playerInfo` the id is 0 and there are no players, so this lookup fails and the
  // message is rejected.
  const homeColor = playerColorObject[playerId];
  if (!homeColor) {
    throw new Error(`The full state has no home player ${playerId}`);
  }
  const gameResult = gameResultProcessor(message.gameResult);
  const pawns = pawnsProcessor.GameState(message);
  const gameState = gameStateProcessor(message);
  return {
    pawns,
    CellToPawnMap: cellsOf(pawns),
    players: playersObject,
    homeColor,
    playerColors: playerColorObject,
    gameState,
    gameTimer: gameTimerProcessor.GameState(message),
    userInfo: { playerId },
    gameResult,
    ...assignQuadrants(homeColor, colorPlayerObject),
    pawnsList: message.gameObject.map(({ id }) => id),
    stopGameAnimationAndSound: Boolean(message.gameResult || message.forfeitTimer),
    gameConfig: gameConfigProcessor(message),
    endGame: { endGameReason: message.endGameInfo },
    turnInfo: { ...message.turnInfo },
    processedTurnId: isTurnProcessed({ gameState }) ? (message.turnInfo?.turnId ?? null) : null,
  };
}

/** Replaces the whole table state. Throws before any change if the message can't be read. */
export function applyGameState(message: GameState): void {
  const table = tableOf(message);
  const { forfeitTimer } = message;

  sendAction('CLEAR_STORE');
  // Set before the check of the forfeit timer below, which compares with it, as does the
  // `TurnInfo` handler.
  gameTableVariables.HomePlayerId = table.userInfo?.playerId ?? 0;
  // The new state already contains the result of these moves.
  gameTableGetterSetters.PawnKilledAnimationQueue = [];
  tipsQueue.clear();
  if (table.gameResult?.leaderboardInfo) {
    handleLeaderboardCasa(table.gameResult.leaderboardInfo);
  }
  statesHandled += 1;
  updateTable('GAME_STATE', { ...table, gameStateNumber: statesHandled });
  if (message.gameResult) {
    // The message with the result was lost, and with it the news about the prize.
    dataChanged('money');
  }
  // As in the `ForfeitTimer` handler, the dialog opens just for the home player's timer, while a
  // timer of any player stops the animations.
  if (forfeitTimer && forfeitTimer.playerId === gameTableVariables.HomePlayerId) {
    updateGameTableModal(GAME_TABLE_MODAL.LEADERBOARD_OPPONENT_FORFEIT, forfeitTimer);
  }
}
