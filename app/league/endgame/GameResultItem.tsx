/*
 * Draws one game of the entry as a tile that zooms in after the tiles before it. A penalty dims
 * the tile and adds a sign; the best game gets a coloured background, larger text and a ribbon
 * with a sound. All of these are timed from the tile's index, so the effects of the best game
 * start just as its own tile has finished zooming.
 */
import bestScore from '@app/assets/animations/bestScore.json';
import { leaderboardImages } from '@app/assets/images';
import { SoundController, SoundType } from '@app/assets/SoundController';
import { USER_GAME_RESULT_TYPE } from '@app/protocol/lobby/vocabulary';
import type { LeagueGameResult } from '@app/store/slices/endGame';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import Reanimated, { ZoomIn } from 'react-native-reanimated';

const ZOOM_MS = 300;
/**
 * The tile has this fixed height whatever its text, because `GameResult` computes its layout from
 * it before anything is measured.
 */
export const TILE_HEIGHT = normalize(115);

interface Props {
  resultDetails: LeagueGameResult;
  /** Position from 0. Each game appears a moment after the previous one. */
  index: number;
}

/**
 * Inside this component `bestScore` is the flag of the game and hides the imported animation of
 * the same name. `BestRibbon` below uses the import.
 */
export function GameResultItem({ resultDetails: { type, text, bestScore }, index }: Props) {
  const isPenalty = type === USER_GAME_RESULT_TYPE.PENALTY;
  // For index 2 the tile zooms from 600 to 900 ms, and a best game's background and ribbon start
  // at (2 + 1) * 300 = 900 ms. A penalty sign waits 2 * 400 = 800 ms, so it lags further behind
  // its tile the later the game is.
  return (
    <Reanimated.View entering={ZoomIn.duration(ZOOM_MS).delay(index * ZOOM_MS)}>
      <View style={[styles.tile, isPenalty && styles.penaltyTile]}>
        <LinearGradient
          colors={[PALETTE.panelLight, PALETTE.panel]}
          style={StyleSheet.absoluteFill}
        />
        {bestScore && <BestGameBackground delay={(index + 1) * ZOOM_MS} />}
        <Text fontSize={14} weight="bold">{`Game ${index + 1}`}</Text>
        <Text
          fontSize={bestScore ? 20 : 16}
          weight={bestScore ? 'bold' : 'regular'}
          color={bestScore ? COLORS.Yellow3 : COLORS.White}
          textAlign="center"
          numberOfLines={1}
        >
          {text}
        </Text>
      </View>
      {isPenalty && (
        <Reanimated.View
          entering={ZoomIn.duration(ZOOM_MS).delay(index * 400)}
          style={[styles.sign, styles.penalty]}
        >
          <Image source={leaderboardImages.penalty} width={normalize(50)} height={normalize(35)} />
        </Reanimated.View>
      )}
      {bestScore && <BestRibbon delay={(index + 1) * ZOOM_MS} />}
    </Reanimated.View>
  );
}

function BestGameBackground({ delay }: { delay: number }) {
  // The ref keeps the same animated value between renders; a fresh one would set the background
  // back to transparent.
  const opacity = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const easing = Easing.inOut(Easing.exp);
    const timing = { toValue: 1, duration: 1000, delay, easing, useNativeDriver: true };
    const fade = Animated.timing(opacity, timing);
    fade.start();
    // Stops a fade that is still waiting or running when the tile goes away or its delay changes.
    return () => fade.stop();
  }, [opacity, delay]);
  return <Animated.View style={[StyleSheet.absoluteFill, styles.best, { opacity }]} />;
}

function BestRibbon({ delay }: { delay: number }) {
  // The animation isn't mounted until the delay is over. `autoPlay` starts on mounting, so this is
  // what makes the ribbon and its sound begin together.
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => {
      setShown(true);
      SoundController.getInstance().playSound(SoundType.BEST_SCORE_SHOW);
    }, delay);
    // Leaving the screen before the delay is over also cancels the sound.
    return () => clearTimeout(timer);
  }, [delay]);
  return (
    isShown && (
      <View style={[styles.sign, styles.ribbon]}>
        <LottieView source={bestScore} autoPlay loop={false} style={styles.ribbonPicture} />
      </View>
    )
  );
}

/**
 * The tile clips its gradient and background to the rounded corners. The signs have to stick out
 * of it, so they are siblings of the tile and not its children, which also keeps the penalty sign
 * at full opacity on a dimmed tile.
 */
const styles = StyleSheet.create({
  tile: {
    width: normalize(105),
    height: TILE_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(8),
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: normalize(12),
    borderColor: PALETTE.line,
  },
  penaltyTile: { opacity: 0.5 },
  best: { backgroundColor: PALETTE.brand },
  // Overlaps the edge of the tile. The image in it can be wider than the tile.
  sign: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  penalty: { top: -normalize(18) },
  ribbon: { bottom: -normalize(5) },
  ribbonPicture: { width: normalize(200), height: normalize(32) },
});
