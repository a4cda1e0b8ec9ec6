import { createOnScreenCheck } from '@device/screen/navigation';
import { getConfigDetails } from '@kyc/base/configuration';
import { session } from '@kyc/base/session';
import { Bootstrap, type InitProps } from './Bootstrap';
import { COMPLIANCE_SDK_NAME } from './constants';
import { getWorkflow } from './gateway/workflow';
import type { SdkScreen } from './sdkNavigation';
import { filterUserDocs } from './sequentialRules';
import type { EventParameters, NavigationCallbacks, WorkflowType } from './types';
import type { UIConfig } from './uiConfig';
import { RULE_NOT_SATISFIED, SEQUENTIAL_FLOW } from './vocabulary';

/** An action in the app that may require a verified identity, and the callbacks for the result. */
export interface Invocation {
  event: string;
  eventParams: EventParameters;
  navigationCallbacks: NavigationCallbacks;
  initProps: InitProps;
}

export type Finding =
  /** There is nothing to verify. */
  | { outcome: 'complete' }
  /** The gateway has refused the request, or the SDK could not be started. */
  | { outcome: 'abort' }
  | { outcome: 'open'; workflowType: WorkflowType; screen: SdkScreen };

const LANDING_SCREEN: SdkScreen = { screen: 'parallel_flow', params: { screen: 'main_screen' } };

const FIRST_SCREENS: Readonly<Record<WorkflowType, SdkScreen>> = {
  MIN_POI: { screen: 'min_poi', isSheet: true },
  MIN_POA: { screen: 'min_poa' },
  PARALLEL: LANDING_SCREEN,
  SEQUENTIAL: LANDING_SCREEN,
  BANK: { screen: 'bank_flow' },
  UPI: { screen: 'upi_flow' },
};

/**
 * Starts the SDK if necessary, asks the gateway what the user has to verify for an event, and loads
 * the texts for the first screen. Returns undefined if the gateway or the configuration server
 * didn't reply, or if the user has signed out or left the screen before the first screen can open.
 */
export async function findWorkflow(invocation: Invocation): Promise<Finding | undefined> {
  const { event, eventParams, navigationCallbacks, initProps } = invocation;
  const isOnScreen = createOnScreenCheck();
  const isSignedIn = session.createCurrentCheck();
  if (!Bootstrap.isInitialized()) {
    try {
      await Bootstrap.initialize(initProps);
    } catch {
      return isSignedIn() ? { outcome: 'abort' } : undefined;
    }
  }
  Bootstrap.storeNavigationCallbacks(navigationCallbacks);
  const reply = await getWorkflow(event, eventParams);
  if (!reply) {
    return undefined;
  }
  if (reply.status.code === RULE_NOT_SATISFIED) {
    return { outcome: 'complete' };
  }
  const workflow = reply.data;
  if (reply.status.code !== 200 || !workflow) {
    return { outcome: 'abort' };
  }
  const { workflowUiConfigKey = '', workflowConfigDetails } = workflow.workflowConfigDetails;
  const uiConfig = await getConfigDetails<UIConfig>(
    workflowUiConfigKey,
    COMPLIANCE_SDK_NAME,
    initProps.tenantId,
    initProps.subOrgId,
  ).catch(() => undefined);
  if (!uiConfig || !isSignedIn() || !isOnScreen()) {
    return undefined;
  }
  const { workflowType } = workflowConfigDetails;
  Bootstrap.setWorkflow(workflowType === SEQUENTIAL_FLOW ? filterUserDocs(workflow) : workflow);
  Bootstrap.setUIConfig(uiConfig);
  const screen = FIRST_SCREENS[workflowType];
  return screen ? { outcome: 'open', workflowType, screen } : { outcome: 'complete' };
}
