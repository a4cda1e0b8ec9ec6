/*
 * Draws a scrollable row of tabs without keeping any state: the parent passes the selected index
 * and is told which index was pressed.
 */
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { ScrollView, StyleSheet } from 'react-native';

interface ChipProps {
  id?: string;
  chipText: string;
  isSelected: boolean;
  onPress: (id: string) => void;
}

/**
 * Passes its `id` to `onPress`, but `ChipScroll` ignores that argument and reports the index
 * instead.
 */
function Chip({ id = '', chipText, isSelected, onPress }: ChipProps) {
  return (
    <TouchableView
      accessibilityRole="tab"
      accessibilityLabel={chipText}
      aria-selected={isSelected}
      hitSlop={normalize(6)}
      onPress={() => onPress(id)}
      style={[styles.chip, isSelected && styles.selected]}
    >
      <Text fontSize={10} lineHeight={normalize(13)} weight="medium">
        {chipText}
      </Text>
    </TouchableView>
  );
}

interface ChipScrollProps {
  /**
   * The texts must be distinct, because they also serve as React keys.
   */
  chipTexts: readonly string[];
  /**
   * An index outside the list leaves all chips unselected.
   */
  selectedIndex: number;
  onPress: (index: number) => void;
}

/** Scrollable row of tabs, of which one is selected. */
export function ChipScroll({ chipTexts, selectedIndex, onPress }: ChipScrollProps) {
  return (
    <ScrollView
      horizontal
      accessibilityRole="tablist"
      contentContainerStyle={styles.row}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
    >
      {chipTexts.map((chipText, index) => (
        <Chip
          key={chipText}
          id={chipText}
          chipText={chipText}
          isSelected={index === selectedIndex}
          onPress={() => onPress(index)}
        />
      ))}
    </ScrollView>
  );
}

/**
 * A horizontal ScrollView grows by default. With both flex values at 0, the strip stays as high as
 * its chips and leaves the remaining height to its siblings.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  row: { gap: normalize(6), paddingHorizontal: normalize(8) },
  chip: {
    paddingHorizontal: normalize(8),
    borderRadius: normalize(7),
    backgroundColor: '#2C223C',
  },
  selected: { backgroundColor: COLORS.purple4 },
});
