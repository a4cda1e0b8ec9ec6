/*
 * Shows the guidelines of a handbook in a bottom sheet: title, sample picture with caption, and
 * numbered instructions. The caller owns the visibility, so closing only calls closeModal, and the
 * sheet stays until openModal becomes false.
 */
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { BaseModal } from '@kyc/base/ui/BaseModal';
import { Text } from '@kyc/base/ui/Text';
import type { HandbookConfig } from '@kyc/engine/uiConfig';
import { Image, StyleSheet, View } from 'react-native';

interface GuidelinesModalProps {
  openModal: boolean;
  closeModal: () => void;
  /**
   * Only its guidelines are used here. The criteria are shown by Checklist.
   */
  guidelinesUIConfig: HandbookConfig;
}

/** Bottom sheet with a sample picture, and instructions for taking a good one. */
export function GuidelinesModal({
  openModal,
  closeModal,
  guidelinesUIConfig: { guidelines },
}: GuidelinesModalProps) {
  // Numbers come from the position in the list, starting at 1. The texts are the React keys, so no
  // instruction may occur twice.
  return (
    <BaseModal onClose={closeModal} style={styles.sheet} type="bottomsheet" visible={openModal}>
      <Text accessibilityRole="header" style={styles.title} variant="h2Bold">
        {guidelines.title}
      </Text>
      <Image source={{ uri: guidelines.sampleImage }} style={styles.picture} />
      <Text style={styles.caption} variant="p1Medium">
        {guidelines.sampleImageTile}
      </Text>
      {guidelines.instructions.map((text, index) => (
        <View key={text} style={styles.instruction}>
          <Text style={styles.number} variant="h4Medium">{`${index + 1}.`}</Text>
          <Text style={styles.filling} variant="h4Medium">
            {text}
          </Text>
        </View>
      ))}
    </BaseModal>
  );
}

/**
 * The fixed width of the number column lets all instructions start at the same edge, and wrapped
 * lines stay within the text column.
 */
const styles = StyleSheet.create({
  sheet: { padding: responsivePX(16), paddingBottom: responsivePX(20) },
  title: { marginRight: responsivePX(32) },
  picture: {
    width: responsivePX(328),
    height: responsivePX(204),
    marginTop: responsivePX(16),
    borderRadius: responsivePX(12),
  },
  caption: { marginVertical: responsivePX(8), textAlign: 'center', opacity: 0.4 },
  instruction: { flexDirection: 'row', marginTop: responsivePX(8) },
  number: { width: responsivePX(20) },
  filling: { flex: 1 },
});
