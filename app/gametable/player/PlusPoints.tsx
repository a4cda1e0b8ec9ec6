import { Text } from '@app/ui/Text';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated, { FadeInDown, FadeInUp, FadeOut } from 'react-native-reanimated';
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
  const isBelow = userHome === 1 || userHome === 4;
  return (
    <Animated.View entering={isBelow ? FadeInUp : FadeInDown} exiting={FadeOut} style={plusPoints}>
      <View style={plusPointsRow}>
        <Text fontSize={16} weight="bold">
          {textOf(points.extra)}
        </Text>
        <Text fontSize={20} weight="bold">
          {textOf(points.dieRoll)}
        </Text>
      </View>
    </Animated.View>
  );
}
