/*
 * Draws a bottom sheet with a title, a text and an optional icon. It keeps no open state: the
 * parent mounts it to show it and must unmount it in `onDismiss`, which is handed to both the
 * sheet and the close button.
 */
import type { PictureSource } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { BottomSheet } from '@platform/ui/BottomSheet';
import { CloseButton } from '@platform/ui/CloseIcon';
import { StyleSheet } from 'react-native';

export interface ModalContent {
  title: string;
  /**
   * When this is missing, the text element is still drawn, empty and with its top margin.
   */
  desc?: string;
  /**
   * When this is missing, the title takes up its space too, because it has `flex={1}`.
   */
  icon?: PictureSource;
}

interface Props {
  modalContent: ModalContent;
  onDismiss: () => void;
}

/** Bottom sheet that explains a kind of balance, such as deposits or winnings. */
export function WalletModal({ modalContent: { title, desc, icon }, onDismiss }: Props) {
  return (
    <BottomSheet onDismiss={onDismiss} style={styles.sheet}>
      <Row gap={normalize(10)}>
        {icon && <Image height={normalize(24)} source={icon} width={normalize(24)} />}
        <Text flex={1} fontSize={16} weight="semibold">
          {title}
        </Text>
        <CloseButton onPress={onDismiss} size={normalize(28)} />
      </Row>
      <Text color={COLORS.White7} fontSize={14} style={styles.text}>
        {desc}
      </Text>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: {
    padding: normalize(20),
    borderTopLeftRadius: normalize(16),
    borderTopRightRadius: normalize(16),
    backgroundColor: PALETTE.sheet,
  },
  text: { marginTop: normalize(12) },
});
