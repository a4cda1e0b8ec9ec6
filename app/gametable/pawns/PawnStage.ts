/*
 * Compares successive table states and directs the drawings of the pawns accordingly. A changed
 * position starts a travel, the drawing reports its end, and after a short settling time the pawn
 * counts on its cell again and effects for home or a pair are played. Kills wait in a shared queue
 * until no pawn is still heading for the victim's cell. The looks are rebuilt from the table and
 * the set of travels, so a travel must be entered or removed before they are described.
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
import { canLookDifferent, describePawn, type PawnAppearance } from './look';
import { isHomeCell, isOrdinaryCell, nonColouredSafeZones, standingOf } from './stacking';

/** From a pawn's arrival until it counts among those on its cell. */
const SETTLING = 50;

export interface PawnMove {
  keyframes: HopKeyframes;
  steps: number;
  duration: number;
}

/** The drawing of one pawn, as the stage directs it. */
interface PawnActor {
  /**
   * Puts the pawn on the cell without a move. It is also called while a move is running, which
   * must then not go on.
   */
  place(cell: number): void;
  /** Calls `onEnd` when the pawn arrives or is stopped. */
  move(move: PawnMove, onEnd: (finished: boolean) => void): void;
}

/** A pawn under way, or just arrived. */
interface Travel {
  /** The cell as drawn. */
  to: number;
  /**
   * Unset while the pawn is under way, set from its arrival on. An arrived pawn no longer holds up
   * a kill, but isn't yet counted on its cell.
   */
  settling?: ReturnType<typeof setTimeout>;
}

/**
 * Turns the table state into moving and resting pawns. It sees every change of the store, not only
 * those that get drawn, so moves that follow each other closely are all played, and what stands on
 * the board in the end is what the state says.
 */
export class PawnStage {
  private table: GameTableState = rootStore.getState().gameTable;
  /** By pawn id; each is the same object for as long as nothing about the pawn changes. */
  readonly looks = createStateHolder<Record<string, PawnAppearance>>({});
  private readonly travels = new Map<string, Travel>();
  private readonly actors = new Map<string, PawnActor>();

  constructor() {
    this.describeAll();
  }

  /** Follows the store until the answered function is called. */
  start(): () => void {
    // Catches up with changes made between construction and this call.
    this.follow();
    const unsubscribe = rootStore.subscribe(this.follow);
    return () => {
      unsubscribe();
      this.forgetTravels();
    };
  }

  attach(id: string, actor: PawnActor): () => void {
    this.actors.set(id, actor);
    actor.place(this.cellOf(id));
    return () => this.actors.delete(id);
  }

  private readonly follow = (): void => {
    const before = this.table;
    const table = rootStore.getState().gameTable;
    if (table === before) {
      return;
    }
    // Set before anything else, as the methods below read `this.table`, and a replayed kill can
    // change the store and lead back into this method.
    this.table = table;
    if (table.gameStateNumber !== before.gameStateNumber) {
      this.placeAll();
    } else {
      // Departures come before the looks are described below, so that a pawn that has just left is
      // drawn as moving.
      for (const id of table.pawnsList) {
        if (table.pawns[id]?.positionId !== before.pawns[id]?.positionId) {
          this.depart(id);
        }
      }
      if (table.stopGameAnimationAndSound && !before.stopGameAnimationAndSound) {
        // Stopped pawns stay in the map until they settle, and a Map iterator also visits entries
        // added during the loop.
        for (const id of this.travels.keys()) {
          this.stop(id);
        }
      }
      // Needed here as well as on arrival: if no pawn is heading for the victim's cell, no arrival
      // would release the kill.
      this.replayKills();
    }
    if (canLookDifferent(before, table)) {
      this.describeAll();
    }
  };

  /**
   * Converts the server position to the cell on this player's board; with blue at home, 30 becomes
   * 4.
   */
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
    // A settling timer left running would later play effects for a move that the new state has
    // replaced.
    this.forgetTravels();
    for (const [id, actor] of this.actors) {
      actor.place(this.cellOf(id));
    }
  }

  private depart(id: string): void {
    // Ends an unfinished move first. This can replay kills and so change the table, which is why
    // the pawn is read afterwards.
    this.stop(id);
    const pawn = this.table.pawns[id];
    const to = this.cellOf(id);
    const from = pawnIdConversonAccordingToUser(this.table.homeColor, pawn?.oldPositionId ?? 0);
    if (!from || !to || from === to) {
      this.actors.get(id)?.place(to);
      return;
    }
    // `settle` removes by id, so the old timer would delete the new travel halfway. It is cleared
    // after the early return above, where no new travel follows and the old one still has to
    // settle.
    clearTimeout(this.travels.get(id)?.settling);
    const key = routeKey(from, to);
    // Without a known route the pawn goes straight there, which counts as one step.
    const path = pawnPathMap[key] ?? [from, to];
    const steps = path.length - 1;
    Logger.write(LOGS_TYPE.PAWN, 'ANIMATION ', id, key, path);
    SoundController.getInstance().playSound(`PAWN_MOVEMENT_${steps}`);

    const travel: Travel = { to };
    // Entered before the actor is told to move, because `onEnd` ignores a travel that is not in
    // the map.
    this.travels.set(id, travel);
    const onEnd = (finished: boolean) => {
      // Ignores late calls from a move that was replaced, forgotten or already ended by `stop`.
      if (this.travels.get(id) === travel && !travel.settling) {
        this.arrive(id, travel, finished);
      }
    };
    const actor = this.actors.get(id);
    if (!actor) {
      // Without a drawing the pawn arrives at once, so that it still settles and kills waiting for
      // it are released.
      onEnd(true);
      return;
    }
    const { PAWN_KILLED, PAWN_MOVEMENT } = ANIMATION_TIMINGS;
    actor.move(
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

  /** A pawn that is stopped stands on its destination at once. */
  private stop(id: string): void {
    const travel = this.travels.get(id);
    if (travel && !travel.settling) {
      // Comes before `place`, which may make the actor call `onEnd`; with `settling` set, that
      // call is ignored.
      this.arrive(id, travel, false);
      this.actors.get(id)?.place(travel.to);
    }
  }

  private arrive(id: string, travel: Travel, finished: boolean): void {
    // Must be set before `replayKills` below, which would otherwise still take this pawn for one
    // under way and keep the kill waiting.
    travel.settling = setTimeout(() => this.settle(id, travel), SETTLING);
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

  private settle(id: string, { to }: Travel): void {
    // Removed first, so that the pawn itself counts among those on its cell, both in the looks and
    // in the pair check below.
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
    // Exactly two of a colour, so a third pawn that joins them sets off no effect. Nor does a pair
    // while a kill is still queued.
    const isPair =
      isOrdinaryCell(to) &&
      !pawn.isKilled &&
      gameTableGetterSetters.PawnKilledAnimationQueue.length === 0 &&
      standingOf(id, this.standingWith(id), to).shareSelf === 2;
    if (isPair) {
      Logger.write('PAWN_INFO', 'SAFE_ZONE_ANIMATION', id);
      this.playOnCell(to, GAME_ANIMATION_TYPE.SAFE_ZONE);
    }
    // `nonColouredSafeZones` is false for the extra safe cells, so a single pawn that reaches one
    // of them is reported too, though without the effect.
    if (isPair || !nonColouredSafeZones(to)) {
      EmojiWalkthroughController.getInstance().onUserSafeZone(pawn.owner);
    }
  }

  /** Sends killed pawns home as soon as their killers have arrived. */
  private replayKills(): void {
    const isAwaited = ({ gameObjects: [victim] }: ForcedPositionUpdate) => {
      const cell = this.cellOf(victim?.id ?? '');
      // The victim's position is still the old one while its kill is parked. With b2 on its way to
      // cell 7 and r1 standing there, r1 has to wait.
      return [...this.travels.values()].some(({ to, settling }) => to === cell && !settling);
    };
    // Processed only after the queue has been replaced. Processing can lead back here, and the
    // entries marked with PROCESS_KILL are then skipped, so no kill is replayed twice.
    const due: ForcedPositionUpdate[] = [];
    // A kill stays parked until it is handled, since what comes before that may settle it.
    gameTableGetterSetters.PawnKilledAnimationQueue =
      gameTableGetterSetters.PawnKilledAnimationQueue.map((kill) => {
        const [victim, ...rest] = kill.gameObjects;
        if (!victim || victim.message === PROCESS_KILL || isAwaited(kill)) {
          return kill;
        }
        const played = { ...kill, gameObjects: [{ ...victim, message: PROCESS_KILL }, ...rest] };
        due.push(played);
        return played;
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

  /** The pawns at rest on this pawn's cell, in order of arrival. */
  private standingWith(id: string): string[] {
    const { pawns, pawnsList, CellToPawnMap } = this.table;
    // The map is keyed by server position, not by the cell as drawn.
    const onCell = CellToPawnMap[pawns[id]?.positionId ?? 0] ?? [];
    return onCell.filter((other) => pawnsList.includes(other) && !this.travels.has(other));
  }

  private describeAll(): void {
    const known = this.looks.get();
    // Built anew from `pawnsList`, so pawns that left the list drop out.
    const looks: Record<string, PawnAppearance> = {};
    for (const id of this.table.pawnsList) {
      const cell = this.cellOf(id);
      const next = describePawn(id, this.table, {
        cell,
        isTravelling: this.travels.has(id),
        standing: standingOf(id, this.standingWith(id), cell),
      });
      const last = known[id];
      looks[id] = last && isSameLook(last, next) ? last : next;
    }
    this.looks.update(looks);
  }
}

function isSameLook(a: PawnAppearance, b: PawnAppearance): boolean {
  // Comparing by identity is enough as long as the fields are numbers and booleans; an object
  // built anew in `describePawn` would make pawns look changed on each call.
  return (Object.keys(a) as (keyof PawnAppearance)[]).every((key) => a[key] === b[key]);
}
