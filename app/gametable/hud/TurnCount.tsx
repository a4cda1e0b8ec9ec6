/*
 * Derives the turns left from the game table and shows them in a box placed relative to the top of
 * the board. The component subscribes to the turn, the limit and the state number; when one of
 * them changes, an effect reads the table from the store and passes the new count through
 * `nextCount`. That function also decides from which number the scroll animation starts. A count
 * of 0 hides the box, and a count of 1 replaces the number with a text.
 */
import { rootStore, useShallowSelector } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import type { GameTableState } from '@app/store/table/types';
import { NumberScrollAnimation } from '@app/ui/NumberScrollAnimation';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { turnCountOf } from '../player/serverVariables';

function turnsLeftOf(table: GameTableState): number {
  // A limit that is missing or not a number counts as 0.
  return (Number(table.gameConfig.maxMovesPerPlayer) || 0) - turnCountOf(table);
}

/**
 * If both numbers are equal, there is no change to scroll through.
 */
interface Count {
  shown: number;
  previous: number;
}

/** The number scrolls only if it falls by 1 and keeps its number of digits. */
function nextCount({ shown }: Count, next: number): Count {
  // From 8 to 7 scrolls, with `previous` 8. From 10 to 9 also falls by 1 but loses a digit, so
  // `previous` becomes 9, as it does for a rise or an unchanged count.
  const scrolls = next === shown - 1 && String(next).length === String(shown).length;
  return { shown: next, previous: scrolls ? shown : next };
}

/**
 * In a game with a fixed number of turns, shows the turns left for the player whose turn it is.
 */
export function TurnCount() {
  const { turnId, maxMoves, gameStateNumber } = useShallowSelector(({ gameTable }) => ({
    turnId: gameTable.turnInfo.turnId ?? 0,
    maxMoves: Number(gameTable.gameConfig.maxMovesPerPlayer) || 0,
    gameStateNumber: gameTable.gameStateNumber,
  }));
  // The first count has equal numbers, so the box doesn't open with a scroll.
  const [{ shown, previous }, setCount] = useState<Count>(() => {
    const left = turnsLeftOf(rootStore.getState().gameTable);
    return { shown: left, previous: left };
  });
  // Only updated when a turn starts: the server counts a turn as played shortly before that.
  // biome-ignore lint/correctness/useExhaustiveDependencies(gameStateNumber): new state, new count
  useEffect(() => {
    // Reads the store directly instead of selecting the count, because a subscription would lower
    // the number in the middle of a turn. While there is no turn yet (`turnId` is 0), the full
    // limit is shown.
    const left = turnId ? turnsLeftOf(rootStore.getState().gameTable) : maxMoves;
    setCount((count) => nextCount(count, left));
  }, [turnId, maxMoves, gameStateNumber]);

  if (!shown) {
    return null;
  }
  const { GameBoardTop, CellWidth } = gameTableVariables;
  const top = GameBoardTop - 0.5 * CellWidth + normalize(6);
  // The two boxes have different keys, so going from 2 to 1 mounts a new box and plays the zoom
  // again. Between higher counts the key stays the same and only the number changes.
  if (shown === 1) {
    return (
      <Animated.View key="final" entering={ZoomIn} style={[styles.box, styles.final, { top }]}>
        <Text fontSize={14} weight="semibold">
          Final Turn
        </Text>
      </Animated.View>
    );
  }
  return (
    <Animated.View key="left" entering={ZoomIn} style={[styles.box, styles.left, { top }]}>
      <Text fontSize={10} lineHeight={normalize(14)} weight="medium">
        Turns left
      </Text>
      <NumberScrollAnimation
        prevNumber={previous}
        currNumber={shown}
        animateUp={previous <= shown}
        upAnimColor={COLORS.White}
        downAnimColor={COLORS.White}
        animDelay={0}
        duration={500}
        fontStyle={styles.figures}
      />
    </Animated.View>
  );
}

/**
 * The box ignores touches, so they reach whatever lies beneath it.
 */
const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: normalize(97),
    maxWidth: normalize(112),
    minHeight: normalize(54),
    borderRadius: 12,
    borderWidth: 1,
    backgroundColor: 'rgba(23, 15, 36, 1)',
    pointerEvents: 'none',
  },
  left: {
    borderColor: 'rgba(197, 170, 226, 1)',
    boxShadow: '0 0 8px rgba(197, 170, 226, 0.4)',
  },
  final: {
    borderColor: 'rgba(174, 29, 40, 1)',
    boxShadow: '0 0 8px rgba(174, 29, 40, 0.4)',
  },
  figures: {
    fontSize: normalize(24),
    lineHeight: normalize(28),
    fontWeight: '700',
    textAlign: 'center',
  },
});
