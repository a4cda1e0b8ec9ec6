import { isPaidPlaystoreFlavour } from './build';

export interface BannerConditions {
  inactiveDate?: number | string | null;
  showDate?: number | string | null;
  screens?: readonly string[];
  platform?: string;
  showOnPlaystoreApp?: boolean;
}

interface BannerPlace {
  bannerData?: BannerConditions;
  screen?: string;
  platformType?: string;
}

/** Whether a banner's time has come, and is meant for this screen or, without one, this platform. */
export function isBannerDue({ bannerData = {}, screen, platformType }: BannerPlace): boolean {
  const { inactiveDate, showDate, screens, platform } = bannerData;
  const now = Date.now();
  const over = inactiveDate && new Date(inactiveDate).getTime() <= now;
  const early = showDate && new Date(showDate).getTime() > now;
  if (over || early) {
    return false;
  }
  return screen ? Boolean(screens?.includes(screen)) : !platform || platform === platformType;
}

/** The store's build shows only banners that are meant for it, too. */
export function validateBanner(place: BannerPlace): boolean {
  return (
    (!isPaidPlaystoreFlavour() || Boolean(place.bannerData?.showOnPlaystoreApp)) &&
    isBannerDue(place)
  );
}

export function checkIfShouldNavigateToInAppInfoScreen(
  openUrlIn?: string,
  browserUrl?: string,
  buttonText?: string,
  buttonDeeplink?: string,
): boolean {
  return openUrlIn?.toLowerCase() === 'app' && Boolean(browserUrl && buttonText && buttonDeeplink);
}

export function formatAddCashOfferBanners(offer?: { screenName: string; bannerUrls?: string[] }) {
  return (offer?.bannerUrls ?? []).filter(Boolean).map((address) => ({
    openUrlIn: 'app',
    conditional: 'always',
    screenName: offer?.screenName,
    mainImageUrl: address,
    imageUrl: address,
  }));
}
