import { twoWay } from '@platform/core/enumeration';

/** Moments from which the table measures. */
export const TimeStampType = twoWay({ TurnInfo: 1 });

/** What it measures; the names end those of the events that report it. */
export const TimeDiffType = twoWay({ AutoRollDiceReveal: 1, DiceRollAnimationStartTime: 2 });
