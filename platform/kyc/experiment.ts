import type { KycExperiment } from '@platform/core/actions/profile';
import { KivoraPlatform } from '@platform/core/registry';
import { getPlatformState } from '@platform/core/store';
import { EventCategory, KycEvents } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { kycSettings } from './settings';

const group = (): KycExperiment | undefined =>
  getPlatformState().profileStore.kycExpData.newKycFlow;

/**
 * Whether the player is known to belong to those who see the identity kit, and not the pages before
 * it. Ask `ensureGroupLoaded` first where a "no" leads elsewhere.
 */
export function isOstraFlowEnabled(recordsExperiment = false): boolean {
  if (recordsExperiment) {
    initialEventsForKYC(group());
  }
  return group()?.targetGroupName === 'newKycFlow_exp_cohort';
}

export const isOstraModalEnabled = (): boolean =>
  isOstraFlowEnabled() && Boolean(kycSettings().modalEnabled);

/**
 * Answers whether it is known now where the player belongs. Without it, a call that failed at the
 * start would keep him from the kit until he signs in again.
 */
export async function ensureGroupLoaded(): Promise<boolean> {
  const isTold =
    group() !== undefined || (await KivoraPlatform.getRefreshAppForType()?.('KYC_EXP'));
  return isTold === true || group() !== undefined;
}

function initialEventsForKYC(experiment?: KycExperiment): void {
  const superProps = {
    ostraSDKExpPresence: experiment?.isUserPresent,
    ostraSDKFlow: kycSettings().parallelEnabledNew ? 'parallel' : 'sequential',
    ostraModalEnabled: kycSettings().modalEnabled,
    ...(experiment?.isUserPresent && { ostraSDKExpBucket: experiment.targetGroupName }),
  };
  const event = KycEvents.MPF_OSTRA_KYC_SDK_EXPERIMENT_INFO;
  trackAnalyticsEvent(EventCategory.KYC, event, {}, true, superProps);
}
