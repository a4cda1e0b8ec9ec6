/*
 * Shows the tiles of the entry's games under a title, first alone on the screen, then higher up to
 * make room for the rank panel, and at last moves them out over the top. The parent owns the
 * current step and passes it in; this component reports the end of the first step by a timer.
 * `layoutOf` computes both resting places, and two springs move the section between them.
 */
import type { LeagueGameResult } from '@app/store/slices/endGame';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { normalize, SCREEN_HEIGHT } from '@platform/core/screen';
import { useEffect } from 'react';
import { Animated, StyleSheet } from 'react-native';
import Reanimated, { ZoomIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSpring } from '../motion';
import { GameResultItem, TILE_HEIGHT } from './GameResultItem';
import { LineStarHeader } from './LineStarHeader';
import { INITIAL_HEIGHT } from './MiniLeaderboard';
import { type FinishStep, STEP } from './steps';

const DISPLAY_MS = 3000;
/**
 * Only used to compute the height; the real rows come from `flexWrap`. Three tiles of 105 with two
 * gaps of 6 take 327 before scaling, so a change of the tile width must keep this number true.
 */
const TILES_PER_ROW = 3;
const GAP = normalize(6);
const TITLE_HEIGHT = normalize(36);
const TITLE_MARGIN = normalize(20);
const MIN_TOP = normalize(16);

/** Returns the position of the games before and after the panel with the rank appears below them. */
function layoutOf(gameCount: number, panelTop: number) {
  const rows = Math.ceil(gameCount / TILES_PER_ROW);
  // For 4 games, before scaling by `normalize`: 2 rows, so 36 + 20 + 2 * (115 + 6) = 298.
  const height = TITLE_HEIGHT + TITLE_MARGIN + rows * (TILE_HEIGHT + GAP);
  // Moves the block up from its preferred top if it would pass the end of the space, but not above
  // `MIN_TOP`.
  const topIn = (space: number, preferred: number) =>
    Math.max(MIN_TOP, Math.min(preferred, space - height));
  const topAbovePanel = topIn(panelTop, normalize(80));
  // With a height of 298 and a panel at 300, the top is 16 and the scale (300 - 16) / 298, about
  // 0.95. Three games are 177 high, so they stay at 80 in full size.
  return {
    alone: { top: topIn(SCREEN_HEIGHT, normalize(280)), scale: 1 },
    // Shrinks the games if they are too many for the space above the panel.
    abovePanel: {
      top: topAbovePanel,
      scale: Math.min(1, (panelTop - topAbovePanel) / height),
    },
  };
}

interface Props {
  userGamePlayedInfo: readonly LeagueGameResult[];
  animStep: number;
  finishStep: FinishStep;
}

/** Shows the results of the entry's games, and marks the best one, which decides the rank. */
export function GameResult({ userGamePlayedInfo, animStep, finishStep }: Props) {
  // The 3 s start on mounting. A new `finishStep` function would restart them, so the parent has
  // to keep it stable.
  useEffect(() => {
    const timer = setTimeout(() => finishStep(STEP.GAMES), DISPLAY_MS);
    return () => clearTimeout(timer);
  }, [finishStep]);

  const isLeaving = animStep > STEP.RANK;
  const panelTop = SCREEN_HEIGHT - useSafeAreaInsets().top - INITIAL_HEIGHT;
  const { alone, abovePanel } = layoutOf(userGamePlayedInfo.length, panelTop);
  const { top, scale } = animStep === STEP.GAMES ? alone : abovePanel;
  const spring = { stiffness: isLeaving ? 60 : 40, mass: isLeaving ? 0.6 : 1 };
  // Above the panel the block is less than `panelTop` high, so moving it to `-panelTop` takes it
  // wholly off the screen.
  const translateY = useSpring(isLeaving ? -panelTop : top, spring);
  const animatedScale = useSpring(scale, spring);
  return (
    <Animated.View
      aria-hidden={isLeaving}
      style={[styles.section, { transform: [{ translateY }, { scale: animatedScale }] }]}
    >
      <Reanimated.View entering={ZoomIn.duration(300)}>
        <LineStarHeader>
          <Text fontSize={24} weight={600}>
            Your Games
          </Text>
        </LineStarHeader>
      </Reanimated.View>
      <Row gap={GAP} contentGravity="center" style={styles.games}>
        {userGamePlayedInfo.map((details, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the index identifies a game
          <GameResultItem key={index} resultDetails={details} index={index} />
        ))}
      </Row>
    </Animated.View>
  );
}

/**
 * Scaling from the top edge keeps the block at the computed top; from the centre, shrinking would
 * push it down.
 */
const styles = StyleSheet.create({
  section: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    paddingHorizontal: normalize(16),
    transformOrigin: 'top',
    pointerEvents: 'none',
  },
  games: { flexWrap: 'wrap', marginTop: TITLE_MARGIN },
});
