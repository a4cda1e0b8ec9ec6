import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Text } from '@kyc/base/ui/Text';
import { CustomButtonComponent } from '@kyc/engine/ui/CustomButtonComponent';
import { Pressable, StyleSheet } from 'react-native';

interface FooterProps {
  /** Shown above the button. */
  errorText?: string;
  title: string;
  onPress: () => unknown;
  disabled?: boolean;
  /** Called for a press beside the button, or on the button while it is disabled. */
  onPressBeside?: () => void;
}

/** Footer with a button. It stays visible while the documents are scrolled. */
export function Footer({ errorText, title, onPress, disabled, onPressBeside }: FooterProps) {
  const { stroke } = useTheme().colors;
  return (
    <Pressable
      accessible={false}
      onPress={onPressBeside}
      style={[styles.footer, { borderColor: stroke }]}
    >
      {errorText ? (
        <Text color="errorRed" role="alert" style={styles.error} variant="h4Medium">
          {errorText}
        </Text>
      ) : null}
      <CustomButtonComponent
        buttonVariant="primaryButton"
        disabled={disabled}
        onPress={onPress}
        showLoader
        title={title}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  footer: { borderTopWidth: 1, padding: responsivePX(16) },
  error: { marginBottom: responsivePX(8), textAlign: 'center' },
});
