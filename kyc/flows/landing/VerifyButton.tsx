import { KYCStatus } from '@kyc/engine/vocabulary';
import { useState } from 'react';
import { Footer } from './Footer';
import { trackWithDocuments } from './trackWithDocuments';

interface VerifyButtonProps {
  title: string;
  kycStatus: KYCStatus;
  /** Whether the cards show errors of the latest submission. */
  hasErrors: boolean;
  /** Submits the documents. Returns false if that failed and no card shows an error. */
  onPress: () => Promise<boolean>;
  /** Data for the event of a press beside the button, or on the button while it is disabled. */
  details: object;
}

/**
 * Submits all documents together. Disabled until all mandatory documents are submitted, and while
 * the cards show errors.
 */
export function VerifyButton({ title, kycStatus, hasErrors, onPress, details }: VerifyButtonProps) {
  const [hasFailed, setFailed] = useState(false);
  const isEnabled = !hasErrors && kycStatus === KYCStatus.VALIDATED_ALL;
  const isSubmitted = kycStatus === KYCStatus.COMPLETED || kycStatus === KYCStatus.IN_PROGRESS;
  if (isSubmitted && !hasErrors) {
    return null;
  }
  return (
    <Footer
      disabled={!isEnabled}
      // While the button is disabled, the cards show the reason.
      errorText={
        hasFailed && isEnabled ? 'We could not send your documents. Please try again.' : undefined
      }
      onPress={async () => {
        setFailed(false);
        setFailed(!(await onPress()));
      }}
      onPressBeside={() => {
        trackWithDocuments('VERIFY_KYC_BUTTON_CLICKED', { ...details, isButtonEnabled: isEnabled });
      }}
      title={title}
    />
  );
}
