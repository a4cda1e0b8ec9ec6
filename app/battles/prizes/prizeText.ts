/** "₹1,500 Cash" is 1500, "3 Credits" are 3. */
export function prizeAmountIn(prize: string): number {
  return Number(prize.replaceAll(',', '').match(/\d+(\.\d+)?/)?.[0] ?? 0);
}
