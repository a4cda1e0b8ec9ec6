import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { BottomSheet } from '@platform/ui/BottomSheet';
import { CloseButton } from '@platform/ui/CloseIcon';
import { platformImages } from '@platform/ui/images';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

interface Props {
  /** Called when the player taps the cross. Without this function there is no cross. */
  onClose?: () => void;
  /** Called for the back button, and for a tap outside the sheet. */
  onDismiss?: () => void;
  crossSide?: 'left' | 'right';
  children: ReactNode;
}

/** Dark bottom sheet for all dialogs of the location check. */
export function LocationSheet({ onClose, onDismiss, crossSide = 'right', children }: Props) {
  return (
    <BottomSheet onDismiss={onDismiss} style={styles.sheet}>
      <View style={styles.content}>
        <Image source={platformImages.fetchingLocation} style={styles.picture} />
        {children}
      </View>
      {onClose && (
        <View style={[styles.cross, { [crossSide]: normalize(16) }]}>
          <CloseButton onPress={onClose} size={normalize(32)} />
        </View>
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: {
    minHeight: normalize(250),
    borderTopLeftRadius: normalize(10),
    borderTopRightRadius: normalize(10),
    borderTopWidth: 1,
    borderColor: PALETTE.line,
    backgroundColor: PALETTE.sheet,
  },
  content: { alignItems: 'center', padding: normalize(24), paddingTop: normalize(32) },
  picture: { width: normalize(250), height: normalize(120), resizeMode: 'contain' },
  cross: { position: 'absolute', top: normalize(16) },
});
