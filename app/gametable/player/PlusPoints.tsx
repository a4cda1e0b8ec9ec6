import { appearing, leaving } from '@app/ui/appearing';
import { OutlinedText } from '@app/ui/OutlinedText';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { gameTableProfileViewType, type Place } from './places';

const SHOWS = 1000;

interface Points {
  dieRoll: number;
  extra: number;
}

/** The points just made or lost, for a moment. */
function usePlusPoints(playerId: number): Points | null {
  const [points, setPoints] = useState<Points | null>(null);
  useEffect(
    () =>
      uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.PLUS_POINTS, ({ playerId: scorer, ...scored }) => {
        if (scorer === playerId && (scored.dieRoll || scored.extra)) {
          setPoints(scored);
        }
      }),
    [playerId],
  );
  const isShown = points !== null;
  useEffect(() => {
    if (isShown) {
      const hide = setTimeout(() => setPoints(null), SHOWS);
      return () => clearTimeout(hide);
    }
  }, [isShown]);
  return points;
}

function textOf(points: number): string {
  return points > 0 ? `+${points}` : points < 0 ? String(points) : '';
}

export function PlusPoints({ userHome, playerId }: { userHome: Place; playerId: number }) {
  const points = usePlusPoints(playerId);
  if (!points) {
    return null;
  }
  const { plusPoints, plusPointsRow } = gameTableProfileViewType[userHome];
  return (
    <Animated.View entering={appearing} exiting={leaving} style={plusPoints}>
      <View style={plusPointsRow}>
        <OutlinedText fontSize={16} text={textOf(points.extra)} />
        <OutlinedText fontSize={20} text={textOf(points.dieRoll)} />
      </View>
    </Animated.View>
  );
}
