import { PRODUCTION_ROOT, STAGE_ROOT } from '@kyc/base/endpoints';

/** Name under which the configuration server stores the UI configurations. */
export const COMPLIANCE_SDK_NAME = 'ostra-compliance-sdk';
export const COMPLIANCE_SDK_VERSION = '1.0.0';

export const COMPLIANCE_SDK_BASE_URL = `${PRODUCTION_ROOT}/gateway`;
export const COMPLIANCE_SDK_STAGE_BASE_URL = `${STAGE_ROOT}/gateway`;
