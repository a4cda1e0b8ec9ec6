import type { ForcedPositionUpdate } from '@app/protocol/table/tableSchema';

/** What the table keeps outside the store; these lists change in place. */
class GameTableGetterSetters {
  /** The pawns on each server cell id 0 to 76 in order of arrival; the last one is drawn on top. */
  CellToPawnMap: string[][] = [];

  /** Kills that wait until the killer has arrived, oldest first. */
  PawnKilledAnimationQueue: ForcedPositionUpdate[] = [];
}

export const gameTableGetterSetters = new GameTableGetterSetters();
