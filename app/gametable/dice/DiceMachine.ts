import { SoundController, SoundType } from '@app/assets/SoundController';
import { DICE_STATE } from '@app/protocol/table/vocabulary';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { ANIMATION_TIMINGS } from '@app/store/table/hops';
import { updateTable } from '@app/store/table/updateTable';
import { execVibration } from '@app/store/vibration';
import { createStateHolder, type StateHolder } from '@device/tools/stateHolder';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { GlobalTouchController, TouchType } from '../board/GlobalTouchController';
import { rollDiceAction } from '../protocol/actions';
import { TOAST, TOOL_TIPS, type TouchTip } from '../vocabulary';
import { DiceWalkthroughController } from './DiceWalkthroughController';
import { type Turn, turnOf } from './turn';

const NO_MOVE_TOAST_MS = 3000;

export interface DiceView {
  state: number;
  isVisible: boolean;
  isHomePlayer: boolean;
  isUserTurn: boolean;
  isRolling: boolean;
  /** The app has requested a roll, and the server hasn't sent it yet. */
  isRollRequested: boolean;
  /** 1 to 6, or 0 before the roll and while the dice rolls. */
  face: number;
  /** Whether the ring that shows the time left is running. */
  isPlaying: boolean;
  /** Changes with each extra turn and each full state, so that the ring starts again. */
  extraTurnCount: number;
}

/**
 * State machine for the dice of one player. The server rolls; the app only requests and shows the
 * roll.
 *
 * 1. The server starts a turn. The dice waits for a tap (`ASKING_FOR_TAP`), which requests the
 *    roll. With auto-roll, the app requests it at once.
 * 2. The server sets `isDiceRevealed`. The roll animation starts (`START_ROLL_ANIM`), and after
 *    half a second the dice shows its face.
 * 3. The server sets `isTurnProcessed` when a pawn has been chosen, when none can move, or when the
 *    time is over (`TURN_PROCESSED`).
 *
 * After a reconnection the server sends the full state of the table, which restarts the machine.
 * The machine subscribes to the store directly, because React may skip states between two renders.
 */
export class DiceMachine {
  private turn: Turn;
  readonly view: StateHolder<DiceView>;
  private reveal?: ReturnType<typeof setTimeout>;
  private noMoveToast?: ReturnType<typeof setTimeout>;

  constructor(private readonly playerId: number) {
    this.turn = turnOf(playerId, rootStore.getState().gameTable);
    this.view = createStateHolder<DiceView>({
      state: DICE_STATE.NOT_SHOWN,
      isVisible: false,
      isHomePlayer: false,
      isUserTurn: false,
      isRolling: false,
      isRollRequested: false,
      face: 0,
      isPlaying: true,
      extraTurnCount: 0,
    });
  }

  start(): () => void {
    this.turn = turnOf(this.playerId, rootStore.getState().gameTable);
    this.applyTurn();
    const endings = [
      rootStore.subscribe(this.onStoreChange),
      uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.AUTO_ROLL_ENABLED, this.onAutoRoll),
      () => clearTimeout(this.reveal),
      () => clearTimeout(this.noMoveToast),
    ];
    return () => {
      for (const end of endings) {
        end();
      }
    };
  }

  readonly onTap = (): void => {
    GlobalTouchController.getInstance().emitTouchEvent(TouchType.DICE, { playerId: this.playerId });
    if (!this.turn.isHomePlayer) {
      return;
    }
    const { state } = this.view.get();
    if (state >= DICE_STATE.START_ROLL_ANIM) {
      answerTouch(TOOL_TIPS.DICE_ROLLED);
    } else if (state === DICE_STATE.ASKING_FOR_TAP) {
      this.roll();
    } else {
      answerTouch(TOOL_TIPS.WAIT_FOR_TURN);
      execVibration(100);
    }
  };

  private readonly onStoreChange = (): void => {
    const before = this.turn;
    const turn = turnOf(this.playerId, rootStore.getState().gameTable);
    this.turn = turn;
    const isNewTable = turn.gameStateNumber !== before.gameStateNumber;
    if (isNewTable) {
      this.enter(DICE_STATE.NOT_SHOWN);
      this.show({ extraTurnCount: this.view.get().extraTurnCount + 1 });
    }
    const hasMoved =
      turn.isUserTurn !== before.isUserTurn ||
      turn.isRevealed !== before.isRevealed ||
      turn.isProcessed !== before.isProcessed ||
      turn.turnId !== before.turnId;
    if (isNewTable || hasMoved) {
      this.applyTurn();
    } else {
      this.show({});
    }
  };

  private applyTurn(): void {
    const { isUserTurn, isProcessed, isRevealed, turnId } = this.turn;
    if (!isUserTurn) {
      this.enter(DICE_STATE.NOT_SHOWN);
    } else if (isProcessed) {
      this.enter(DICE_STATE.TURN_PROCESSED);
    } else if (isRevealed) {
      this.enter(DICE_STATE.START_ROLL_ANIM);
    } else if (turnId) {
      this.beginTurn();
    } else {
      this.show({});
    }
  }

  private beginTurn(): void {
    this.enter(DICE_STATE.ASKING_FOR_TAP);
    if (this.turn.isExtraTurn) {
      this.show({ extraTurnCount: this.view.get().extraTurnCount + 1, isPlaying: true });
    }
    if (this.turn.isHomePlayer && gameTableVariables.AutoRoll) {
      this.roll();
    }
  }

  private enter(state: number): void {
    const { state: before } = this.view.get();
    if (state === before) {
      this.show({});
      return;
    }
    const isTurnOver = state === DICE_STATE.TURN_PROCESSED;
    if (isTurnOver && before === DICE_STATE.START_ROLL_ANIM) {
      // The roll animation goes on, and `reveal` shows the face at its end.
      this.show({ state, isPlaying: false });
      return;
    }
    clearTimeout(this.reveal);
    const face = isTurnOver && this.turn.isRevealed ? this.turn.dieRoll : 0;
    const isRolling = state === DICE_STATE.START_ROLL_ANIM;
    this.show({ state, isPlaying: !isTurnOver, isRolling, isRollRequested: false, face });
    if (isRolling) {
      this.showRoll();
    }
  }

  private showRoll(): void {
    if (gameTableVariables.SoundEnabled) {
      SoundController.getInstance().playSound(SoundType.DICE_ROLL);
    }
    const hadRolled = rootStore.getState().gameTable.diceRolled;
    this.reveal = setTimeout(() => {
      this.show({ face: this.turn.dieRoll, isRolling: false });
      if (this.turn.isHomePlayer && !this.turn.isGameOver) {
        this.onDiceRolled(hadRolled);
      }
    }, ANIMATION_TIMINGS.DICE_ROLL);
  }

  private onDiceRolled(hadRolled: boolean): void {
    const { canMove, isProcessed } = this.turn;
    if (!canMove) {
      uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.TOAST, { type: TOAST.NO_MOVE_POSSIBLE });
      clearTimeout(this.noMoveToast);
      this.noMoveToast = setTimeout(() => {
        uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.TOAST, {
          type: TOAST.NONE,
          targetToast: TOAST.NO_MOVE_POSSIBLE,
        });
      }, NO_MOVE_TOAST_MS);
      return;
    }
    // The player may already have picked a pawn during the roll animation.
    const hasPicked = hadRolled && !rootStore.getState().gameTable.diceRolled;
    if (isProcessed || hasPicked) {
      return;
    }
    updateTable('UPDATE_DICE_ROLLED', { diceRolled: true });
  }

  private roll(): void {
    this.show({ isRollRequested: true });
    updateTable('UPDATE_DICE_ROLLED', { diceRolled: true });
    rollDiceAction();
    DiceWalkthroughController.completeWalkthrough();
  }

  private readonly onAutoRoll = (): void => {
    if (this.view.get().state >= DICE_STATE.START_ROLL_ANIM || !this.turn.isUserTurn) {
      return;
    }
    if (this.turn.isHomePlayer) {
      this.roll();
    } else {
      this.enter(DICE_STATE.ASKING_FOR_TAP);
    }
  };

  private show(change: Partial<DiceView>): void {
    const { isHomePlayer, isUserTurn, isGameOver } = this.turn;
    const isVisible = (isHomePlayer || isUserTurn) && !isGameOver;
    this.view.update({ isHomePlayer, isUserTurn, isVisible, ...change });
  }
}

function answerTouch(type: TouchTip): void {
  uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.TOOL_TIPS, { type });
}
