import { twoWay } from '@platform/core/enumeration';

/** Server messages from which the time is measured. */
export const TimeStampType = twoWay({ TurnInfo: 1 });

/**
 * Durations that `recordTimeDiff` sends to analytics, as `TimeDiff_` followed by the name.
 * Currently unused.
 */
export const TimeDiffType = twoWay({ AutoRollDiceReveal: 1, DiceRollAnimationStartTime: 2 });
