/*
 * Draws one entry of the document list: a radio icon with the name, and below it an optional error
 * and an optional warning. It only displays what it is given and handles no presses itself.
 */
import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import type { ColorRole } from '@kyc/base/theme/theme';
import { Icon } from '@kyc/base/ui/Icon';
import { Text } from '@kyc/base/ui/Text';
import { useMinPoaConfig } from '@kyc/engine/kycState';
import { StyleSheet, View } from 'react-native';

interface DropDownOptionProps {
  text: string;
  isSelected: boolean;
  errorText?: string;
  warningText?: string;
  /**
   * Only fades the row with the icon and name. The messages lie outside that row, so the reason
   * for a disabled entry stays fully visible.
   */
  disabled: boolean;
}

export function DropDownOptionComponent({
  text,
  isSelected,
  errorText = '',
  warningText = '',
  disabled,
}: DropDownOptionProps) {
  const { selectedRadioOption, unselectedRadioOption } = useTheme().icons;
  // These icons are address strings from the configuration, which is why `MessageLine` wraps them
  // in `uri`, while the theme's radio icons are passed on as they are.
  const { errorExclamation, warningExclamation } = useMinPoaConfig().icons;
  return (
    <View style={styles.option}>
      <View style={[styles.row, disabled && styles.faded]}>
        <Icon src={isSelected ? selectedRadioOption : unselectedRadioOption} variant="xs" />
        <Text
          color={isSelected ? 'primary' : 'primaryText'}
          variant={isSelected ? 'h3Bold' : 'h3Regular'}
        >
          {text}
        </Text>
      </View>
      <MessageLine color="errorRed" icon={errorExclamation} text={errorText} />
      <MessageLine color="warningYellow" icon={warningExclamation} text={warningText} />
    </View>
  );
}

/**
 * Renders nothing for an empty text, so an entry without messages gets no stray icon or extra gap.
 */
function MessageLine({ text, icon, color }: { text: string; icon: string; color: ColorRole }) {
  return text ? (
    <View style={styles.row}>
      <Icon src={{ uri: icon }} variant="xxxs" />
      <Text color={color} style={styles.filling} variant="h5Regular">
        {text}
      </Text>
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  option: { gap: responsivePX(4), paddingVertical: responsivePX(10) },
  row: { flexDirection: 'row', alignItems: 'center', gap: responsivePX(8) },
  faded: { opacity: 0.3 },
  filling: { flex: 1 },
});
