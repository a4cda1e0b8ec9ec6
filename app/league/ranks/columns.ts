import { flatBox } from '@device/views/flatBox';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';

/** Column styles for the rows of a leaderboard and for the labels above them. */
export const leaderboardListStyles = StyleSheet.create({
  row: {
    ...flatBox,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: normalize(16),
  },
  player: { ...flatBox, width: normalize(157) },
  score: { ...flatBox, width: normalize(68) },
  rank: {
    ...flatBox,
    width: normalize(64),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: normalize(4),
  },
});

/** Height of a row. Rows with final ranks have one more line, for the prize. */
export const entryHeight = (isCompleted: boolean): number => normalize(isCompleted ? 58 : 48);
