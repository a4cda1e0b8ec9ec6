import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { movablePawnsOf } from '@app/gametable/board/nearestPawn';
import { DiceMachine } from '@app/gametable/dice/DiceMachine';
import { PawnAnimator } from '@app/gametable/pawns/PawnAnimator';
import {
  clientReadyAction,
  closeConnection,
  pawnSelectionAction,
} from '@app/gametable/protocol/actions';
import { openConnection } from '@app/gametable/protocol/GameTableWsHandler';
import { NETWORK_TOAST } from '@app/gametable/vocabulary';
import { GAME_STATES_ENUM } from '@app/protocol/table/messageTypes';
import { DICE_STATE } from '@app/protocol/table/vocabulary';
import { rootStore } from '@app/store/rootStore';
import { gameTableGetterSetters } from '@app/store/table/gameTableGetterSetters';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { updateTable } from '@app/store/table/updateTable';
import { uiEventEmitter } from '@platform/core/eventBus';
import { sendAction } from '@platform/core/store';
import type { RandomInteger } from '../../backend/table/dice';

const table = () => rootStore.getState().gameTable;

/**
 * Plays with the app's own code: its table connection, store, dice and pawns. Only the screens are
 * missing. Taps at random times, and only where the app would accept a tap.
 */
export class AppPlayer {
  /** The app is in the background, so the player taps nothing. */
  isAway = false;
  /** The app shows that it has lost the connection. */
  knowsOutage = false;
  private readonly cleanups: (() => void)[] = [];
  private dice: DiceMachine | undefined;
  private handledStateNumber = 0;
  private hasLeft = false;

  constructor(
    private readonly userId: number,
    address: string,
    private readonly chance: RandomInteger,
  ) {
    gameTableVariables.AutoRoll = chance(4) === 0;
    this.cleanups.push(
      rootStore.subscribe(() => this.handleState()),
      uiEventEmitter.on('NETWORK_TOAST', (toast) => this.handleToast(toast.networkToastType)),
    );
    openConnection(address);
    this.cleanups.push(new PawnAnimator().start());
    this.tapRegularly();
  }

  private handleToast(toast: keyof typeof NETWORK_TOAST): void {
    if (toast === NETWORK_TOAST.NO_INTERNET || toast === NETWORK_TOAST.APP_STATE_CHANGE) {
      this.knowsOutage = true;
    } else if (toast === NETWORK_TOAST.INTERNET_IS_BACK) {
      this.knowsOutage = false;
    }
  }

  /** Does what the table screen does when the state of the game changes. */
  private handleState(): void {
    const { gameStateNumber, gameState } = table();
    if (gameStateNumber === this.handledStateNumber) {
      return;
    }
    this.handledStateNumber = gameStateNumber;
    if (!this.dice) {
      this.dice = new DiceMachine(this.userId);
      this.cleanups.push(this.dice.start());
    }
    if (gameState.gameState === GAME_STATES_ENUM.INIT) {
      clientReadyAction();
    }
  }

  /**
   * Checks the table every 0.3 to 1.5 s, and taps the dice or a pawn if it is the player's turn.
   */
  private tapRegularly(): void {
    setTimeout(() => {
      if (this.hasLeft) {
        return;
      }
      if (!this.isAway) {
        this.tapOnce();
      }
      this.tapRegularly();
    }, 300 + this.chance(1200));
  }

  private tapOnce(): void {
    const { isVisible, isUserTurn, state } = this.dice?.view.get() ?? {};
    if (isVisible && isUserTurn && state === DICE_STATE.ASKING_FOR_TAP) {
      this.dice?.onTap();
      return;
    }
    const { diceRolled, gameState } = table();
    const pawns = movablePawnsOf(table(), gameTableVariables.GameBoardAbsolutePositions, 1);
    const pawn = pawns[this.chance(pawns.length || 1)];
    if (isUserTurn && diceRolled && gameState.servVars?.isTurnProcessed !== 'true' && pawn) {
      updateTable('UPDATE_DICE_ROLLED', { diceRolled: false });
      pawnSelectionAction(pawn.id);
    }
  }

  get hasState(): boolean {
    return (
      this.handledStateNumber > 0 && gameTableGetterSetters.PawnKilledAnimationQueue.length === 0
    );
  }

  get result() {
    return table().gameResult.endGameInfo;
  }

  /** Brings the app back from the background. */
  wake(): void {
    if (!this.hasLeft) {
      this.isAway = false;
      closeConnection(CLOSE_TYPE.APP_STATE_CHANGE);
    }
  }

  leaveTable(): void {
    this.hasLeft = true;
    for (const cleanUp of this.cleanups) {
      cleanUp();
    }
    closeConnection(CLOSE_TYPE.NO_RECONN);
    sendAction('CLEAR_STORE');
    gameTableGetterSetters.PawnKilledAnimationQueue = [];
  }
}
