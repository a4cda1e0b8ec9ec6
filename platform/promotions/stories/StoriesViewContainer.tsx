/*
 * Holds the position in a series of stories and shares it through `StoriesContext` with the
 * picture and the progress bars. Both the bar's timer and the player's taps call the same
 * functions, so they move one common index. A new index renders the next picture and starts the
 * next bar.
 */
import { COLORS } from '@platform/ui/colors';
import { useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ProgressView } from './ProgressView';
import { StoriesContext } from './StoriesContext';
import { StoryView } from './StoryView';

interface Props {
  /** URL of the image for each story. */
  images: readonly string[];
  /** Called after the last story. */
  onComplete: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

export function StoriesViewContainer({ images, onComplete, containerStyle }: Props) {
  const [currentIndex, setCurrentIndex] = useState(0);
  const { top, bottom } = useSafeAreaInsets();
  const totalItems = images.length;
  const value = useMemo(
    () => ({
      currentIndex,
      totalItems,
      // With two images, index 0 moves to 1 because 1 < 2; at index 1 the test 2 < 2 fails, so
      // `onComplete` runs and the index stays.
      gotoNext: () =>
        currentIndex + 1 < totalItems ? setCurrentIndex(currentIndex + 1) : onComplete(),
      // On the first story the index stays 0, so nothing renders again and the running bar isn't
      // restarted.
      gotoPrevious: () => setCurrentIndex(Math.max(0, currentIndex - 1)),
    }),
    [currentIndex, totalItems, onComplete],
  );
  return (
    <StoriesContext value={value}>
      <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={containerStyle ?? styles.column}>
          <StoryView images={images} />
          <ProgressView />
        </View>
      </View>
    </StoriesContext>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.BG },
  column: { flex: 1 },
});
