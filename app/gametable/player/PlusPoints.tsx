/*
 * Shows the points a player has just won or lost on the card for a moment. They arrive as events
 * on the UI event bus, not from the store. The hook keeps those of its own player in local state
 * until a timer clears them, which removes the view and starts its exit animation.
 */
import { entryAnimation, exitAnimation } from '@app/ui/entryAnimation';
import { OutlinedText } from '@app/ui/OutlinedText';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { gameTableProfileViewType, type QuadrantNumber } from './quadrantLayout';

const VISIBLE_MS = 1000;

interface Points {
  dieRoll: number;
  extra: number;
}

/** The points that the player has just won or lost; null after a second. */
function usePlusPoints(playerId: number): Points | null {
  const [points, setPoints] = useState<Points | null>(null);
  useEffect(
    () =>
      uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.PLUS_POINTS, ({ playerId: scorer, ...scored }) => {
        // The event names the scorer, so the cards of the other players ignore it. Two zeros would
        // only show an empty row.
        if (scorer === playerId && (scored.dieRoll || scored.extra)) {
          setPoints(scored);
        }
      }),
    [playerId],
  );
  // The timer depends on whether points are shown, not on which. Points that arrive 600 ms after
  // the first ones replace them and stay for the remaining 400 ms.
  const isShown = points !== null;
  useEffect(() => {
    if (isShown) {
      const hide = setTimeout(() => setPoints(null), VISIBLE_MS);
      return () => clearTimeout(hide);
    }
  }, [isShown]);
  return points;
}

/**
 * A negative number brings its own sign, a positive one needs the plus, and 0 gives no text.
 */
function textOf(points: number): string {
  return points > 0 ? `+${points}` : points < 0 ? String(points) : '';
}

export function PlusPoints({ userHome, playerId }: { userHome: QuadrantNumber; playerId: number }) {
  const points = usePlusPoints(playerId);
  if (!points) {
    return null;
  }
  const { plusPoints, plusPointsRow } = gameTableProfileViewType[userHome];
  return (
    <Animated.View entering={entryAnimation} exiting={exitAnimation} style={plusPoints}>
      <View style={plusPointsRow}>
        <OutlinedText fontSize={16} text={textOf(points.extra)} />
        <OutlinedText fontSize={20} text={textOf(points.dieRoll)} />
      </View>
    </Animated.View>
  );
}
