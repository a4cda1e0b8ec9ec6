/*
 * Shows a player's place in the order of turns and, for two seconds, a bubble that announces an
 * extra move. The place is derived from the store and changes with it. The extra move is an event
 * on the UI event bus, which `ExtraMove` turns into local state that a timer resets.
 */
import { useAppSelector, useShallowSelector } from '@app/store/rootStore';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { normalize } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { ZoomIn, ZoomOut } from 'react-native-reanimated';
import { ContentBubble } from '../hud/ContentBubble';
import { getColorFromPlayerCode } from './colours';
import { gameTableProfileViewType, PositionUtil, type QuadrantNumber } from './quadrantLayout';
import { moveNumberSuffix, moverNumberOf } from './seating';

const EXTRA_MOVE_MS = 2000;

interface Props {
  userHome: QuadrantNumber;
  playerId: number;
}

/**
 * In the top quadrants `moverContainer` reverses the column, so the bubble is above the text and
 * its arrow points down. In the bottom quadrants the bubble is below and its arrow points up.
 */
export function TurnInfo({ userHome, playerId }: Props) {
  return (
    <View style={[styles.block, gameTableProfileViewType[userHome].moverContainer]}>
      <MoverText playerId={playerId} />
      <ExtraMove userHome={userHome} playerId={playerId} />
    </View>
  );
}

function MoverText({ playerId }: { playerId: number }) {
  const { number, isOnTurn } = useShallowSelector(({ gameTable }) => ({
    number: moverNumberOf(playerId, gameTable),
    isOnTurn: gameTable.turnInfo.playerId === playerId,
  }));
  // 0 means that the player no longer plays, so the text disappears. The others move up: if the
  // order is 5, 6, 7 and 5 leaves, 7 changes from "3rd Mover" to "2nd Mover".
  if (!number) {
    return null;
  }
  return (
    <Text fontSize={10} weight="medium" color={isOnTurn ? COLORS.White : COLORS.White5}>
      {`${moveNumberSuffix[number]} Mover`}
    </Text>
  );
}

function ExtraMove({ userHome, playerId }: Props) {
  // A player without a colour gets 0, for which `getColorFromPlayerCode` finds no entry and
  // returns white.
  const colour = useAppSelector(({ gameTable }) => gameTable.playerColors[playerId] ?? 0);
  const [isShown, setShown] = useState(false);
  useEffect(
    () =>
      uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.EXTRA_MOVE, ({ playerId: mover }) => {
        // Each card hears of every extra move and reacts only to that of its own player.
        if (mover === playerId) {
          setShown(true);
        }
      }),
    [playerId],
  );
  // A second event while the bubble is visible sets the same state again, so the effect doesn't
  // run and the two seconds still count from the first event. The cleanup stops the timer if the
  // card is removed earlier.
  useEffect(() => {
    if (isShown) {
      const hide = setTimeout(() => setShown(false), EXTRA_MOVE_MS);
      return () => clearTimeout(hide);
    }
  }, [isShown]);

  // The slot keeps its size while it is empty, so the block doesn't change its size when the
  // bubble comes and goes.
  return (
    <View style={styles.slot}>
      {isShown && (
        <Animated.View entering={ZoomIn} exiting={ZoomOut}>
          <ContentBubble
            arrowHorizontallyCentered
            arrowPosition={PositionUtil.isTopQuadrant(userHome) ? 'bottom' : 'top'}
            borderColor={getColorFromPlayerCode(colour)}
            containerStyle={styles.bubble}
            content={
              <Text fontSize={12} weight="semibold">
                Extra Move
              </Text>
            }
          />
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: normalize(4) },
  slot: {
    width: normalize(100),
    height: normalize(30),
    alignItems: 'center',
    justifyContent: 'center',
  },
  bubble: {
    borderRadius: normalize(8),
    paddingHorizontal: normalize(8),
    paddingVertical: normalize(2),
  },
});
