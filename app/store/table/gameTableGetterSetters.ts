import type { ForcedPositionUpdate } from '@app/protocol/table/tableSchema';
import { gameLifetime } from './currentGame';

interface Pieces {
  /** The pawns on each server cell id 0 to 76 in order of arrival; the last one is drawn on top. */
  CellToPawnMap: string[][];
  /** Kills that wait until the killer has arrived, oldest first. */
  PawnKilledAnimationQueue: ForcedPositionUpdate[];
}

/** What the table keeps outside the store; these lists change in place. */
export const gameTableGetterSetters = gameLifetime.keep(
  (): Pieces => ({ CellToPawnMap: [], PawnKilledAnimationQueue: [] }),
);
