/*
 * Lists the criteria of a handbook as bullet points, and below them a link that opens the
 * guidelines from the same handbook. Whether the sheet is open is kept here: the link sets it, and
 * GuidelinesModal resets it through closeModal. The criteria also serve as React keys, so they
 * must differ from one another.
 */
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Icon } from '@kyc/base/ui/Icon';
import { Text } from '@kyc/base/ui/Text';
import { BulletPointComponent } from '@kyc/engine/ui/BulletPointComponent';
import type { HandbookConfig } from '@kyc/engine/uiConfig';
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { GuidelinesModal } from './GuidelinesModal';

interface ChecklistProps {
  handbook: HandbookConfig;
  /**
   * Address of the image shown before the link text.
   */
  icon: string;
}

/** List of requirements for the picture, with a link to the guidelines. */
export function Checklist({ handbook, icon }: ChecklistProps) {
  // GuidelinesModal stays mounted and only gets this flag, so opening and closing never remove it
  // from the tree.
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.list}>
      {handbook.criteria.map((text) => (
        <BulletPointComponent key={text} bulletPoint={text} />
      ))}
      <TouchableOpacity
        accessibilityLabel={handbook.title}
        accessibilityRole="button"
        hitSlop={responsivePX(8)}
        onPress={() => setOpen(true)}
        style={styles.link}
      >
        <Icon src={{ uri: icon }} variant="xxs" />
        <Text color="primary" style={styles.underlined} variant="h4Regular">
          {handbook.title}
        </Text>
      </TouchableOpacity>
      <GuidelinesModal
        closeModal={() => setOpen(false)}
        guidelinesUIConfig={handbook}
        openModal={isOpen}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: responsivePX(8) },
  link: { flexDirection: 'row', alignItems: 'center', gap: responsivePX(8), marginTop: 2 },
  underlined: { textDecorationLine: 'underline' },
});
