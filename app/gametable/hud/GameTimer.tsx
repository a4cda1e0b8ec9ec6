/*
 * Shows the game clock above the board and reacts to its key moments. `clockOf` reduces the table
 * state to a few values, `useTimerHook` counts down with them, and the seconds left decide the
 * colour and start the wiggles. A list of final turns pauses the countdown, puts a fixed label in
 * place of the clock and sends an event on the event bus, which `useTableToast` turns into a
 * toast.
 */
import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { useShallowSelector } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import type { GameTableState } from '@app/store/table/types';
import { Text } from '@app/ui/Text';
import { COLORS, DEFAULT_GAME_TABLE_THEME, DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { useTimerHook } from '@app/ui/useTimerHook';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { normalize } from '@platform/core/screen';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { MixpanelEvents } from '../events';
import { isGamePaused } from '../player/serverVariables';
import { TOAST } from '../vocabulary';
import { GameTableCountDown } from './GameTableCountDown';
import { useWiggle } from './useWiggle';

const FINAL_TURN_TOAST_MS = 3000;
/** The clock is red from this many seconds on. */
const RED_FROM_SECONDS = 61;
/**
 * Starts and ends with 0, so the clock comes to rest in its normal position.
 */
const WIGGLE = [0, 10, -10, 10, -10, 10, -10, 10, -10, 10, 0];
const { extra_time, red_timer, text_color } = DEFAULT_LOBBY_THEME.gameTable.game_timer;

/**
 * The result is a flat object, because the caller compares it shallowly; a nested object built
 * here would count as a change each time. Server variables are text, and missing or non-numeric
 * ones become 0. The duration is converted to seconds ('600000' gives 600), but `endTs` stays in
 * milliseconds.
 */
function clockOf(table: GameTableState) {
  const { gameTimerEndTs, gameDuration, playersListFinalTurn } = table.gameState.servVars ?? {};
  return {
    endTs: Number(gameTimerEndTs) || 0,
    duration: (Number(gameDuration) || 0) / 1000,
    isPaused: isGamePaused(table),
    isOver: table.stopGameAnimationAndSound,
    finalTurnList: playersListFinalTurn ?? '',
  };
}

/** Shows a toast for 3 s whenever the list of players who still have a final turn changes. */
function useFinalTurnToast(finalTurnList: string): void {
  // The effect depends on the text of the list. A change from '7' to '8' clears the running
  // timeout, emits the toast again and starts new 3 s. An empty list only clears the timeout,
  // since `useTableToast` hides the toast by itself in that case.
  useEffect(() => {
    if (!finalTurnList) {
      return;
    }
    uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.TOAST, { type: TOAST.FINAL_TURN });
    const hide = setTimeout(() => {
      // The target limits this event to the final-turn toast. Without it, the timeout would also
      // remove another toast that has replaced it in the meantime.
      uiEventEmitter.emit(EM_UI_EVENTS.GAME_TABLE.TOAST, {
        type: TOAST.NONE,
        targetToast: TOAST.FINAL_TURN,
      });
    }, FINAL_TURN_TOAST_MS);
    return () => clearTimeout(hide);
  }, [finalTurnList]);
}

/** Calls `act` each time the condition becomes true. */
function useWhenTrue(condition: boolean, act: () => void): void {
  // `act` is a dependency, so callers should pass a function that keeps its identity. A new
  // function in each render would be called again and again while the condition is true.
  useEffect(() => {
    if (condition) {
      act();
    }
  }, [condition, act]);
}

/**
 * Defined outside the component, so `useTimerHook` gets the same function in each render.
 */
function onFinish(): void {
  Logger.write('GAME TABLE TIMER ENDED');
  mixpanelEvent(MixpanelEvents.GAME_TABLE_TIMER_ENDS);
}

/** The game clock. Once the time is over, it shows "Final Turn". */
export function GameTimer() {
  const { endTs, duration, isPaused, isOver, finalTurnList } = useShallowSelector(({ gameTable }) =>
    clockOf(gameTable),
  );
  // The countdown also rests while `endTs` is 0, which means that no valid end time is known yet.
  const { until: secondsLeft } = useTimerHook({
    pauseTimer: isPaused || isOver || !endTs || finalTurnList !== '',
    countDownEndTs: endTs,
    countDownTime: duration,
    onFinish,
  });
  // The check on `endTs` keeps the clock from turning red before an end time is known. Comparing
  // with `<=` covers jumps: after 90 the next value may be 40. At 61 the clock is red, at 62 it is
  // not.
  const isLastMinute = endTs > 0 && secondsLeft <= RED_FROM_SECONDS;
  // True only while the seconds left equal the rounded half: 300 for a duration of 600 s, and 23
  // for 45 s.
  const isHalfTime = duration > 0 && secondsLeft === Math.round(duration / 2);
  const { style: rotation, wiggle } = useWiggle(WIGGLE, 2000);
  // This hook and the next three must run before the early return for final turns, both to keep
  // the order of hooks and because the toast is needed in exactly that case.
  useFinalTurnToast(finalTurnList);
  useWhenTrue(isPaused, wiggle);
  useWhenTrue(isHalfTime, wiggle);
  useWhenTrue(isLastMinute, wiggle);

  const { GameBoardTop, CellWidth } = gameTableVariables;
  // Half a cell above the board's upper edge: with a top of 200 and cells of 24, this gives 188.
  const top = GameBoardTop - 0.5 * CellWidth;
  if (finalTurnList) {
    return <FinalTurnContainer top={top + normalize(8)} />;
  }
  // The colour for a pause takes precedence over red. The border still turns red in the last
  // minute, even during a pause.
  const usual = isLastMinute ? red_timer : text_color;
  const color = isPaused ? extra_time : usual;
  return (
    <Animated.View
      style={[styles.clock, { top }, isLastMinute && { borderColor: red_timer }, rotation]}
    >
      <Text
        fontSize={10}
        lineHeight={normalize(14)}
        weight="medium"
        color={color === text_color ? COLORS.White8 : color}
      >
        {isPaused ? 'Timer Paused' : 'Time Left'}
      </Text>
      <GameTableCountDown
        type="MS"
        seperator=":"
        secondsLeft={secondsLeft}
        textStyle={[styles.figures, { color }]}
      />
    </Animated.View>
  );
}

/**
 * Uses the same box style as the clock but without the rotation, so the label does not wiggle.
 */
function FinalTurnContainer({ top }: { top: number }) {
  return (
    <View style={[styles.clock, { top }]}>
      {['Final', 'Turn'].map((line) => (
        <Text key={line} fontSize={12} weight="medium">
          {line}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  clock: {
    position: 'absolute',
    alignSelf: 'center',
    alignItems: 'center',
    marginTop: 10,
    minWidth: normalize(99),
    maxWidth: normalize(110),
    paddingHorizontal: normalize(12),
    paddingVertical: normalize(4),
    borderRadius: 12,
    borderWidth: 1,
    borderColor: COLORS.White1,
    backgroundColor: DEFAULT_GAME_TABLE_THEME.game_timer.background,
    pointerEvents: 'none',
  },
  figures: {
    fontSize: normalize(24),
    lineHeight: normalize(26),
    fontWeight: '700',
  },
});
