/*
 * Reads the banners and the scroll settings from the splash slice of the store, merges the banners
 * into one list and shows it as a carousel of cards as wide as the portrait screen. A press on a
 * card hands the banner and its index to navigateFromPromoList, which does the tracking and the
 * navigation.
 */
import { DEFAULT_AUTO_SCROLL_BANNERS } from '@platform/core/configurationDefaults';
import { normalize, portraitWidth } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { useSelector } from 'react-redux';
import { FlatListCarousel } from './FlatListCarousel';
import { GameCard } from './GameCard';
import { navigateFromPromoList } from './navigateFromPromoList';
import { selectOfferBanners } from './selectOfferBanners';

interface Props {
  showDash?: boolean;
  /** Makes the cards 64 high instead of 86. */
  isFirstVariant?: boolean;
}

/** Row of banners with offers, which changes pages automatically. */
export default function OfferBanners({ showDash, isFirstVariant }: Props) {
  const { banners, addCashBanners, autoScrollBanners } = useSelector(
    ({ splashStore }: PlatformState) => splashStore,
  );
  // The defaults replace the whole settings object when it is null or undefined. They don't fill
  // in single fields.
  const { isEnabled, autoScrollTimer } = autoScrollBanners ?? DEFAULT_AUTO_SCROLL_BANNERS;
  const entries = selectOfferBanners(addCashBanners, banners);
  // The list is empty only after the banners have loaded, because until then selectOfferBanners
  // adds two placeholders.
  if (entries.length === 0) {
    return null;
  }
  // The timer setting is multiplied by 1000, so 5 is passed on as 5000. A timer of 0 or a single
  // card turns automatic scrolling off.
  return (
    <FlatListCarousel
      autoScrollTimer={autoScrollTimer * 1000}
      isAutoScroll={isEnabled && autoScrollTimer > 0 && entries.length > 1}
      lessMarketingData={entries}
      renderItem={({ item, index }) => (
        <GameCard
          accessibilityLabel={item.name || 'Offer'}
          height={normalize(isFirstVariant ? 64 : 86)}
          image={item.mainImageUrl || item.imageUrl}
          onPress={() => navigateFromPromoList(item, index)}
          resizeMode={isFirstVariant ? 'cover' : 'stretch'}
          width={portraitWidth}
        />
      )}
      showDash={showDash}
      width={portraitWidth}
    />
  );
}
