/*
 * Draws the bar at the bottom of the home screen from `TABS` and navigates when a tab is pressed.
 * The navigator passes in its state, whose index decides which tab looks open: that one gets its
 * active icon and, if it has a label, bolder and brighter text. A press on the open tab does
 * nothing.
 */
import { Image } from '@app/ui/Image';
import { PreloadedPictures } from '@app/ui/PreloadedPictures';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { useHasRendered } from '@platform/ui/useHasRendered';
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet } from 'react-native';
import { TABS } from './tabs';

/**
 * All icons are loaded ahead, so that a pressed tab changes its icon at once, even on a slow
 * connection.
 */
const tabPictures = TABS.flatMap(({ defaultIcon, activeIcon }) => [defaultIcon, activeIcon]);

export function BottomNavigationBar({ state, navigation }: BottomTabBarProps) {
  // Keeps the preloaded icons out of the first render, which needs just the one icon per tab that
  // is on display.
  const hasRendered = useHasRendered();
  return (
    <LinearGradient colors={['#2E1A4B', '#1C0F33']} style={styles.bar}>
      {TABS.map((tab, index) => {
        // Compares positions, not routes. This works because the navigator creates its screens
        // from the same `TABS` in the same order: with `state.index` 2, the third entry is open.
        const isFocused = state.index === index;
        // A missing `showLabel` counts as true, so only an explicit false gives the large icon.
        const iconSize = normalize(tab.showLabel === false ? 44 : 22);
        return (
          <Pressable
            key={tab.route}
            accessibilityRole="tab"
            accessibilityLabel={tab.label}
            aria-selected={isFocused}
            style={styles.tab}
            onPress={() => !isFocused && navigation.navigate(tab.route)}
          >
            <Image
              source={isFocused ? tab.activeIcon : tab.defaultIcon}
              width={iconSize}
              height={iconSize}
            />
            {tab.showLabel !== false && (
              <Text
                fontSize={10}
                weight={isFocused ? 'semibold' : 'regular'}
                color={isFocused ? COLORS.White : COLORS.White6}
                numberOfLines={1}
              >
                {tab.label}
              </Text>
            )}
          </Pressable>
        );
      })}
      {hasRendered && <PreloadedPictures pictures={tabPictures} />}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: normalize(60),
    flexDirection: 'row',
    paddingHorizontal: normalize(8),
    borderTopWidth: 1,
    borderTopColor: PALETTE.line,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: normalize(2) },
});
