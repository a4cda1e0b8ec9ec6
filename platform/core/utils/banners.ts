import { isPaidPlaystoreFlavour } from './build';

export interface BannerConditions {
  inactiveDate?: number | string | null;
  showDate?: number | string | null;
  screens?: readonly string[];
  platform?: string;
  showOnPlaystoreApp?: boolean;
}

/** Whether a banner may be shown now, on this screen or, without one, on this platform. */
export function validateBanner({
  bannerData = {},
  screen,
  platformType,
}: {
  bannerData?: BannerConditions;
  screen?: string;
  platformType?: string;
}): boolean {
  const { inactiveDate, showDate, screens, platform, showOnPlaystoreApp } = bannerData;
  if (isPaidPlaystoreFlavour() && !showOnPlaystoreApp) {
    return false;
  }
  const now = Date.now();
  const over = inactiveDate && new Date(inactiveDate).getTime() <= now;
  const early = showDate && new Date(showDate).getTime() > now;
  if (over || early) {
    return false;
  }
  return screen ? Boolean(screens?.includes(screen)) : !platform || platform === platformType;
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
