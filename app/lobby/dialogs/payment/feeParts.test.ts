/*
 * Checks the split of a fee without credits, with credits that need rounding, and with an inexact
 * floating-point difference.
 */
import { feePartsOf } from './feeParts';

test.each([
  [50, undefined, { applied: 0, payable: 50 }],
  [50, 2.345, { applied: 2.35, payable: 47.65 }],
  // Without rounding, the result would be 0.09999999999999964.
  [5, 4.9, { applied: 4.9, payable: 0.1 }],
])('a fee of ₹%d is split correctly if the player uses %s credits', (fee, credits, parts) => {
  expect(feePartsOf(fee, credits)).toEqual(parts);
});
