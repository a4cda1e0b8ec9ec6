import type { ForcedPositionUpdate } from '@app/protocol/table/tableSchema';
import { gameLifetime } from './currentGame';

interface AnimationState {
  /** Queued moves of killed pawns, oldest first. See `ForcedPositionUpdate` in handlers.ts. */
  PawnKilledAnimationQueue: ForcedPositionUpdate[];
}

/** State of the current game that no component renders, so it isn't in the Redux store. */
export const gameTableGetterSetters = gameLifetime.createResettable(
  (): AnimationState => ({ PawnKilledAnimationQueue: [] }),
);
