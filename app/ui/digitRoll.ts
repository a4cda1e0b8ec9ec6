import { JsUtils } from '@app/utils/JsUtils';

interface Roll {
  from: number;
  to: number;
}

interface DigitColumn extends Roll {
  /** Counted from the right, from 1. */
  place: number;
}

/** The digits of both numbers column by column, the shorter one filled up with zeros. */
export function digitColumns(from: number, to: number): DigitColumn[] {
  const columns = Math.max(JsUtils.countDigit(from), JsUtils.countDigit(to), 0);
  const digits = (n: number) => (n ? String(n) : '').padStart(columns, '0');
  const last = digits(to);
  return [...digits(from)].map((digit, column) => ({
    from: Number(digit),
    to: Number(last[column]),
    place: columns - column,
  }));
}

/**
 * Which cell of a strip with the digits 0 to 9 twice fills the window before and after a roll. The
 * strip is long enough for every roll to be one move, up or down.
 */
export function rollCells({ from, to }: Roll, animateUp: boolean): Roll {
  const start = animateUp ? from : from + 10;
  if (from === to) {
    return { from: start, to: start };
  }
  return { from: start, to: from < to ? to : to + 10 };
}
