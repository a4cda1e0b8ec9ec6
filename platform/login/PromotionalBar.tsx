/*
 * Shows a row of badges chosen by flags. The paid app shows each badge whose flag is set, with its
 * text on two lines; the free app considers only the first two and puts each text on one line.
 * Both variants read the same table, so its order and its texts affect both.
 */
import type { TrustBadges } from '@platform/core/registry';
import { normalize } from '@platform/core/screen';
import { isFreeApp } from '@platform/core/utils/build';
import { COLORS } from '@platform/ui/colors';
import { type PlatformImageName, platformImages } from '@platform/ui/images';
import { FONTS } from '@platform/ui/theme';
import { VXText } from '@platform/ui/VXText';
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';

interface Badge {
  /**
   * Key that switches the badge on. It needn't match the words: `showNoBot` controls the badge
   * about payments.
   */
  flag: keyof TrustBadges;
  image: PlatformImageName;
  lines: [string, string];
}

/**
 * The order is the order on the screen. `FreeBadges` takes the first two entries by position, so
 * RNG and ISO have to stay in front.
 */
const BADGES: Badge[] = [
  { flag: 'showRNG', image: 'trustRng', lines: ['RNG', 'Certified'] },
  { flag: 'showIso', image: 'trustIso', lines: ['ISO', 'Certified'] },
  { flag: 'showNoBot', image: 'trustSecure', lines: ['Safe & Secure', 'Payments'] },
  { flag: 'showInstantWithDraw', image: 'trustInstant', lines: ['Instant', 'Withdrawal'] },
];

/**
 * Applies only if `itemData` is left out. An object that is passed replaces it as a whole, so a
 * flag missing there hides its badge.
 */
const ALL_BADGES: TrustBadges = {
  showRNG: true,
  showIso: true,
  showNoBot: true,
  showInstantWithDraw: true,
};

interface Props {
  /**
   * `memo` compares this by reference, so a parent that builds a new object each time causes a new
   * render.
   */
  itemData?: TrustBadges;
  hasOpacity?: boolean;
}

/**
 * Row of badges such as "ISO Certified", at the bottom of the sign-in screens and of the list of
 * games.
 */
export const PromotionalBar = memo(function PromotionalBar({
  itemData = ALL_BADGES,
  hasOpacity = false,
}: Props) {
  const free = isFreeApp();
  const shown = BADGES.filter(({ flag }) => itemData[flag]);
  return (
    <View style={[styles.bar, hasOpacity && styles.dimmed]}>
      {free ? (
        <FreeBadges itemData={itemData} />
      ) : (
        shown.map((badge) => <PaidBadge key={badge.flag} {...badge} />)
      )}
    </View>
  );
});

function PaidBadge({ image, lines: [first, second] }: Badge) {
  return (
    <View style={styles.badge}>
      <Image source={platformImages[image]} style={styles.image} />
      <VXText weight={FONTS.semiBold} style={styles.text}>
        {first}
      </VXText>
      <VXText style={styles.text}>{second}</VXText>
    </View>
  );
}

/** The free app has no payments, so it shows only two badges, with a line between them. */
function FreeBadges({ itemData }: { itemData: TrustBadges }) {
  // `map` leaves null for a badge that is switched off, so positions stay fixed: without RNG,
  // `iso` is still the second entry. With `filter`, ISO would move into the place of `rng`. The
  // entries after the second are dropped.
  const [rng, iso] = BADGES.map(({ flag, image, lines }) =>
    itemData[flag] ? (
      <View key={flag} style={[styles.badge, styles.wideBadge]}>
        <Image source={platformImages[image]} style={styles.image} />
        <VXText weight={FONTS.semiBold} style={styles.text}>
          {lines.join(' ')}
        </VXText>
      </View>
    ) : null,
  );
  return (
    <>
      {rng}
      <View style={styles.separator} />
      {iso}
    </>
  );
}

/**
 * `wideBadge` overrides the width of `badge`, 120 instead of 80, because the free app joins both
 * lines into one, such as "RNG Certified".
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  dimmed: { opacity: 0.5 },
  badge: { width: normalize(80), alignItems: 'center' },
  wideBadge: { width: normalize(120) },
  image: { width: normalize(30), height: normalize(37), marginBottom: normalize(5) },
  text: {
    color: COLORS.white6,
    fontSize: normalize(10),
    lineHeight: normalize(12),
    // Without this space, Android cuts off the lower parts of letters.
    paddingBottom: 1,
    marginBottom: -1,
    textAlign: 'center',
  },
  separator: { width: 1, height: normalize(32), backgroundColor: COLORS.white6 },
});
