import type { ForcedPositionUpdate } from '@app/protocol/table/tableSchema';
import { gameLifetime } from './currentGame';

interface Pieces {
  /** Kills that wait until the killer has arrived, oldest first. */
  PawnKilledAnimationQueue: ForcedPositionUpdate[];
}

/** What the table keeps outside the store. */
export const gameTableGetterSetters = gameLifetime.createResettable(
  (): Pieces => ({ PawnKilledAnimationQueue: [] }),
);
