import { twoWay } from '@platform/core/enumeration';

/** Server messages from which the time is measured. */
export const TimeStampType = twoWay({ TurnInfo: 1 });

/** Durations that are measured. Each has an analytics event, `TimeDiff_` followed by its name. */
export const TimeDiffType = twoWay({ AutoRollDiceReveal: 1, DiceRollAnimationStartTime: 2 });
