import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { choicesOf } from '@app/gametable/board/nearestPawn';
import { DiceMachine } from '@app/gametable/dice/DiceMachine';
import { PawnStage } from '@app/gametable/pawns/PawnStage';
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
import type { Chance } from '../../backend/table/dice';

const table = () => rootStore.getState().gameTable;

/** A player who sees and does only what the app's own code shows and allows. */
export class AppPlayer {
  /** In the background: nobody looks at the screen. */
  isAway = false;
  /** The app shows that it is out of touch. */
  knowsOutage = false;
  private readonly endings: (() => void)[] = [];
  private dice: DiceMachine | undefined;
  private seenState = 0;
  private isGone = false;

  constructor(
    private readonly userId: number,
    address: string,
    private readonly chance: Chance,
  ) {
    gameTableVariables.AutoRoll = chance(4) === 0;
    this.endings.push(
      rootStore.subscribe(() => this.follow()),
      uiEventEmitter.on('NETWORK_TOAST', (toast) => this.hear(toast.networkToastType)),
    );
    openConnection(address);
    this.endings.push(new PawnStage().start());
    this.look();
  }

  private hear(toast: keyof typeof NETWORK_TOAST): void {
    if (toast === NETWORK_TOAST.NO_INTERNET || toast === NETWORK_TOAST.APP_STATE_CHANGE) {
      this.knowsOutage = true;
    } else if (toast === NETWORK_TOAST.INTERNET_IS_BACK) {
      this.knowsOutage = false;
    }
  }

  /** What the table screen does by itself. */
  private follow(): void {
    const { gameStateNumber, gameState } = table();
    if (gameStateNumber === this.seenState) {
      return;
    }
    this.seenState = gameStateNumber;
    if (!this.dice) {
      this.dice = new DiceMachine(this.userId);
      this.endings.push(this.dice.start());
    }
    if (gameState.gameState === GAME_STATES_ENUM.INIT) {
      clientReadyAction();
    }
  }

  /** Looks at the table every now and then, and taps what asks for it. */
  private look(): void {
    setTimeout(() => {
      if (this.isGone) {
        return;
      }
      if (!this.isAway) {
        this.tap();
      }
      this.look();
    }, 300 + this.chance(1200));
  }

  private tap(): void {
    const { isVisible, isUserTurn, state } = this.dice?.view.get() ?? {};
    if (isVisible && isUserTurn && state === DICE_STATE.ASKING_FOR_TAP) {
      this.dice?.onTap();
      return;
    }
    const { diceRolled, gameState } = table();
    const pawns = choicesOf(table(), gameTableVariables.GameBoardAbsolutePositions, 1);
    const pawn = pawns[this.chance(pawns.length || 1)];
    if (isUserTurn && diceRolled && gameState.servVars?.isTurnProcessed !== 'true' && pawn) {
      updateTable('UPDATE_DICE_ROLLED', { diceRolled: false });
      pawnSelectionAction(pawn.id);
    }
  }

  get hasState(): boolean {
    return this.seenState > 0 && gameTableGetterSetters.PawnKilledAnimationQueue.length === 0;
  }

  get result() {
    return table().gameResult.endGameInfo;
  }

  /** The app comes back from the background. */
  wake(): void {
    if (!this.isGone) {
      this.isAway = false;
      closeConnection(CLOSE_TYPE.APP_STATE_CHANGE);
    }
  }

  leaveTable(): void {
    this.isGone = true;
    for (const end of this.endings) {
      end();
    }
    closeConnection(CLOSE_TYPE.NO_RECONN);
    sendAction('CLEAR_STORE');
    gameTableGetterSetters.PawnKilledAnimationQueue = [];
  }
}
