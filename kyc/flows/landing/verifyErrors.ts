import { getErrorReasonByCode } from '@kyc/engine/details';
import type { WorkflowVerification } from '@kyc/engine/gateway/workflow';
import type { Category, VerifyErrors } from '@kyc/engine/statusRules';
import type { LandingConfig } from '@kyc/engine/uiConfig';
import { DocumentType } from '@kyc/engine/vocabulary';

export const NO_ERRORS: VerifyErrors = { poa: '', poi: '', bank: '' };

export const hasErrors = (errors: VerifyErrors): boolean => Object.values(errors).some(Boolean);

type Block = 'pan' | 'bank' | 'aadhar_lite' | 'driving_license' | 'voter';

const PLACES: Partial<Record<DocumentType, [Category, Block]>> = {
  [DocumentType.PAN]: ['poi', 'pan'],
  [DocumentType.BANK]: ['bank', 'bank'],
  [DocumentType.AADHAAR]: ['poa', 'aadhar_lite'],
  [DocumentType.DL]: ['poa', 'driving_license'],
  [DocumentType.VOTER]: ['poa', 'voter'],
};

/** A text for each card whose document stands in the way; of several, the last one. */
export function readVerifyErrors(
  statusList: NonNullable<WorkflowVerification['statusList']>,
  config: Pick<LandingConfig, Block>,
): VerifyErrors {
  const errors = { ...NO_ERRORS };
  for (const { code, errorDetails } of statusList) {
    const place = code && errorDetails?.documentType && PLACES[errorDetails.documentType];
    if (place) {
      const [category, block] = place;
      errors[category] = getErrorReasonByCode(code, config[block].errorCodeMapping) ?? '';
    }
  }
  return errors;
}
