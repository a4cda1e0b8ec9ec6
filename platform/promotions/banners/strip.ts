import type { Banner } from '@platform/core/configurationRecords';

/** Keep the place until the banners have come. */
const PLACEHOLDERS: readonly Banner[] = [{}, {}];

/** The offers for adding cash first, then every other banner that has a picture for this strip. */
export function stripOf(
  addCashBanners: readonly Banner[],
  banners?: readonly Banner[] | null,
): readonly Banner[] {
  const others = banners?.filter(({ mainImageUrl }) => mainImageUrl) ?? PLACEHOLDERS;
  return [...addCashBanners, ...others];
}
