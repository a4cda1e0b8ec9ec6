/*
 * Shows a row of pills, one for each value of `MISSION_STATUS`, and marks the one that is open.
 * The component keeps no state of its own: the parent passes the open status and changes it in
 * answer to `onPress`, after which the pills are drawn again.
 */
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { Pressable, StyleSheet, View } from 'react-native';
import { MISSION_STATUS, MISSION_STATUS_TITLE, type MissionStatus } from '../vocabulary';

interface Props {
  selectedTab: MissionStatus;
  onPress: (status: MissionStatus) => void;
}

export function StatusTabs({ selectedTab, onPress }: Props) {
  return (
    <View role="tablist" style={styles.row}>
      {Object.values(MISSION_STATUS).map((status) => {
        // The open pill is disabled, so `onPress` reports a change to another status and a second
        // press on the open tab does nothing.
        const isSelected = status === selectedTab;
        return (
          <Pressable
            accessibilityLabel={MISSION_STATUS_TITLE[status]}
            accessibilityRole="tab"
            aria-selected={isSelected}
            disabled={isSelected}
            key={status}
            onPress={() => onPress(status)}
            style={[styles.pill, isSelected && styles.selected]}
          >
            <VXText
              color={isSelected ? COLORS.black1 : COLORS.white}
              type={fontType.BC_12}
              weight={isSelected ? FONTS.semiBold : FONTS.regular}
            >
              {MISSION_STATUS_TITLE[status]}
            </VXText>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The radius is half the height, 16 of 32, which makes the ends round. `selected` follows `pill`
 * in the style array, so its border colour wins.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: normalize(8),
    paddingHorizontal: normalize(16),
    paddingVertical: normalize(12),
  },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    height: normalize(32),
    paddingHorizontal: normalize(17),
    borderWidth: 1,
    borderColor: COLORS.white5,
    borderRadius: normalize(16),
  },
  selected: { borderColor: COLORS.white, backgroundColor: COLORS.white },
});
