import type { LeagueGameResult } from '@app/store/slices/endGame';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { normalize, SCREEN_HEIGHT } from '@platform/core/screen';
import { useEffect } from 'react';
import { Animated, StyleSheet } from 'react-native';
import Reanimated, { ZoomIn } from 'react-native-reanimated';
import { useSpring } from '../motion';
import { GameResultItem } from './GameResultItem';
import { LineStarHeader } from './LineStarHeader';
import { type FinishStep, STEP } from './steps';

const DISPLAY_MS = 3000;

interface Props {
  userGamePlayedInfo: readonly LeagueGameResult[];
  animStep: number;
  finishStep: FinishStep;
}

/** Shows the results of the entry's games, and marks the best one, which decides the rank. */
export function GameResult({ userGamePlayedInfo, animStep, finishStep }: Props) {
  useEffect(() => {
    const timer = setTimeout(() => finishStep(STEP.GAMES), DISPLAY_MS);
    return () => clearTimeout(timer);
  }, [finishStep]);

  const isLeaving = animStep > STEP.RANK;
  const translateY = useSpring(
    isLeaving ? -SCREEN_HEIGHT / 2 : normalize(animStep === STEP.GAMES ? 280 : 80),
    { stiffness: isLeaving ? 60 : 40, mass: isLeaving ? 0.6 : 1 },
  );
  return (
    <Animated.View
      aria-hidden={isLeaving}
      style={[styles.section, { transform: [{ translateY }] }]}
    >
      <Reanimated.View entering={ZoomIn.duration(300)}>
        <LineStarHeader>
          <Text fontSize={24} weight={600}>
            Your Games
          </Text>
        </LineStarHeader>
      </Reanimated.View>
      <Row gap={normalize(6)} contentGravity="center" style={styles.games}>
        {userGamePlayedInfo.map((details, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the index identifies a game
          <GameResultItem key={index} resultDetails={details} index={index} />
        ))}
      </Row>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  section: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    paddingHorizontal: normalize(16),
    pointerEvents: 'none',
  },
  games: { flexWrap: 'wrap', marginTop: normalize(20) },
});
