/*
 * Shows a pressable card for the paid app while its screen has the focus, with the sample battle
 * as its moving part. Gaining the focus starts a timer, which makes the card visible, starts the
 * sample's animation and tracks the showing; losing the focus cancels the timer and stops the
 * animation. Nothing is drawn outside the free build, without discount credits, or when the
 * configuration turns the card off. A press anywhere on the card is tracked and opens the page of
 * the paid app.
 */
import dcLogo from '@app/assets/animations/dcLogo.json';
import endGameScreenConfetti from '@app/assets/animations/endGameScreen_confetti.json';
import { endGameImports } from '@app/assets/images';
import { trackInBothServices } from '@app/config/analytics';
import { IS_FREE_APP } from '@app/config/environment';
import { useAppSelector } from '@app/store/rootStore';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { Column } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openPaidAppPage } from './openPaidApp';
import { SampleBattle } from './SampleBattle';
import { upgradeConfig } from './upgradeConfig';

const DELAY_MS = 1000;

interface Props {
  /**
   * Enlarges the three lines of text at the head; the sample battle keeps its size.
   */
  large?: boolean;
  /** If true, the card appears one second after the screen. */
  delayedView?: boolean;
  /**
   * Goes along with both tracking events and has no effect on the drawing.
   */
  route?: string;
}

/** Advertises the paid app with a sample battle in which credits pay the fee. */
export function PromoCard({ large = false, delayedView = false, route }: Props) {
  const credits = useAppSelector(({ profileStore }) => profileStore.discountCreditBalance ?? 0);
  // Once true, this stays true, so the delay hides the card before its first showing but not when
  // the player returns to the screen.
  const [isVisible, setVisible] = useState(!delayedView);
  const [isPlaying, setPlaying] = useState(false);

  // The callback has to be memoised: `useFocusEffect` runs again whenever it changes, and since
  // `start` sets state, a new function at each render would keep restarting the timer and the
  // animation.
  useFocusEffect(
    useCallback(() => {
      const start = () => {
        setVisible(true);
        setPlaying(true);
        trackInBothServices('FREE_IM_PROMO_SHOWN', { route });
      };
      // Without a delay the start still goes through a timer, so one cleanup serves both cases.
      const timer = setTimeout(start, delayedView ? DELAY_MS : 0);
      return () => {
        clearTimeout(timer);
        // Going back to false resets the sample battle, which lets its animation play from the
        // beginning at the next focus.
        setPlaying(false);
      };
    }, [delayedView, route]),
  );

  // This return has to stay below the hooks, which must run in the same order at each render.
  if (!(IS_FREE_APP && credits > 0 && isVisible && upgradeConfig().imPromoCard?.shouldShow)) {
    return null;
  }
  const open = () => {
    trackInBothServices('FREE_IM_PROMO_CLICKED', { route });
    openPaidAppPage();
  };
  return (
    <TouchableView
      accessibilityLabel="Move to Pro app now"
      activeOpacity={0.9}
      onPress={open}
      style={styles.card}
    >
      <View style={styles.backdrop}>
        <Image source={endGameImports.maskGroup} {...RAYS} style={styles.rays} />
      </View>
      <Text fontSize={12} style={styles.ad}>
        AD
      </Text>
      <Column gravity="center" style={styles.head}>
        <LottieView
          loop={false}
          source={dcLogo}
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
      <SampleBattle credits={credits} isPlaying={isPlaying} />
      <View style={styles.ribbon}>
        <Text color="dark" fontSize={10} weight="semibold">
          Play in Pro app
        </Text>
      </View>
      <View style={styles.confetti}>
        <LottieView loop source={endGameScreenConfetti} speed={0.7} style={styles.confettiPlayer} />
      </View>
    </TouchableView>
  );
}

/**
 * Shared by the backdrop, the head and the position of the ribbon. The ribbon starts 14 units
 * above the end of the head and so overlaps the edge of the sample battle.
 */
const HEAD = normalize(178);
/** Distance from the card to the edge of the screen. */
const INSET = normalize(16);
/**
 * The picture is 1.8 times as wide as it is high. On a screen 360 wide it is 200 high, so its top
 * lies 100 above the centre of the coin.
 */
const RAYS = { width: SCREEN_WIDTH, height: SCREEN_WIDTH / 1.8 };
/** Vertical centre of the coin, where the rays start. */
const COIN_CENTRE = normalize(56);

/**
 * Reaching the screen's edges relies on the card being 16 units away from them: its own margin of
 * 2 plus the 14 of `EndGamePromo`. The confetti is drawn over the card and takes no touches
 * itself.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: normalize(2) },
  // Extends beyond the card to both edges of the screen.
  backdrop: {
    position: 'absolute',
    top: 0,
    left: -INSET,
    right: -INSET,
    height: HEAD,
    overflow: 'hidden',
  },
  rays: { position: 'absolute', top: COIN_CENTRE - RAYS.height / 2 },
  ad: { position: 'absolute', opacity: 0.7 },
  head: { height: HEAD },
  ribbon: {
    position: 'absolute',
    top: HEAD - normalize(14),
    alignSelf: 'center',
    paddingHorizontal: normalize(12),
    paddingVertical: normalize(3),
    borderWidth: 2,
    borderColor: PALETTE.background,
    borderRadius: normalize(12),
    backgroundColor: PALETTE.gold,
  },
  confetti: { position: 'absolute', left: -INSET, pointerEvents: 'none' },
  confettiPlayer: { width: SCREEN_WIDTH, height: SCREEN_WIDTH - normalize(126) },
});
