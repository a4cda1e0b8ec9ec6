import { isPaidPlaystoreFlavour } from './build';

/** Conditions for showing a banner. Times are in epoch milliseconds, and 0 means no limit. */
interface BannerConditions {
  showDate?: number;
  inactiveDate?: number;
  screens?: readonly string[];
  platform?: string;
  showOnPlaystoreApp?: boolean;
}

interface BannerPlace {
  bannerData?: BannerConditions;
  screen?: string;
  platformType?: string;
}

/**
 * Returns whether the banner can be shown now: on `screen` or, if that is missing, on
 * `platformType`.
 */
export function isBannerDue({ bannerData = {}, screen, platformType }: BannerPlace): boolean {
  const { showDate, inactiveDate, screens, platform } = bannerData;
  const now = Date.now();
  if ((showDate && now < showDate) || (inactiveDate && now >= inactiveDate)) {
    return false;
  }
  return screen ? Boolean(screens?.includes(screen)) : !platform || platform === platformType;
}

/** Like `isBannerDue`, but in a store build only for banners that are meant for it. */
export function validateBanner(place: BannerPlace): boolean {
  const isForThisBuild = !isPaidPlaystoreFlavour() || place.bannerData?.showOnPlaystoreApp;
  return Boolean(isForThisBuild) && isBannerDue(place);
}
