import { JsUtils } from '@app/utils/JsUtils';

interface Roll {
  from: number;
  to: number;
}

interface DigitColumn extends Roll {
  /** Position from the right. The last digit has position 1. */
  place: number;
}

/** Returns the old and the new digit of each column. The shorter number gets leading zeros. */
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
 * Returns which cell of a strip of digits is visible before and after a roll. The strip has the
 * digits 0 to 9 twice, so every roll is a single movement in the wanted direction, even from 9 up
 * to 0.
 */
export function rollCells({ from, to }: Roll, animateUp: boolean): Roll {
  const start = animateUp ? from : from + 10;
  if (from === to) {
    return { from: start, to: start };
  }
  return { from: start, to: from < to ? to : to + 10 };
}
