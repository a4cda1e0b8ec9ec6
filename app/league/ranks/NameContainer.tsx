/*
 * Draws a coloured plate with a rank bubble, a name and, if asked, a score. The caller decides the
 * colour and the top margin. The component itself picks one of two sizes by `showScore`, and swaps
 * the whole content for a notice when the rank is vacant.
 */
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';

interface Props {
  /** No player has this rank yet. */
  positionEmpty: boolean;
  backgroundColor: string;
  /**
   * Must be scaled already, since it goes into the style without `normalize`. A negative value
   * pulls the plate up over the picture above it.
   */
  marginTop: number;
  rank?: number;
  displayName: string;
  score?: number;
  showScore: boolean;
}

/** Label below a profile image on the podium, with rank, name and score. */
export function NameContainer({
  positionEmpty,
  backgroundColor,
  marginTop,
  rank = 0,
  displayName,
  score = 0,
  showScore,
}: Props) {
  // Chosen before the check for a vacant rank, so that an empty plate is as high as its
  // neighbours: 30 with scores and 24 without, before scaling.
  const size = showScore ? styles.withScore : styles.nameOnly;
  if (positionEmpty) {
    return (
      <View style={[styles.plate, size, styles.empty, { backgroundColor, marginTop }]}>
        <Text fontSize={10} weight="semibold" color={COLORS.Black}>
          No entries yet
        </Text>
      </View>
    );
  }
  return (
    <View style={[styles.plate, size, { backgroundColor, marginTop }]}>
      <View style={styles.bubble}>
        <Text weight="bold">{rank}</Text>
      </View>
      <View style={styles.texts}>
        <Text
          fontSize={showScore ? 10 : 12}
          lineHeight={normalize(showScore ? 13 : 20)}
          weight={showScore ? 'medium' : 'bold'}
          color={COLORS.Black}
          numberOfLines={1}
        >
          {displayName}
        </Text>
        {showScore && (
          <Text
            fontSize={10}
            lineHeight={normalize(13)}
            weight="bold"
            color={COLORS.Black}
            numberOfLines={1}
          >{`${score} pts`}</Text>
        )}
      </View>
    </View>
  );
}

/**
 * The plate grows with its text from the minimum width of the chosen size up to 116. Beyond that
 * `texts` shrinks and `numberOfLines` cuts the name.
 */
const styles = StyleSheet.create({
  plate: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(4),
    // Three of them fit side by side.
    maxWidth: normalize(116),
    paddingLeft: normalize(3),
    paddingRight: normalize(8),
    borderWidth: 1,
    borderRadius: normalize(25),
    borderColor: COLORS.Black,
  },
  withScore: { minWidth: normalize(90), height: normalize(30) },
  nameOnly: { minWidth: normalize(85), height: normalize(24) },
  empty: { justifyContent: 'center' },
  bubble: {
    minWidth: normalize(18),
    height: normalize(18),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: normalize(3),
    borderRadius: normalize(20),
    backgroundColor: COLORS.Black,
  },
  texts: { flexShrink: 1 },
});
