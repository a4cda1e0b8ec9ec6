/*
 * Turns the refusals in a verification reply into one text per card, where an empty text means no
 * error.
 */
import { getErrorReasonByCode } from '@kyc/engine/details';
import { DOCUMENTS, type DocumentMethod } from '@kyc/engine/documents';
import type { WorkflowVerification } from '@kyc/engine/gateway/workflow';
import type { VerifyErrors } from '@kyc/engine/statusRules';
import type { LandingConfig } from '@kyc/engine/uiConfig';

export const NO_ERRORS: VerifyErrors = { poa: '', poi: '', bank: '' };

export const hasErrors = (errors: VerifyErrors): boolean => Object.values(errors).some(Boolean);

/**
 * Returns an error text for each card whose document was refused. If there are several, the last
 * counts.
 */
export function readVerifyErrors(
  statusList: NonNullable<WorkflowVerification['statusList']>,
  config: Pick<LandingConfig, DocumentMethod>,
): VerifyErrors {
  // A copy is needed because the loop writes into it, while `NO_ERRORS` is also what `useWorkflow`
  // uses to clear its errors.
  const errors = { ...NO_ERRORS };
  for (const { code, errorDetails } of statusList) {
    const document = errorDetails?.documentType && DOCUMENTS[errorDetails.documentType];
    // Entries without a code or a known document are skipped. If no others exist, `hasErrors`
    // gives false.
    if (code && document?.method) {
      const { errorCodeMapping } = config[document.method];
      errors[document.category] = getErrorReasonByCode(code, errorCodeMapping) ?? '';
    }
  }
  return errors;
}
