import { KYCStatus } from '@kyc/engine/vocabulary';
import { useState } from 'react';
import { Footer } from './Footer';
import { report } from './report';

interface VerifyButtonProps {
  title: string;
  kycStatus: KYCStatus;
  /** Of the latest try, on the cards. */
  hasErrors: boolean;
  /** Answers false for a failure of which no card tells. */
  onPress: () => Promise<boolean>;
  /** Told with a press that the button doesn't take. */
  details: object;
}

/** Hands in all documents together, once there are all. */
export function VerifyButton({ title, kycStatus, hasErrors, onPress, details }: VerifyButtonProps) {
  const [hasFailed, setFailed] = useState(false);
  const isEnabled = !hasErrors && kycStatus === KYCStatus.VALIDATED_ALL;
  const isOver = kycStatus === KYCStatus.COMPLETED || kycStatus === KYCStatus.IN_PROGRESS;
  if (isOver && !hasErrors) {
    return null;
  }
  return (
    <Footer
      disabled={!isEnabled}
      // Otherwise the cards tell why.
      errorText={
        hasFailed && isEnabled ? 'We could not send your documents. Please try again.' : undefined
      }
      onPress={async () => {
        setFailed(false);
        setFailed(!(await onPress()));
      }}
      onPressBeside={() => {
        report('VERIFY_KYC_BUTTON_CLICKED', { ...details, isButtonEnabled: isEnabled });
      }}
      title={title}
    />
  );
}
