/*
 * Plays a short sequence over the board: first the headline for the result, then the bonus points
 * or the penalty, and last the flight of the number. Two chained timers move it from step to step,
 * and a shared value from 0 to 1 drives the flight. The score is changed only after the flight has
 * finished, so the number seems to land on the card. Unmounting stops the sequence at whatever
 * stage it has reached.
 */
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { Text, type TextProps } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { withTiming } from '@platform/ui/withTiming';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { WINNER_LOOSER_TEXTS } from '../resultLook';
import { AnimationStep, ResultTextStep } from './AnimationStep';
import { updateHomePlayerScore } from './updateHomePlayerScore';

const { WIN, TIE, CANCELLED } = BATTLE_RESULT_TYPE;

/** Durations of the steps: the result alone, the points, and their flight to the profile card. */
const HEADLINE_MS = 1000;
const POINTS_MS = 1500;
/**
 * With these values the points appear after 1000 ms, start to fly after 2500 ms and are added
 * after about 3100 ms.
 */
const FLIGHT_MS = 600;

interface Props {
  resultType: number;
  bonusPoints: number;
}

/** Shows the result, then extra points or a penalty, which fly to the player's profile card. */
export function GameResultText({ resultType, bonusPoints }: Props) {
  const [step, setStep] = useState<ResultTextStep>(ResultTextStep.FIRST);
  const flight = useSharedValue(0);

  useEffect(() => {
    // Without points no timer starts, so the headline stays and the score is left alone.
    if (bonusPoints === 0) {
      return;
    }
    // The variable holds whichever timer is pending. The second timer replaces the first one in
    // it, so the cleanup can cancel either.
    let timer = setTimeout(handleBonusPoints, HEADLINE_MS);
    let isMounted = true;
    function handleBonusPoints() {
      setStep(ResultTextStep.SECOND);
      timer = setTimeout(startPointsMovement, POINTS_MS);
    }
    function startPointsMovement() {
      flight.set(
        withTiming(1, { duration: FLIGHT_MS, easing: Easing.linear }, (finished) => {
          // An animation that was cancelled reports false, and then no points are added. The score
          // update belongs to the JavaScript thread, so it is scheduled there.
          if (finished) {
            scheduleOnRN(addPoints);
          }
        }),
      );
    }
    // If the component is gone, the next game may have started. It must not get these points.
    function addPoints() {
      // The check is passed as a function, so that it reads the flag when it is called and not its
      // value at this moment.
      updateHomePlayerScore(bonusPoints, () => isMounted);
    }
    // Clearing the timer stops a step that has not begun. The flag covers a flight that is already
    // running, which the timer can no longer stop.
    return () => {
      isMounted = false;
      clearTimeout(timer);
    };
  }, [bonusPoints, flight]);

  const { CellWidth, GameBoardTop, GameBoardMargin } = gameTableVariables;
  // The number drops evenly, but swings left only near the end. Halfway it is 1.5 cells down and 4
  // / 32 = 0.125 cells to the left, and at the end 3 cells down and 4 to the left. The power is
  // never quite zero, so progress 0 is handled apart to keep the resting number exactly in place.
  const flying = useAnimatedStyle(() => {
    const progress = flight.get();
    return {
      opacity: interpolate(progress, [0, 0.9, 1], [1, 0.9, 0]),
      transform: [
        { translateX: progress === 0 ? 0 : -4 * CellWidth * 2 ** (10 * (progress - 1)) },
        { translateY: 3 * CellWidth * progress },
        { scale: interpolate(progress, [0, 1], [1, 0.7]) },
      ],
    };
  });

  const [firstLine, secondLine] = headlineFor(resultType);
  const isGain = bonusPoints > 0;
  // Gives an element only for the current step and a text that is not empty. So a cancelled game
  // has no second line.
  const line = (text: string, textStep: ResultTextStep, textProps: TextProps) =>
    step === textStep && text ? (
      <AnimationStep key={textStep} gameResultTextAnimStep={textStep}>
        <Text weight="bold" textAlign="center" {...textProps}>
          {text}
        </Text>
      </AnimationStep>
    ) : null;
  return (
    <View style={[styles.layer, { top: GameBoardTop + GameBoardMargin + 4 * CellWidth }]}>
      <View style={styles.box}>
        {line(firstLine, ResultTextStep.FIRST, { fontSize: 32, color: COLORS.Yellow3 })}
        {line(isGain ? 'Winning reward points' : 'Game leave penalty', ResultTextStep.SECOND, {
          fontSize: 24,
          color: isGain ? COLORS.Yellow3 : COLORS.White,
        })}
      </View>
      <Animated.View style={[styles.box, flying]}>
        {line(secondLine, ResultTextStep.FIRST, { fontSize: 32 })}
        {line(bonusPoints ? String(bonusPoints) : '', ResultTextStep.SECOND, { fontSize: 40 })}
      </Animated.View>
    </View>
  );
}

/**
 * A tie is shown as a win. Any number that is not listed is shown as a loss.
 */
function headlineFor(resultType: number): [string, string] {
  switch (resultType) {
    case WIN:
    case TIE:
      return [WINNER_LOOSER_TEXTS.CONGRATULATIONS, 'You Won'];
    case CANCELLED:
      return ['Game was Cancelled', ''];
    default:
      return ['Oops!', 'You Lost'];
  }
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  box: { height: normalize(50), justifyContent: 'flex-end', overflow: 'hidden' },
});
