/*
 * Shows a short error notice with a button that hands the press to the caller, who has to start
 * the new load. It keeps no state: the notice goes away when the caller stops rendering it.
 */
import { normalize } from '@platform/core/screen';
import { platformImages } from '@platform/ui/images';
import { FONTS } from '@platform/ui/theme';
import { RippleSurface } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { Image, StyleSheet, View } from 'react-native';

/** Shown instead of content that could not be loaded. */
export function Retry({ onPress }: { onPress: () => void }) {
  // The `alert` role lets screen readers announce the failure, which replaces the content without
  // any action by the player.
  return (
    <View style={styles.column}>
      <VXText role="alert" type={fontType.BC_14}>
        Couldn't load content
      </VXText>
      <RippleSurface accessibilityLabel="Retry" onPress={onPress} style={styles.button}>
        <Image source={platformImages.retry} style={styles.icon} />
        <VXText type={fontType.BC_16} weight={FONTS.semiBold}>
          Retry
        </VXText>
      </RippleSurface>
    </View>
  );
}

/**
 * `flexGrow` stretches the column over the free height of its parent, so the notice is centred
 * both on the whole screen and in the bottom sheet.
 */
const styles = StyleSheet.create({
  column: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(16),
    padding: normalize(24),
  },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(8),
    paddingVertical: normalize(10),
    paddingHorizontal: normalize(24),
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.16)',
    borderRadius: normalize(10),
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  icon: { width: normalize(14), height: normalize(14) },
});
