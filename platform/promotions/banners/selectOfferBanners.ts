import type { Banner } from '@platform/core/configurationRecords';

/** Empty banners that keep the space free until the real ones have loaded. */
const PLACEHOLDERS: readonly Banner[] = [{}, {}];

/**
 * Returns the banners for the row of offers: first those for deposits, then all others that have an
 * image for this row.
 */
export function selectOfferBanners(
  addCashBanners: readonly Banner[],
  banners?: readonly Banner[] | null,
): readonly Banner[] {
  const others = banners?.filter(({ mainImageUrl }) => mainImageUrl) ?? PLACEHOLDERS;
  return [...addCashBanners, ...others];
}
