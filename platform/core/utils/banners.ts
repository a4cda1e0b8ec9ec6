export function checkIfShouldNavigateToInAppInfoScreen(
  openUrlIn?: string,
  browserUrl?: string,
  buttonText?: string,
  buttonDeeplink?: string,
): boolean {
  return openUrlIn?.toLowerCase() === 'app' && Boolean(browserUrl && buttonText && buttonDeeplink);
}

export function formatAddCashOfferBanners(offer?: { screenName: string; bannerUrls?: string[] }) {
  return (offer?.bannerUrls ?? []).filter(Boolean).map((url) => ({
    openUrlIn: 'app',
    conditional: 'always',
    screenName: offer?.screenName,
    mainImageUrl: url,
    imageUrl: url,
  }));
}
