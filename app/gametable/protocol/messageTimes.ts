import { mixpanelEvent } from '@app/config/analytics';
import { monotonicNow } from '@device/tools/monotonic';
import { TimeDiffType, type TimeStampType } from './timeDifferences';

type NumbersOf<Table> = Extract<Table[keyof Table], number>;
type NamesOf<Table> = Extract<Table[keyof Table], string>;
type Moment = NumbersOf<typeof TimeStampType>;

declare module '@app/config/analytics' {
  interface ProductEvents {
    timeDifferences: { any: `TimeDiff_${NamesOf<typeof TimeDiffType>}` };
  }
}

const stamps = new Map<Moment, number>();

/** Measures the time between a server message and what the table does after it. */
export const TimeDiffGenerator = {
  setTimestamp(moment: Moment): void {
    stamps.set(moment, monotonicNow());
  },

  /** Milliseconds since the message; 0 if there was none yet. */
  getDiff(moment: Moment): number {
    const now = monotonicNow();
    return now - (stamps.get(moment) ?? now);
  },

  recordTimeDiff(moment: Moment, difference: NumbersOf<typeof TimeDiffType>): void {
    const timeTaken = String(TimeDiffGenerator.getDiff(moment));
    mixpanelEvent(`TimeDiff_${TimeDiffType[difference]}`, { timeTaken });
  },
} as const;
