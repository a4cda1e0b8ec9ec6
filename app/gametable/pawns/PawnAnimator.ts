/**
 * Turns changes of the table state into pawn animations.
 *
 * `PawnAnimator` subscribes to the store itself: React can skip a state that is replaced at once,
 * but every move has to be animated.
 * - A new `positionId` starts a move. If the pawn is still moving, its old move ends at once.
 * - A pawn that has arrived counts as moving for another 50 ms. Then it is drawn together with the
 *   other pawns on its cell, and the effect for a safe pair or for a pawn at home is played.
 * - The move of a killed pawn waits in `PawnKilledAnimationQueue` until no pawn is moving to its
 *   cell any more. Then the message is dispatched again (see `ForcedPositionUpdate` in
 *   handlers.ts).
 * - A full state from the server puts all pawns on their cells without animation.
 */

import { SoundController } from '@app/assets/SoundController';
import { Logger } from '@app/connection/battleLog';
import { SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import type { ForcedPositionUpdate } from '@app/protocol/table/tableSchema';
import { rootStore } from '@app/store/rootStore';
import { gameTableGetterSetters } from '@app/store/table/gameTableGetterSetters';
import { gameTableVariables, type HopKeyframes } from '@app/store/table/gameTableVariables';
import { pawnIdConversonAccordingToUser } from '@app/store/table/geometry';
import {
  ANIMATION_TIMINGS,
  interpolateXYForPawnKilled,
  pawnPathMap,
  routeKey,
} from '@app/store/table/hops';
import type { GameTableState } from '@app/store/table/types';
import { execVibration } from '@app/store/vibration';
import { createStateHolder } from '@device/tools/stateHolder';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { EmojiWalkthroughController } from '../emoji/EmojiWalkthroughController';
import { processGameTableMessages } from '../protocol/dispatch';
import { PROCESS_KILL } from '../protocol/processors';
import { GAME_ANIMATION_TYPE, LOGS_TYPE } from '../vocabulary';
import { canAppearanceChange, describePawn, type PawnAppearance } from './appearance';
import { cellSharingOf, isHomeCell, isOrdinaryCell, nonColouredSafeZones } from './stacking';

/** From the arrival of a pawn until it is drawn together with the others on its cell. */
const SETTLE_DELAY_MS = 50;

export interface PawnMove {
  keyframes: HopKeyframes;
  steps: number;
  duration: number;
}

/** The view of one pawn, as `PawnAnimator` controls it. */
interface PawnView {
  /** Shows the pawn on the cell at once. */
  place(cell: number): void;
  /** Starts an animation. Calls `onEnd` when the pawn has arrived or was stopped. */
  move(move: PawnMove, onEnd: (finished: boolean) => void): void;
}

/** A move that is under way or has just ended. */
interface Travel {
  /** Destination: the id of a drawn cell, see `pawnIdConversonAccordingToUser`. */
  to: number;
  /** Set once the pawn has arrived. */
  settling?: ReturnType<typeof setTimeout>;
}

export class PawnAnimator {
  private table: GameTableState = rootStore.getState().gameTable;
  /** By pawn id. An entry is replaced only if the pawn's appearance changes. */
  readonly appearances = createStateHolder<Record<string, PawnAppearance>>({});
  private readonly travels = new Map<string, Travel>();
  private readonly views = new Map<string, PawnView>();

  constructor() {
    this.describeAll();
  }

  /** Handles changes of the store until the returned function is called. */
  start(): () => void {
    this.handleStoreChange();
    const unsubscribe = rootStore.subscribe(this.handleStoreChange);
    return () => {
      unsubscribe();
      this.forgetTravels();
    };
  }

  attach(id: string, view: PawnView): () => void {
    this.views.set(id, view);
    view.place(this.cellOf(id));
    return () => this.views.delete(id);
  }

  private readonly handleStoreChange = (): void => {
    const before = this.table;
    const table = rootStore.getState().gameTable;
    if (table === before) {
      return;
    }
    this.table = table;
    if (table.gameStateNumber !== before.gameStateNumber) {
      this.placeAll();
    } else {
      for (const id of table.pawnsList) {
        if (table.pawns[id]?.positionId !== before.pawns[id]?.positionId) {
          this.startMove(id);
        }
      }
      if (table.stopGameAnimationAndSound && !before.stopGameAnimationAndSound) {
        for (const id of this.travels.keys()) {
          this.stop(id);
        }
      }
      this.replayKills();
    }
    if (canAppearanceChange(before, table)) {
      this.describeAll();
    }
  };

  private cellOf(id: string): number {
    const { homeColor, pawns } = this.table;
    return pawnIdConversonAccordingToUser(homeColor, pawns[id]?.positionId ?? 0);
  }

  private forgetTravels(): void {
    for (const { settling } of this.travels.values()) {
      clearTimeout(settling);
    }
    this.travels.clear();
  }

  private placeAll(): void {
    this.forgetTravels();
    for (const [id, view] of this.views) {
      view.place(this.cellOf(id));
    }
  }

  private startMove(id: string): void {
    this.stop(id);
    const pawn = this.table.pawns[id];
    const to = this.cellOf(id);
    const from = pawnIdConversonAccordingToUser(this.table.homeColor, pawn?.oldPositionId ?? 0);
    if (!from || !to || from === to) {
      this.views.get(id)?.place(to);
      return;
    }
    clearTimeout(this.travels.get(id)?.settling);
    const key = routeKey(from, to);
    const path = pawnPathMap[key] ?? [from, to];
    const steps = path.length - 1;
    Logger.write(LOGS_TYPE.PAWN, 'ANIMATION ', id, key, path);
    SoundController.getInstance().playSound(`PAWN_MOVEMENT_${steps}`);

    const travel: Travel = { to };
    this.travels.set(id, travel);
    const onEnd = (finished: boolean) => {
      if (this.travels.get(id) === travel && !travel.settling) {
        this.arrive(id, travel, finished);
      }
    };
    const view = this.views.get(id);
    if (!view) {
      onEnd(true);
      return;
    }
    const { PAWN_KILLED, PAWN_MOVEMENT } = ANIMATION_TIMINGS;
    view.move(
      {
        keyframes:
          gameTableVariables.InterpolationValues[key] ??
          interpolateXYForPawnKilled(from, to, gameTableVariables.GameBoardAbsolutePositions),
        steps,
        duration: pawn?.isKilled ? PAWN_KILLED : steps * PAWN_MOVEMENT,
      },
      onEnd,
    );
  }

  /** Ends the pawn's move, if any, and shows the pawn on its destination. */
  private stop(id: string): void {
    const travel = this.travels.get(id);
    if (travel && !travel.settling) {
      this.arrive(id, travel, false);
      this.views.get(id)?.place(travel.to);
    }
  }

  private arrive(id: string, travel: Travel, finished: boolean): void {
    travel.settling = setTimeout(() => this.finishMove(id, travel), SETTLE_DELAY_MS);
    const pawn = this.table.pawns[id];
    if (pawn?.isKilled) {
      EmojiWalkthroughController.getInstance().onKilled(pawn.owner);
    }
    if (!finished) {
      Logger.write(
        `Position changed but Animation not ended for PAWN :: ${id} with BATTLE ID :: ${gameTableVariables.BattleId}`,
      );
    }
    this.replayKills();
  }

  private finishMove(id: string, { to }: Travel): void {
    this.travels.delete(id);
    this.describeAll();
    const pawn = this.table.pawns[id];
    if (!pawn) {
      return;
    }
    if (isHomeCell(to)) {
      Logger.write('PAWN_INFO', 'REACHED HOME', id);
      this.playOnCell(to, GAME_ANIMATION_TYPE.HOME);
      if (pawn.owner === this.table.userInfo.playerId) {
        execVibration();
      }
    }
    const isPair =
      isOrdinaryCell(to) &&
      !pawn.isKilled &&
      gameTableGetterSetters.PawnKilledAnimationQueue.length === 0 &&
      cellSharingOf(id, this.standingWith(id), to).shareSelf === 2;
    if (isPair) {
      Logger.write('PAWN_INFO', 'SAFE_ZONE_ANIMATION', id);
      this.playOnCell(to, GAME_ANIMATION_TYPE.SAFE_ZONE);
    }
    if (isPair || !nonColouredSafeZones(to)) {
      EmojiWalkthroughController.getInstance().onUserSafeZone(pawn.owner);
    }
  }

  /** Moves killed pawns back to their start as soon as the killing pawns have arrived. */
  private replayKills(): void {
    const isKillerMoving = ({ gameObjects: [victim] }: ForcedPositionUpdate) => {
      const cell = this.cellOf(victim?.id ?? '');
      return [...this.travels.values()].some(({ to, settling }) => to === cell && !settling);
    };
    const due: ForcedPositionUpdate[] = [];
    // Keep the message in the queue until it is handled: a message before it can still remove it.
    gameTableGetterSetters.PawnKilledAnimationQueue =
      gameTableGetterSetters.PawnKilledAnimationQueue.map((kill) => {
        const [victim, ...rest] = kill.gameObjects;
        if (!victim || victim.message === PROCESS_KILL || isKillerMoving(kill)) {
          return kill;
        }
        const marked = { ...kill, gameObjects: [{ ...victim, message: PROCESS_KILL }, ...rest] };
        due.push(marked);
        return marked;
      });
    for (const kill of due) {
      processGameTableMessages(SERVER_MSG_TYPE.ForcedPositionUpdate, kill);
      this.playOnCell(this.cellOf(kill.gameObjects[0]?.id ?? ''), GAME_ANIMATION_TYPE.KILL);
      execVibration();
    }
  }

  private playOnCell(cellPosition: number, animationType: keyof typeof GAME_ANIMATION_TYPE): void {
    if (cellPosition) {
      uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.GAME_ANIMATION, { cellPosition, animationType });
    }
  }

  /** Ids of the pawns at rest on this pawn's cell, in order of arrival. */
  private standingWith(id: string): string[] {
    const { pawns, pawnsList, CellToPawnMap } = this.table;
    const onCell = CellToPawnMap[pawns[id]?.positionId ?? 0] ?? [];
    return onCell.filter((other) => pawnsList.includes(other) && !this.travels.has(other));
  }

  private describeAll(): void {
    const known = this.appearances.get();
    const appearances: Record<string, PawnAppearance> = {};
    for (const id of this.table.pawnsList) {
      const cell = this.cellOf(id);
      const next = describePawn(id, this.table, {
        cell,
        isTravelling: this.travels.has(id),
        standing: cellSharingOf(id, this.standingWith(id), cell),
      });
      const last = known[id];
      appearances[id] = last && hasSameAppearance(last, next) ? last : next;
    }
    this.appearances.update(appearances);
  }
}

function hasSameAppearance(a: PawnAppearance, b: PawnAppearance): boolean {
  return (Object.keys(a) as (keyof PawnAppearance)[]).every((key) => a[key] === b[key]);
}
