import { responsivePX } from '@kyc/base/theme/responsivePX';
import { CheckBox } from '@kyc/base/ui/CheckBox';
import { Text } from '@kyc/base/ui/Text';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface ConsentProps {
  message: string;
  isGivenAtFirst?: boolean;
  /**
   * Also called after the first render. Pass the same function on every render, because a new one
   * is called again with the current state.
   */
  onChange: (isGiven: boolean) => void;
  /** Shown after the message. */
  children?: ReactNode;
}

export function Consent({ message, isGivenAtFirst, onChange, children }: ConsentProps) {
  return (
    <View style={styles.row}>
      <CheckBox
        accessibilityLabel={message}
        containerStyle={styles.box}
        defaultCheck={isGivenAtFirst}
        onCheck={onChange}
      />
      <Text color="secondaryText" style={styles.message} variant="h4Regular">
        {children ? `${message} ` : message}
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: responsivePX(8) },
  // Aligns the box with the first line of the message.
  box: { marginTop: 1, marginHorizontal: 0 },
  message: { flex: 1 },
});
