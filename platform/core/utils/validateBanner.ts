import { isPaidPlaystoreFlavour } from './build';

/** Times are epoch milliseconds; 0 stands for none. */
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

/** Whether a banner's time has come, on this screen or, where none is named, for this platform. */
export function isBannerDue({ bannerData = {}, screen, platformType }: BannerPlace): boolean {
  const { showDate, inactiveDate, screens, platform } = bannerData;
  const now = Date.now();
  if ((showDate && now < showDate) || (inactiveDate && now >= inactiveDate)) {
    return false;
  }
  return screen ? Boolean(screens?.includes(screen)) : !platform || platform === platformType;
}

/** The same, and in the store's build only banners that are meant for it. */
export function validateBanner(place: BannerPlace): boolean {
  const isForThisBuild = !isPaidPlaystoreFlavour() || place.bannerData?.showOnPlaystoreApp;
  return Boolean(isForThisBuild) && isBannerDue(place);
}
