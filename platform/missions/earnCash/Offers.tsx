/*
 * Shows the current offers under a heading, or an ad if `isFreeApp()` is true. The offers come
 * from `splashStore.banners` and pass through a filter before they are drawn, so the length check
 * and the reported positions refer to what the player sees. A press hands the banner and its
 * position to `navigateFromPromoList`.
 */
import { isIos } from '@device/phone/platform';
import { textsOf } from '@platform/config/languages';
import type { Banner } from '@platform/core/configurationRecords';
import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { isFreeApp } from '@platform/core/utils/build';
import { AdBanner } from '@platform/promotions/banners/AdBanner';
import { navigateFromPromoList } from '@platform/promotions/banners/navigateFromPromoList';
import { offerStyles as styles } from '@platform/promotions/banners/offerStyles';
import { CdnImages } from '@platform/ui/CdnImages';
import { COLORS } from '@platform/ui/colors';
import { Image } from '@platform/ui/Image';
import { LineIcon } from '@platform/ui/LineIcon';
import { Shimmer } from '@platform/ui/Shimmer';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { Pressable, View } from 'react-native';
import { useSelector } from 'react-redux';

const text = textsOf('offerBanner');

/** False for offers about rummy, poker and other games that aren't available on iOS. */
const isForIos = ({ screenName, sports = '', name = '' }: Banner) =>
  screenName !== 'poker' && !['GAMES', 'RUMMY'].includes(sports) && !/rummy|poker/i.test(name);

/**
 * A banner without `imageUrl` is dropped on both platforms, since its card would have nothing to
 * show. The iOS rule comes on top: a banner with a picture and the sport "RUMMY" is listed on
 * Android but not on iOS.
 */
function offersOf(banners: readonly Banner[]): Banner[] {
  return banners.filter((banner) => banner.imageUrl && (!isIos() || isForIos(banner)));
}

/** Lists the current offers. The free build shows an ad for the paid app instead. */
export function Offers() {
  return (
    <View>
      <VXText role="heading" style={styles.heading} type={fontType.BC_16} weight={FONTS.semiBold}>
        {text('offerText')}
      </VXText>
      {isFreeApp() ? (
        <AdBanner
          containerStyle={[styles.ad, styles.adAmongOffers]}
          imageStyle={styles.adPicture}
          imageUrl={CdnImages.referralScreenAd}
          source="EarnMore"
        />
      ) : (
        <OfferList />
      )}
    </View>
  );
}

/**
 * The store is read here and not in `Offers`, so the hook runs unconditionally in its own
 * component and the branch with the ad doesn't subscribe to the banners.
 */
function OfferList() {
  const banners = useSelector(({ splashStore }: PlatformState) => splashStore.banners);
  // A missing list counts as still loading. An empty array is truthy, so it gets past this check
  // and ends at the notice below.
  if (!banners) {
    return <Shimmer containerStyle={styles.wrapper} style={styles.picture} />;
  }
  const offers = offersOf(banners);
  // Checked after the filter, so the notice also appears if the store has banners but none of them
  // may be shown.
  if (offers.length === 0) {
    return <NoOffer />;
  }
  // `index` counts the filtered offers: if the first of three banners has no picture, the second
  // is reported as 0. The key can fall back to `imageUrl` because the filter guarantees one.
  return offers.map((banner, index) => (
    <Pressable
      accessibilityLabel={banner.name}
      accessibilityRole="button"
      key={banner._id ?? banner.imageUrl}
      onPress={() => navigateFromPromoList(banner, index)}
      style={styles.wrapper}
    >
      <Image
        resizeMode={isIos() ? 'stretch' : 'cover'}
        source={{ uri: banner.imageUrl }}
        style={styles.picture}
      />
    </Pressable>
  ));
}

function NoOffer() {
  return (
    <View style={styles.empty}>
      <LineIcon color={COLORS.grey17} name="circle-check" size={normalize(48)} />
      <VXText color={COLORS.white6} style={styles.emptyText} type={fontType.BC_14}>
        {text('noOfferText')}
      </VXText>
    </View>
  );
}
