import { priceSeparationWithComma } from '@app/ui/amounts';

/** A small number says little, so below the threshold the threshold itself is shown. */
export function onlineCountText(count: number, threshold: number): string {
  return count < threshold
    ? `${threshold}+ Online`
    : `${priceSeparationWithComma(count, false)} Online`;
}
