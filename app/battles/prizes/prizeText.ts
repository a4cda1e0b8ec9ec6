/** Returns the number in a prize text: 1500 for "₹1,500 Cash", 3 for "3 Credits". */
export function prizeAmountIn(prize: string): number {
  return Number(prize.replaceAll(',', '').match(/\d+(\.\d+)?/)?.[0] ?? 0);
}
