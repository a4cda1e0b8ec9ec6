/**
 * Decides which tooltip the table shows. Only this file shows and hides tooltips.
 *
 * - Most tooltips follow from the state of the game and disappear with it.
 * - Three answer a touch, such as "Wait for your turn". They are requested with the event
 *   `TOOL_TIPS` and last 2 s, or until the home player's task changes.
 * - After the home player has lost a life, a tooltip says so for 3 s.
 */

import { useAppSelector } from '@app/store/rootStore';
import { useStored } from '@app/store/storedValue';
import { autoRoll } from '@app/store/table/tableSettings';
import type { GameTableState } from '@app/store/table/types';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { useEffect, useState } from 'react';
import { DiceWalkthroughController } from '../dice/DiceWalkthroughController';
import { LIVES } from '../player/seating';
import {
  isDiceRevealed,
  isGamePaused,
  isPawnMovementPossible,
  isTurnOver,
  missedMovesOf,
} from '../player/serverVariables';
import { TOOL_TIPS, type TouchTip } from '../vocabulary';
import type { ToolTip } from './toolTips';

const TOUCH_TIP_MS = 2000;
const LIVES_TIP_MS = 3000;

/** What the home player has to do now. `NONE` while the server processes the own turn. */
type Task = 'WAIT' | 'ROLL' | 'MOVE' | 'NONE';

function taskOf(table: GameTableState): Task {
  const { turnInfo, userInfo, diceRolled } = table;
  if (turnInfo.playerId !== userInfo.playerId) {
    return 'WAIT';
  }
  if (!turnInfo.turnId || isTurnOver(table)) {
    return 'NONE';
  }
  if (diceRolled) {
    return 'MOVE';
  }
  // After the choice of a pawn, the dice is still revealed.
  return isDiceRevealed(table) ? 'NONE' : 'ROLL';
}

/** The task with which each of these tooltips makes sense. */
const TASKS: Readonly<Record<TouchTip, Task>> = {
  WAIT_FOR_TURN: 'WAIT',
  ROLL_THE_DICE: 'ROLL',
  DICE_ROLLED: 'MOVE',
};

interface Circumstances {
  hasLostLife: boolean;
  touchTip: TouchTip | null;
  isAutoRollOn: boolean;
}

/** Returns the most important tooltip: the conditions are in the order of priority. */
function toolTipOf(
  table: GameTableState,
  { hasLostLife, touchTip, isAutoRollOn }: Circumstances,
): ToolTip {
  const { turnInfo, prevTurnInfo, userInfo, players } = table;
  const task = taskOf(table);
  const turnId = turnInfo.turnId ?? 0;
  const numberOfPlayers = Object.keys(players).length;
  const isExtraTurn = prevTurnInfo.playerId === userInfo.playerId;

  if (table.stopGameAnimationAndSound) {
    return TOOL_TIPS.NONE;
  }
  if (hasLostLife) {
    return TOOL_TIPS.LIVES_LEFT;
  }
  if (touchTip && TASKS[touchTip] === task) {
    return touchTip;
  }
  if (isGamePaused(table)) {
    return TOOL_TIPS.EXTRA_TIME;
  }
  if (task === 'WAIT') {
    const isTimeForHint = turnId > 4 * numberOfPlayers && turnId <= 5 * numberOfPlayers;
    return isTimeForHint && !isAutoRollOn ? TOOL_TIPS.AUTO_ROLL : TOOL_TIPS.NONE;
  }
  if (task === 'ROLL' && DiceWalkthroughController.isWalkthroughActive()) {
    return TOOL_TIPS.NEW_DICE_FTUX;
  }
  if (task !== 'NONE' && isExtraTurn) {
    return TOOL_TIPS.EXTRA_TURN;
  }
  const canPickPawn = task === 'MOVE' && isDiceRevealed(table) && isPawnMovementPossible(table);
  return canPickPawn && turnId <= 3 * numberOfPlayers ? TOOL_TIPS.TAP_PAWN : TOOL_TIPS.NONE;
}

function useTouchTip(): TouchTip | null {
  const [request, setRequest] = useState<{ type: TouchTip } | null>(null);
  useEffect(() => uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.TOOL_TIPS, setRequest), []);
  useEffect(() => {
    if (request) {
      const end = setTimeout(() => setRequest(null), TOUCH_TIP_MS);
      return () => clearTimeout(end);
    }
  }, [request]);
  return request?.type ?? null;
}

/** Returns true for 3 s after each lost life, and after the start if lives are missing. */
function useHasLostLife(lives: number): boolean {
  const [seenLives, setSeenLives] = useState(LIVES);
  useEffect(() => {
    const end = setTimeout(() => setSeenLives(lives), LIVES_TIP_MS);
    return () => clearTimeout(end);
  }, [lives]);
  return lives < seenLives;
}

export function useToolTip(): { toolTip: ToolTip; lives: number } {
  const lives = useAppSelector(
    ({ gameTable }) => LIVES - missedMovesOf(gameTable.userInfo.playerId, gameTable),
  );
  const hasLostLife = useHasLostLife(lives);
  const touchTip = useTouchTip();
  const isAutoRollOn = useStored(autoRoll);
  const toolTip = useAppSelector(({ gameTable }) =>
    toolTipOf(gameTable, { hasLostLife, touchTip, isAutoRollOn }),
  );
  return { toolTip, lives };
}
