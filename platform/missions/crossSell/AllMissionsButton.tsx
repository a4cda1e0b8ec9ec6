/*
 * Draws the tile that ends a horizontal row of mission cards. A press runs the function that the
 * row passes in, which opens the list of all missions.
 */
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { CdnImages } from '@platform/ui/CdnImages';
import { COLORS } from '@platform/ui/colors';
import { Image } from '@platform/ui/Image';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet } from 'react-native';

/**
 * Navigation and tracking stay with the caller: `Row` wraps `openAllMissions` in `onAllPress`,
 * because only the row knows its missions and page.
 */
export function AllMissionsButton({ onAllPress }: { onAllPress: () => void }) {
  return (
    <Pressable accessibilityLabel="All missions" accessibilityRole="button" onPress={onAllPress}>
      <LinearGradient colors={COLORS.missionGradient} style={styles.tile}>
        <VXText style={styles.text} type={fontType.BC_12} weight={FONTS.semiBold}>
          {textsOf('gameMissions')('allMissions')}
        </VXText>
        <Image source={{ uri: CdnImages.rightArrow }} style={styles.arrow} />
      </LinearGradient>
    </Pressable>
  );
}

/**
 * `minHeight` repeats the number behind `CARD_HEIGHT` in MisssionsEntry, so change both together
 * to keep the tile level with the cards.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: normalize(74),
    paddingHorizontal: normalize(14),
    borderWidth: 1,
    borderColor: COLORS.jacarta,
    borderRadius: normalize(10),
  },
  text: { textAlign: 'center', lineHeight: normalize(17) },
  arrow: { width: normalize(18), height: normalize(18) },
});
