/*
 * Draws a sample battle whose fee is struck out and replaced by the player's credits, and opens
 * the paid app's page when pressed. Gaining focus starts a timer, which makes the card visible,
 * sends the analytics events and sets off three animations in a row. These run on shared values
 * that the animated styles read, and losing focus puts them back to zero for the next time.
 * Whether anything is drawn depends on the build, the credits and the config as well as on the
 * timer.
 */
import { lottieUrl } from '@app/assets/animations';
import { lobbyImages } from '@app/assets/images';
import { BattlePrizeItem } from '@app/battles/cards/BattlePrizeItem';
import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { IS_FREE_APP } from '@app/config/environment';
import { BATTLE_REWARD_TYPE } from '@app/protocol/lobby/vocabulary';
import { useAppSelector } from '@app/store/rootStore';
import { GradientRow } from '@app/ui/frames';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { Column, Row } from '@app/ui/layout';
import { ShimmerView } from '@app/ui/ShimmerView';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { withTiming } from '@platform/ui/withTiming';
import { useFocusEffect } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay } from 'react-native-reanimated';
import { CleverTapEvents, MixpanelEvents } from '../events';
import { openProAppPage } from './toProApp';
import { upgradeConfig } from './upgradeConfig';

/**
 * The sample's fee in rupees. It is also the most credits that the card offers to use, and the
 * balance from which the battle is called free.
 */
const FEE = 5;
const PRIZE = 8.5;
const FAST_GAME = 300;
const DELAY = 1000;
/** Milliseconds of the three steps, one after the other. */
const STEPS = { strike: 800, widen: 200, appear: 500 };

interface Props {
  large?: boolean;
  /** Comes a second after the screen around it. */
  delayedView?: boolean;
  /**
   * Only passed on to the analytics events. As a dependency of the focus effect, a new value also
   * starts the animation over.
   */
  route?: string;
}

/** A sample battle of the paid app, in which credits take the place of the fee. */
export function PromoCard({ large = false, delayedView = false, route }: Props) {
  // A balance that isn't known counts as 0, which hides the card.
  const credits = useAppSelector(({ profileStore }) => profileStore.discountCreditBalance ?? 0);
  // Without a delay the card is there from the first render, before the timer has fired. Losing
  // focus doesn't hide it again; only the animation starts over.
  const [isVisible, setVisible] = useState(!delayedView);
  // The width of the line through the fee, then the width and the opacity of the credits. At 0
  // none of them can be seen.
  const strike = useSharedValue(0);
  const width = useSharedValue(0);
  const opacity = useSharedValue(0);

  useFocusEffect(
    useCallback(() => {
      const start = () => {
        setVisible(true);
        mixpanelEvent(MixpanelEvents.MPF_FREE_IM_PROMO_SHOWN, { route });
        cleverTapEvent(CleverTapEvents.CT_FREE_IM_PROMO_SHOWN, { route });
        // Counted from here, the line grows from 0 to 800 ms, the space for the credits opens from
        // 800 to 1000, and the credits fade in from 1000 to 1500. With `delayedView` the whole
        // ends 2500 ms after focus.
        strike.set(withTiming(normalize(24), { duration: STEPS.strike }));
        // The credits widen while their opacity is still 0. The row is centred, so the fee first
        // glides to the left and the credits then appear in the space it has made.
        width.set(withDelay(STEPS.strike, withTiming(normalize(70), { duration: STEPS.widen })));
        opacity.set(
          withDelay(STEPS.strike + STEPS.widen, withTiming(1, { duration: STEPS.appear })),
        );
      };
      // A timer is used even for a delay of 0, so the cleanup has one thing to cancel in both
      // cases.
      const timer = setTimeout(start, delayedView ? DELAY : 0);
      return () => {
        // If the player leaves before the delay is over, the card doesn't start and no events are
        // sent.
        clearTimeout(timer);
        // Setting a plain value also stops an animation that is still running on it. Without this
        // the next focus would begin with the fee already struck out.
        for (const value of [strike, width, opacity]) {
          value.set(0);
        }
      };
    }, [delayedView, route, strike, width, opacity]),
  );
  const strikeStyle = useAnimatedStyle(() => ({ width: strike.get() }));
  const creditStyle = useAnimatedStyle(() => ({ width: width.get(), opacity: opacity.get() }));

  // Has to stay below the hooks, since React needs the same hooks in each render. A config without
  // `imPromoCard` hides the card too.
  if (!(IS_FREE_APP && credits > 0 && isVisible && upgradeConfig().imPromoCard?.shouldShow)) {
    return null;
  }
  // The events go out before the page opens, because that may take the player out of this app.
  const open = () => {
    mixpanelEvent(MixpanelEvents.MPF_FREE_IM_PROMO_CLICKED, { route });
    cleverTapEvent(CleverTapEvents.CT_FREE_IM_PROMO_CLICKED, { route });
    openProAppPage();
  };
  // With 3 credits the card says "Use 3" and leaves out the line about free play; with 12 it says
  // "Use 5" and shows that line, because the fee is covered.
  return (
    <TouchableView
      accessibilityLabel="Move to Pro app now"
      activeOpacity={0.9}
      onPress={open}
      style={styles.card}
    >
      <Text fontSize={12}>AD</Text>
      <Column gravity="center" style={styles.head}>
        <LottieView
          loop={false}
          source={lottieUrl.dcLogo}
          style={{ width: normalize(90), height: normalize(90) }}
        />
        <Text fontSize={large ? 20 : 12} weight="bold">
          Claim & win
        </Text>
        <Text color={COLORS.Yellow2} fontSize={large ? 32 : 20} weight="bold">
          Real Cash
        </Text>
        <Text color={COLORS.White8} fontSize={large ? 16 : 12} textAlign="center">
          Play this game on our pro app with DC
        </Text>
      </Column>
      <View style={styles.battle}>
        <GradientRow
          colors={['#511C8B', '#2D0E50']}
          end={{ x: 1, y: 0 }}
          start={{ x: 0, y: 0 }}
          style={styles.strip}
        >
          <Text fontSize={12} weight="bold">
            2 Player • 1 Winner
          </Text>
          <Image
            height={normalize(16)}
            source={lobbyImages.instantMatchLine}
            width={normalize(80)}
          />
        </GradientRow>
        <GradientRow
          colors={['#720CAE', '#48306C']}
          end={{ x: 1, y: 0 }}
          start={{ x: 0, y: 0 }}
          style={styles.body}
        >
          <BattlePrizeItem
            gameID={FAST_GAME}
            handleExpand={() => {}}
            isInfoExpanded={false}
            prizePool={PRIZE}
            prizeType={BATTLE_REWARD_TYPE.CASH}
            textColor={COLORS.White}
            winnerCount={1}
          />
          <Column gravity="center" style={styles.play}>
            <Row gap={normalize(4)} style={styles.pill}>
              <View style={styles.fee}>
                <Text fontSize={14} style={styles.faint}>
                  {`₹${FEE}`}
                </Text>
                <Animated.View style={[styles.strike, strikeStyle]} />
              </View>
              <Animated.View style={[styles.credits, creditStyle]}>
                <Text color="dark" fontSize={12} numberOfLines={1} weight="medium">
                  {`Use ${Math.min(credits, FEE)}`}
                </Text>
                <Image height={normalize(16)} source={lobbyImages.dcIcon} width={normalize(16)} />
              </Animated.View>
            </Row>
            {credits >= FEE && (
              <Text fontSize={10} weight="bold">
                Play for FREE
              </Text>
            )}
          </Column>
        </GradientRow>
        <LinearGradient colors={['#01C981', '#009C4D']} style={styles.bar}>
          <Text fontSize={16} weight="medium">
            Move to Pro app now
          </Text>
          <ShimmerView
            color="transparent"
            containerStyle={styles.glint}
            height="100%"
            width="100%"
          />
        </LinearGradient>
      </View>
      <View style={styles.ribbon}>
        <Text color="dark" fontSize={10} weight="semibold">
          Play in Pro app
        </Text>
      </View>
      <View style={styles.confetti}>
        <LottieView
          loop
          source={lottieUrl.endGameScreen_confetti}
          speed={0.7}
          style={styles.confettiPlayer}
        />
      </View>
    </TouchableView>
  );
}

const GOLD = '#F8D149';
/**
 * The ribbon is positioned absolutely and takes its place from this height, so both move together
 * when it changes.
 */
const HEAD = normalize(178);

/**
 * The animations above depend on sizes here: the line ends at 24, the width of `fee`. In the pill,
 * 24 for the fee, a gap of 4 and 70 for the credits make 98, which fits into the 114 that a width
 * of 126 leaves after 6 of padding on either side. `glint` and `confetti` lie over other content
 * and ignore touches, so presses still reach the card.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: normalize(2) },
  head: { height: HEAD },
  battle: {
    borderWidth: 1,
    borderColor: GOLD,
    borderRadius: normalize(10),
    overflow: 'hidden',
  },
  ribbon: {
    position: 'absolute',
    top: HEAD + normalize(4),
    alignSelf: 'center',
    paddingHorizontal: normalize(12),
    paddingVertical: normalize(3),
    borderWidth: 2,
    borderColor: '#170C29',
    borderRadius: normalize(12),
    backgroundColor: GOLD,
  },
  strip: { height: normalize(36), paddingHorizontal: normalize(12) },
  body: { paddingHorizontal: normalize(12), paddingVertical: normalize(10) },
  play: { width: normalize(126), gap: normalize(4) },
  pill: {
    alignSelf: 'stretch',
    justifyContent: 'center',
    height: normalize(36),
    paddingHorizontal: normalize(6),
    borderRadius: normalize(18),
    backgroundColor: '#007A3D',
  },
  fee: {
    alignItems: 'center',
    justifyContent: 'center',
    width: normalize(24),
    height: normalize(24),
  },
  faint: { opacity: 0.8 },
  strike: { position: 'absolute', left: 0, height: 1, backgroundColor: COLORS.White },
  credits: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(3),
    height: normalize(28),
    borderRadius: normalize(14),
    backgroundColor: COLORS.White,
    overflow: 'hidden',
  },
  bar: { alignItems: 'center', justifyContent: 'center', height: normalize(48) },
  glint: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  confetti: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  confettiPlayer: { width: SCREEN_WIDTH, height: SCREEN_WIDTH - normalize(126) },
});
