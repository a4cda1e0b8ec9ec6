import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import { Pressable, StyleSheet } from 'react-native';
import { CustomButtonComponent } from '../ui/CustomButtonComponent';
import { KYCStatus } from '../vocabulary';
import { report } from './report';

interface VerifyButtonProps {
  title: string;
  kycStatus: KYCStatus;
  /** Of the latest try. */
  hasErrors: boolean;
  onPress: () => Promise<void>;
  /** Told with a press that the button doesn't take. */
  details: object;
}

/** Hands in all documents together, once there are all. */
export function VerifyButton({ title, kycStatus, hasErrors, onPress, details }: VerifyButtonProps) {
  const { stroke } = useTheme().colors;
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
      <CustomButtonComponent
        buttonVariant="primaryButton"
        disabled={!isEnabled}
        onPress={onPress}
        showLoader
        title={title}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  footer: { borderTopWidth: 1, padding: responsivePX(16) },
});
