import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { BottomSheet } from '@platform/ui/BottomSheet';
import { CloseButton } from '@platform/ui/CloseIcon';
import { platformImages } from '@platform/ui/images';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

interface Props {
  /** The cross; without it there is none. */
  onClose?: () => void;
  /** By back and by a press beside the sheet. */
  onDismiss?: () => void;
  crossSide?: 'left' | 'right';
  children: ReactNode;
}

/** The dark sheet of everything that concerns the player's place. */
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
