/*
 * Puts the list of sharing methods into a closable bottom sheet that scrolls. It has no visibility
 * prop, so the parent opens it by mounting it and must unmount it in `onClose`.
 */
import { PALETTE } from '@device/views/palette';
import { normalize, SCREEN_HEIGHT } from '@platform/core/screen';
import { BottomSheet } from '@platform/ui/BottomSheet';
import { ScrollView, StyleSheet } from 'react-native';
import { FiveWaysToShare } from './FiveWaysToShare';

export function FiveWaysToShareModal({ onClose }: { onClose: () => void }) {
  return (
    <BottomSheet closable onDismiss={onClose} style={styles.sheet}>
      <ScrollView contentContainerStyle={styles.content} style={styles.scroll}>
        <FiveWaysToShare />
      </ScrollView>
    </BottomSheet>
  );
}

/**
 * The scroll area has a fixed height: 600 on a screen 800 high.
 */
const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: normalize(10),
    borderTopRightRadius: normalize(10),
    backgroundColor: PALETTE.sheet,
  },
  scroll: { height: SCREEN_HEIGHT * 0.75 },
  content: { padding: normalize(16) },
});
