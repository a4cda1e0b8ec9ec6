/*
 * Shows a player's score above a label, or only a label with the reason if the player is out. The
 * number is a component of its own, so the steps of a running count render only the number again,
 * and the counting hook is mounted only while the player plays.
 */
import { useAppSelector, useShallowSelector } from '@app/store/rootStore';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { useCountingScore } from './countingScore';
import { gameTableProfileViewType, type QuadrantNumber } from './quadrantLayout';
import { hasLeft, isOut } from './seating';

interface Props {
  userHome: QuadrantNumber;
  playerId: number;
}

export function TotalPoints({ userHome, playerId }: Props) {
  // `hasLeft` must be asked first: `isOut` is also true for a player who has left, who would
  // otherwise get the label about lives.
  const { label, isPlaying, isOnTurn } = useShallowSelector(({ gameTable }) => ({
    label: hasLeft(playerId, gameTable)
      ? 'Player left the game'
      : isOut(playerId, gameTable)
        ? 'No lives left'
        : 'Points',
    isPlaying: !isOut(playerId, gameTable),
    isOnTurn: gameTable.turnInfo.playerId === playerId,
  }));
  return (
    <View
      style={[
        styles.points,
        gameTableProfileViewType[userHome].pointsContainer,
        !isOnTurn && styles.waiting,
      ]}
    >
      {isPlaying ? <TotalPointsAnim playerId={playerId} /> : <View style={styles.blank} />}
      <Text fontSize={10} weight="medium" color={COLORS.White7} style={styles.label}>
        {label}
      </Text>
    </View>
  );
}

function TotalPointsAnim({ playerId }: { playerId: number }) {
  const score = useAppSelector(({ gameTable }) => gameTable.players[playerId]?.score ?? 0);
  // Tells the hook a full state from a normal update. From 30 to 12 it counts down if this number
  // is the same, and shows 12 at once if it is new.
  const gameStateNumber = useAppSelector(({ gameTable }) => gameTable.gameStateNumber);
  const shown = useCountingScore(score, gameStateNumber);
  return (
    <Text fontSize={40} weight="bold">
      {shown}
    </Text>
  );
}

/**
 * `blank` takes the place of the number, so that the label doesn't move to the top when a player
 * is out. The negative margin pulls the label closer to the digits.
 */
const styles = StyleSheet.create({
  points: { alignItems: 'center' },
  waiting: { opacity: 0.82 },
  blank: { height: normalize(50) },
  label: { marginTop: -normalize(10) },
});
