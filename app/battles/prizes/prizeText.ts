/** "₹1,500 Cash" is 1500. */
export function prizeAmountIn(prize: string): number {
  return Number(prize.replace('₹', '').replace('Cash', '').replaceAll(',', ''));
}
