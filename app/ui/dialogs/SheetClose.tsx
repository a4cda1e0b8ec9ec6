/*
 * Places a labelled icon button outside the box of its parent, which therefore must not clip its
 * children.
 */
import { lobbyImages } from '@app/assets/images';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';
import { Image } from '../Image';
import { TouchableView } from '../TouchableView';

interface Props {
  label?: string;
  onPress?: () => void;
}

/** Close button above the right corner of a bottom sheet. */
export function SheetClose({ label = 'Close', onPress }: Props) {
  return (
    <TouchableView accessibilityLabel={label} onPress={onPress} style={styles.close}>
      <Image source={lobbyImages.close} width={normalize(32)} height={normalize(32)} />
    </TouchableView>
  );
}

/**
 * Moving up by 40 with an icon 32 high leaves a gap of 8 between the button and the sheet.
 */
const styles = StyleSheet.create({
  close: { position: 'absolute', top: -normalize(40), right: normalize(10), zIndex: 1 },
});
