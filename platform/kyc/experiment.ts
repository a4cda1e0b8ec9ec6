import type { KycExperiment } from '@platform/core/actions/profile';
import { KivoraPlatform } from '@platform/core/registry';
import { getPlatformState } from '@platform/core/store';
import { EventCategory, KycEvents } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { kycSettings } from './settings';

const group = (): KycExperiment | undefined =>
  getPlatformState().profileStore.kycExpData.newKycFlow;

/**
 * Returns whether the player is known to be in the group that uses the KYC SDK instead of the older
 * pages. Also false while the group is unknown: call `ensureGroupLoaded` first if the result
 * decides what opens.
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
 * Fetches the player's group if it is unknown, and returns whether it is known now. Otherwise a
 * request that failed at the start would keep the player from the KYC SDK until the next sign-in.
 */
export async function ensureGroupLoaded(): Promise<boolean> {
  const isKnown =
    group() !== undefined || (await KivoraPlatform.getRefreshAppForType()?.('KYC_EXP'));
  return isKnown === true || group() !== undefined;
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
