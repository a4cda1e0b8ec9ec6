import { responsivePX } from '@kyc/base/theme/responsivePX';
import { CheckBox } from '@kyc/base/ui/CheckBox';
import { Text } from '@kyc/base/ui/Text';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface ConsentProps {
  message: string;
  isGivenAtFirst?: boolean;
  /** The same function at every draw: a new one is told the state again. */
  onChange: (isGiven: boolean) => void;
  /** After the message. */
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
  // In the middle of the first line.
  box: { marginTop: 1, marginHorizontal: 0 },
  message: { flex: 1 },
});
