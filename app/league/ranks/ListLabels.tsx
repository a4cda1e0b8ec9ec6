/*
 * Renders the heading row above the leaderboard's entries. It takes its cell widths from the same
 * column styles as the entries, so both stay aligned when a width changes there.
 */
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { leaderboardListStyles as columns } from './columns';

/**
 * Each text doubles as the React key in the `map` below, so the texts must stay distinct.
 */
const LABELS = [
  ['Player', columns.player],
  ['Best Score', columns.score],
  ['Rank', columns.rank],
] as const;

export const ListLabels = memo(function ListLabels({
  containerStyle,
}: {
  containerStyle?: StyleProp<ViewStyle>;
}) {
  return (
    <View style={[columns.row, styles.labels, containerStyle]}>
      {LABELS.map(([label, column]) => (
        <View key={label} style={column}>
          <Text fontSize={10} color={COLORS.White5}>
            {label}
          </Text>
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  labels: { marginTop: normalize(12), marginBottom: normalize(4) },
});
