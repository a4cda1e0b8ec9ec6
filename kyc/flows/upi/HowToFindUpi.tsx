/*
 * Shows one tab per payment app and, below the tabs, the instructions of the selected one. All
 * texts and icons come from the UI configuration, and the only state is the index of the selected
 * tab. The parent decides about visibility: the sheet and its button both just call `onClose`.
 */
import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { BaseModal } from '@kyc/base/ui/BaseModal';
import { Icon } from '@kyc/base/ui/Icon';
import { Breakline } from '@kyc/base/ui/layout';
import { Text } from '@kyc/base/ui/Text';
import { trackEvent } from '@kyc/engine/trackEvent';
import { CustomButtonComponent } from '@kyc/engine/ui/CustomButtonComponent';
import type { UpiConfig } from '@kyc/engine/uiConfig';
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

interface HowToFindUpiProps {
  visible: boolean;
  /**
   * Has to make `visible` false, because the sheet can't hide itself.
   */
  onClose: () => void;
  texts: UpiConfig['findUpiSection'];
}

/** Bottom sheet that explains where payment apps show the user's UPI id. */
export function HowToFindUpi({ visible, onClose, texts }: HowToFindUpiProps) {
  const { primary } = useTheme().colors;
  // An index into `texts.options`. It survives closing as long as the parent keeps this component
  // mounted, so the sheet opens again with the tab that was used last. If there is no option at
  // this index, no instructions are shown.
  const [selected, setSelected] = useState(0);
  // Comes after the hooks, so that their order is the same whether the sheet is visible or not.
  if (!visible) {
    return null;
  }
  return (
    <BaseModal onClose={onClose} style={styles.sheet} type="bottomsheet" visible>
      <Text accessibilityRole="header" style={styles.title} variant="h2Bold">
        {texts.header}
      </Text>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {texts.options.map(({ text, icon }, index) => {
          const isSelected = index === selected;
          return (
            <TouchableOpacity
              key={text}
              accessibilityLabel={text}
              accessibilityRole="tab"
              aria-selected={isSelected}
              onPress={() => {
                // Also sent when the user presses the tab that is already selected.
                trackEvent('UPI_HOWTOFINDUPI_VENDOROPTION_CLICKED', { option: text });
                setSelected(index);
              }}
              style={[styles.tab, isSelected && { borderColor: primary }]}
            >
              <Icon src={{ uri: icon }} variant="s" />
              <Text variant={isSelected ? 'h4Bold' : 'h4Medium'}>{text}</Text>
            </TouchableOpacity>
          );
        })}
      </View>
      <Breakline />
      {texts.options[selected]?.instructions.map(({ image, text }) => (
        <View key={text} style={styles.instruction}>
          <Icon src={{ uri: image }} variant="l" />
          <Text style={styles.filling} variant="h4Medium">
            {text}
          </Text>
        </View>
      ))}
      <CustomButtonComponent
        buttonVariant="secondaryButton"
        onPress={onClose}
        title={texts.ctaButton}
      />
    </BaseModal>
  );
}

/**
 * Every tab has a transparent bottom border of the same width, so selecting one changes only the
 * colour and doesn't move the content.
 */
const styles = StyleSheet.create({
  sheet: { gap: responsivePX(16), padding: responsivePX(16) },
  title: { marginRight: responsivePX(32) },
  tabs: { flexDirection: 'row', gap: responsivePX(8) },
  tab: {
    flex: 1,
    alignItems: 'center',
    gap: responsivePX(4),
    borderBottomWidth: 3,
    borderColor: 'transparent',
    paddingBottom: responsivePX(8),
  },
  instruction: { flexDirection: 'row', alignItems: 'center', gap: responsivePX(12) },
  filling: { flex: 1 },
});
