/*
 * Draws a made-up battle whose fee is struck out and replaced by the player's credits. Three
 * shared values drive the animation: the length of the strike, the width of the credit label and
 * its opacity. They run in turn when `isPlaying` becomes true and return to 0 when it ends, so the
 * sequence can be played again. The component handles no presses; even the bar that looks like a
 * button leaves them to the card around it.
 */
import { lobbyImages } from '@app/assets/images';
import { BattlePrizeItem } from '@app/battles/cards/BattlePrizeItem';
import { BATTLE_REWARD_TYPE } from '@app/protocol/lobby/vocabulary';
import { CreditIcon } from '@app/ui/CreditIcon';
import { GradientRow } from '@app/ui/frames';
import { Image } from '@app/ui/Image';
import { Column, Row } from '@app/ui/layout';
import { Glint } from '@app/ui/ShimmerView';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { roundTo2 } from '@platform/core/utils/format';
import { withTiming } from '@platform/ui/withTiming';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay } from 'react-native-reanimated';

/**
 * The fee is both the price shown and the limit of the credits used; the prize is just displayed.
 */
const FEE = 5;
const PRIZE = 8.5;
const FAST_GAME = 300;
/** Durations of the three steps of the animation, in milliseconds. They run one after the other. */
const STEP_MS = { strike: 800, widen: 200, appear: 500 };

/**
 * Example of a battle in the paid app. Its animation strikes out the fee and replaces it with
 * credits.
 */
export function SampleBattle({ credits, isPlaying }: { credits: number; isPlaying: boolean }) {
  // At 0 each, the fee is shown without a strike and the credit label is invisible and takes up no
  // width.
  const strike = useSharedValue(0);
  const width = useSharedValue(0);
  const opacity = useSharedValue(0);
  useEffect(() => {
    // Nothing has been started in this case, so there is nothing to clean up.
    if (!isPlaying) {
      return;
    }
    // All three animations are started at once and kept in turn by their delays: the strike runs
    // from 0 to 800 ms, the widening from 800 to 1000 and the fading in from 1000 to 1500. A
    // changed duration moves the later steps along with it.
    strike.set(withTiming(normalize(24), { duration: STEP_MS.strike }));
    width.set(withDelay(STEP_MS.strike, withTiming(normalize(70), { duration: STEP_MS.widen })));
    opacity.set(
      withDelay(STEP_MS.strike + STEP_MS.widen, withTiming(1, { duration: STEP_MS.appear })),
    );
    // Runs when playing stops and on unmounting. Setting a plain value also cancels an animation
    // that is still running or waiting for its delay.
    return () => {
      for (const value of [strike, width, opacity]) {
        value.set(0);
      }
    };
  }, [isPlaying, strike, width, opacity]);
  const strikeStyle = useAnimatedStyle(() => ({ width: strike.get() }));
  // The width opens before the opacity rises, so the fee has moved aside by the time the credits
  // can be seen.
  const creditStyle = useAnimatedStyle(() => ({ width: width.get(), opacity: opacity.get() }));
  // The credits used are capped at the fee. With 12 credits the label says "Use 5" and "Play for
  // FREE" appears below; with 3 it says "Use 3" and that line is left out. `handleExpand` does
  // nothing, as the sample has no details to unfold.
  return (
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
        <Image height={normalize(16)} source={lobbyImages.instantMatchLine} width={normalize(80)} />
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
                {`Use ${roundTo2(Math.min(credits, FEE))}`}
              </Text>
              <CreditIcon height={normalize(16)} width={normalize(16)} />
            </Animated.View>
          </Row>
          {credits >= FEE && (
            <Text fontSize={10} weight="bold">
              Play for FREE
            </Text>
          )}
        </Column>
      </GradientRow>
      <LinearGradient colors={[PALETTE.act, PALETTE.actDark]} style={styles.bar}>
        <Text fontSize={16} weight="medium">
          Move to Pro app now
        </Text>
        <Glint />
      </LinearGradient>
    </View>
  );
}

/**
 * The strike's final length equals the width of `fee`, 24 units, so both must change together. The
 * pill has 126 - 2 * 6 = 114 units inside, enough for the fee, the gap and the widened label: 24 +
 * 4 + 70 = 98. `credits` hides its overflow, so its text doesn't spill out while the label is
 * narrow.
 */
const styles = StyleSheet.create({
  battle: {
    borderWidth: 1,
    borderColor: PALETTE.gold,
    borderRadius: normalize(10),
    overflow: 'hidden',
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
});
