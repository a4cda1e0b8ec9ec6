import { lobbyImages } from '@app/assets/images';
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Image } from '../Image';
import { TouchableView } from '../TouchableView';
import { GTPopupModal } from './GTPopupModal';

interface Props {
  onClose: () => void;
  /** While false, neither the cross nor a press beside the sheet closes it. */
  isClosable?: boolean;
  sheetStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A sheet with a cross above its corner. */
export function ClosableSheet({ onClose, isClosable = true, sheetStyle, children }: Props) {
  return (
    <GTPopupModal
      backdropOpacity={0.85}
      onBackdropPress={isClosable ? onClose : undefined}
      columnStyle={[styles.sheet, sheetStyle]}
    >
      {isClosable && (
        <TouchableView accessibilityLabel="Close dialog" onPress={onClose} style={styles.close}>
          <Image source={lobbyImages.close} width={normalize(32)} height={normalize(32)} />
        </TouchableView>
      )}
      {children}
    </GTPopupModal>
  );
}

const styles = StyleSheet.create({
  sheet: { padding: normalize(24) },
  close: { position: 'absolute', top: -normalize(40), right: normalize(10), zIndex: 1 },
});
