import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Text } from '@kyc/base/ui/Text';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { CustomButtonComponent } from '../ui/CustomButtonComponent';
import { KYCStatus } from '../vocabulary';
import { report } from './report';

interface VerifyButtonProps {
  title: string;
  kycStatus: KYCStatus;
  /** Of the latest try, on the cards. */
  hasErrors: boolean;
  /** Answers whether it has worked. */
  onPress: () => Promise<boolean>;
  /** What to say when it has not, and no card tells why. */
  failureText?: string;
  /** Told with a press that the button doesn't take. */
  details: object;
}

/** Hands in all documents together, once there are all. */
export function VerifyButton({
  title,
  kycStatus,
  hasErrors,
  onPress,
  failureText,
  details,
}: VerifyButtonProps) {
  const { stroke } = useTheme().colors;
  const [hasFailed, setFailed] = useState(false);
  const isEnabled = !hasErrors && kycStatus === KYCStatus.VALIDATED_ALL;
  const isOver = kycStatus === KYCStatus.COMPLETED || kycStatus === KYCStatus.IN_PROGRESS;
  if (isOver && !hasErrors) {
    return null;
  }
  return (
    <Pressable
      accessible={false}
      onPress={() => {
        report('VERIFY_KYC_BUTTON_CLICKED', { ...details, isButtonEnabled: isEnabled });
      }}
      style={[styles.footer, { borderColor: stroke }]}
    >
      {hasFailed && isEnabled && (
        <Text color="errorRed" role="alert" style={styles.failure} variant="h4Medium">
          {failureText}
        </Text>
      )}
      <CustomButtonComponent
        buttonVariant="primaryButton"
        disabled={!isEnabled}
        onPress={async () => {
          setFailed(false);
          setFailed(!(await onPress()));
        }}
        showLoader
        title={title}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  footer: { borderTopWidth: 1, padding: responsivePX(16) },
  failure: { marginBottom: responsivePX(8), textAlign: 'center' },
});
