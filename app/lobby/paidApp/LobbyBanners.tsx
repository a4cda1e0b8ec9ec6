/*
 * Draws the banner above the battles in one of two forms, chosen by the player's balance. While
 * the balance is unknown nothing is drawn; a balance of 0 gives a carousel of the configured
 * advertisements, and any other gives a picture of the amount. The amount is built from one image
 * per character and scaled down as a whole when it is too long. One touchable surrounds both
 * forms, so a press anywhere on them opens the page of the paid app and is tracked with the form
 * that was showing.
 */
import { numberMap, paidAppImages } from '@app/assets/images';
import { trackInBothServices } from '@app/config/analytics';
import { useAppSelector } from '@app/store/rootStore';
import { CreditIcon } from '@app/ui/CreditIcon';
import { BackgroundImage, Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { MarqueeText } from '@app/ui/MarqueeText';
import { Glint } from '@app/ui/ShimmerView';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { roundTo2 } from '@platform/core/utils/format';
import { FlatListCarousel } from '@platform/promotions/banners/FlatListCarousel';
import { ButtonBackground } from '@platform/ui/ButtonBackground';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BANNER } from './bannerSize';
import { openPaidAppPage } from './openPaidApp';
import { upgradeConfig } from './upgradeConfig';

/** After this time, a balance that hasn't loaded counts as 0. */
const LOAD_TIMEOUT_MS = 3000;

/**
 * Returns undefined while the balance is loading, then the rounded balance, or 0 if the time runs
 * out first.
 */
function useBalance(): number | undefined {
  const balance = useAppSelector(({ profileStore }) =>
    profileStore.balanceFetched ? roundTo2(profileStore.totalBalance) : undefined,
  );
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    // The timer isn't stopped when the balance arrives, which does no harm because a loaded
    // balance takes precedence over `isLate`.
    const timer = setTimeout(() => setLate(true), LOAD_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, []);
  // A balance that loads after the timeout still replaces the assumed 0, so the carousel can give
  // way to the amount. With `??`, a loaded balance of 0 is kept as it is.
  return balance ?? (isLate ? 0 : undefined);
}

/**
 * Banner above the battles of the free build. Shows the player's balance, or advertisements if it
 * is 0.
 */
export default function LobbyBanners() {
  const balance = useBalance();
  // Without a carousel configuration the list is empty and the timer undefined, which leaves
  // automatic scrolling off.
  const { banners = [], autoScrollTimer, infoText } = upgradeConfig().adCarousel ?? {};
  // Drawing the carousel here would show advertisements for a moment to a player who has a
  // balance.
  if (balance === undefined) {
    return null;
  }
  const open = () => {
    openPaidAppPage();
    // Must use the same test as the drawing below, or the tracked form would differ from the one
    // pressed.
    const details = { bannerType: balance === 0 ? 'carousel' : 'single' };
    trackInBothServices('FREE_LOBBY_BANNER_AD_PRESS', details);
  };
  // The carousel scrolls by itself if a non-zero timer is set and there are at least two banners.
  // The marquee line lies outside the touchable, so pressing it doesn't open the page.
  return (
    <View style={styles.banner}>
      <TouchableView accessibilityLabel="Upgrade Now" activeOpacity={0.8} onPress={open}>
        {balance === 0 ? (
          <FlatListCarousel
            autoScrollTimer={autoScrollTimer ?? 0}
            isAutoScroll={Boolean(autoScrollTimer) && banners.length > 1}
            lessMarketingData={banners}
            renderItem={({ item }) => (
              <Image height={BANNER.height} source={{ uri: item }} width={BANNER.width} />
            )}
            showDash
            width={BANNER.width}
          />
        ) : (
          <BalanceBanner balance={balance} />
        )}
        <Text fontSize={10} style={styles.ad} weight="bold">
          Ad
        </Text>
      </TouchableView>
      <MarqueeText style={styles.line} text={infoText} textColor={COLORS.White} textSize={12} />
    </View>
  );
}

/** Widths in design units. The digits, the gap and the coin have to fit into `INNER_WIDTH`. */
const INNER_WIDTH = 244;
/**
 * The coin and its gap shrink by the same factor as the digits, so the proportions hold at any
 * length.
 */
const COIN_SIZE = 45;
const COIN_GAP = 6;

/**
 * Draws the amount in its frame. "Upgrade Now" has no press handler of its own, since the
 * touchable around the whole banner takes the press.
 */
function BalanceBanner({ balance }: { balance: number }) {
  const digits = [...String(balance)].map(digitImageOf);
  // The sum starts at 51 for the gap and the coin. For 1234.56 the characters add 226, which makes
  // 277, so everything is scaled by 244 / 277, about 0.88. For 3.5 the total is 141, and the cap
  // of 1 keeps the digits from growing.
  const length = digits.reduce((sum, { width }) => sum + width, COIN_GAP + COIN_SIZE);
  // Shrinks a large balance, so that it stays inside its frame.
  const fitted = (size: number) => normalize(size * Math.min(1, INNER_WIDTH / length));
  // The digits are pictures, so the label gives the amount as text to screen readers; the test
  // finds the pictures by it too.
  return (
    <BackgroundImage source={paidAppImages.banner_bg} style={styles.balance}>
      <Image height={normalize(27)} source={paidAppImages.you_have_text} width={normalize(107)} />
      <View accessibilityLabel={String(balance)} style={styles.value}>
        <View style={styles.frame}>
          <Image
            height={normalize(102)}
            source={paidAppImages.current_dc_balance_banner}
            width={normalize(270)}
          />
        </View>
        <Row gravity="flex-end" style={styles.digits}>
          {digits.map(({ source, width, height }, index) => (
            <Image
              // biome-ignore lint/suspicious/noArrayIndexKey: a place of the number.
              key={index}
              height={fitted(height)}
              source={source}
              width={fitted(width)}
            />
          ))}
        </Row>
        <CreditIcon
          height={fitted(COIN_SIZE)}
          style={{ marginLeft: fitted(COIN_GAP) }}
          width={fitted(COIN_SIZE)}
        />
        <View style={styles.label}>
          <Image
            height={normalize(20)}
            source={paidAppImages.expiring_label}
            width={normalize(104)}
          />
        </View>
      </View>
      <Text fontSize={15} textAlign="center">
        {'Use karo, khelo aur '}
        <Text fontSize={15} weight="bold">
          jeeto real cash
        </Text>
      </Text>
      <View style={styles.button}>
        <ButtonBackground buttonStyle={styles.button} colors={[PALETTE.act, PALETTE.actDark]} />
        <Text fontSize={12} weight="medium">
          Upgrade Now
        </Text>
        <Glint />
      </View>
      <View style={[styles.time, styles.left]}>
        <Image height={normalize(46)} source={paidAppImages.trans_time} width={normalize(33)} />
      </View>
      <View style={[styles.time, styles.right]}>
        <Image height={normalize(46)} source={paidAppImages.trans_time} width={normalize(33)} />
      </View>
    </BackgroundImage>
  );
}

/** Returns the image of a digit or of the decimal point, with its size in design units. */
function digitImageOf(character: string) {
  // Expects the plain form of a number, digits and a point, without separators for thousands.
  const source = numberMap[character];
  if (character === '.') {
    return { source, width: 14, height: 14 };
  }
  // The widths feed the fitting sum, so they must match the images: "10" counts as 22 + 38 = 60.
  return { source, width: character === '1' ? 22 : 38, height: character === '0' ? 39 : 38 };
}

/**
 * `balance` and `line` together are as high as the place that `LobbyAd` reserves, so a change to
 * one needs the other. `frame` is absolute and takes no room, which lets the digits lie centred on
 * top of it.
 */
const styles = StyleSheet.create({
  banner: { flex: 1, backgroundColor: COLORS.Purple },
  line: { height: BANNER.line, marginHorizontal: normalize(8), paddingBottom: normalize(2) },
  balance: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(6),
    height: BANNER.height,
  },
  value: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: normalize(270),
    height: normalize(102),
  },
  frame: { position: 'absolute' },
  digits: { marginBottom: normalize(6) },
  label: { position: 'absolute', top: normalize(82) },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: normalize(160),
    height: normalize(36),
    marginTop: normalize(4),
    borderRadius: normalize(6),
    boxShadow: [{ offsetX: 2, offsetY: 3, color: COLORS.Black }],
    overflow: 'hidden',
  },
  ad: { position: 'absolute', top: normalize(8), left: normalize(10) },
  time: { position: 'absolute', bottom: normalize(6) },
  left: { left: normalize(18) },
  right: { right: normalize(18) },
});
