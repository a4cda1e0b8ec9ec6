import { hideIdentity } from '@kyc/base/identityData';
import { Bootstrap } from './Bootstrap';
import { COMPLIANCE_SDK_VERSION } from './constants';
import { EVENT_CONSTANTS, type UserEventKey } from './events';

/**
 * Sends a user event. Personal data in `data` is masked; of long document and account numbers the
 * last four characters remain. The SDK's own fields (user, workflow, screens) replace fields of the
 * same name.
 */
export function trackEvent(key: UserEventKey, data: object = {}): void {
  const { emitUserEvent, mixpanel, userData } = Bootstrap.getGlobalConfig();
  const name = EVENT_CONSTANTS[key];
  const payload = {
    ...hideIdentity(data),
    ComplianceSdkVersion: COMPLIANCE_SDK_VERSION,
    ...userData,
    ...describeWorkflow(),
  };
  if (emitUserEvent) {
    Bootstrap.eventHandler.emitUserEvent(name, payload);
  }
  mixpanel?.track(name, { ...payload }).catch(() => {});
}

function describeWorkflow() {
  const { workflowDetails, workflowConfigDetails: config } = Bootstrap.getWorkflow() ?? {};
  return {
    workflowId: workflowDetails?.workflowId,
    workflowType: config?.workflowConfigDetails.workflowType,
    workflowConfigId: config && String(config.id),
    fromScreen: Bootstrap.getFromScreen(),
    toScreen: Bootstrap.getCurrentScreen(),
  };
}

export function trackSdkInitSuccess(): void {
  const message = { message: 'Compliance SDK Initialized', timestamp: Date.now() };
  Bootstrap.eventHandler.emitInfoEvent(JSON.stringify(message));
  trackEvent('INIT_SUCCESS');
}
