/*
 * Draws one tab for each page and marks the selected one. It keeps no state: the screen passes the
 * selected page in and gets presses back through `onSelect`, so that a swipe and a press can
 * change the same selection. The list of pages is exported, because the screen also uses it to
 * turn pages into scroll positions and back.
 */
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { SectionType } from '../sections';

/**
 * The order counts. The screen multiplies a page's index by its width to find the page, so the
 * pages inside its ScrollView must follow the same order. A new section type adds a tab here and
 * needs a page at the same position there.
 */
export const PAGES: readonly SectionType[] = Object.values(SectionType);

interface Props {
  selected: SectionType;
  /**
   * Also called for the tab that is already selected.
   */
  onSelect: (page: SectionType) => void;
}

/** Tabs for the two pages of a league's screen. */
export function TabBar({ selected, onSelect }: Props) {
  // The line comes first, so that the opaque bar covers its middle and it shows only at both
  // sides.
  return (
    <View style={styles.strip}>
      <View style={styles.line} />
      <View accessibilityRole="tablist" style={styles.bar}>
        {PAGES.map((page) => {
          const isSelected = page === selected;
          return (
            <TouchableView
              key={page}
              accessibilityRole="tab"
              accessibilityLabel={page}
              aria-selected={isSelected}
              onPress={() => onSelect(page)}
              style={[styles.chip, isSelected ? styles.selected : styles.dimmed]}
            >
              <Text
                fontSize={isSelected ? 15 : 16}
                weight={isSelected ? 700 : 400}
                letterSpacing={isSelected ? 0 : 0.64}
              >
                {page}
              </Text>
            </TouchableView>
          );
        })}
      </View>
    </View>
  );
}

/**
 * Shared by the bar and the line, which half of it puts at the bar's centre.
 */
const HEIGHT = normalize(44);

const styles = StyleSheet.create({
  // The bottom margin keeps scrolled content away from the tabs.
  strip: { marginTop: normalize(18, 'height'), marginBottom: normalize(6) },
  line: {
    position: 'absolute',
    top: HEIGHT / 2,
    width: '100%',
    height: 1,
    backgroundColor: 'rgba(226, 212, 240, 0.3)',
  },
  bar: {
    flexDirection: 'row',
    height: HEIGHT,
    marginHorizontal: normalize(26),
    borderRadius: normalize(24),
    borderWidth: 1,
    borderColor: '#6D4BAE',
    backgroundColor: '#1E1037',
  },
  chip: {
    flex: 1,
    // Covers the border of the bar.
    margin: -1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalize(24),
  },
  selected: {
    borderWidth: normalize(2),
    borderColor: COLORS.Yellow2,
    backgroundColor: COLORS.Purple,
  },
  dimmed: { opacity: 0.4 },
});
