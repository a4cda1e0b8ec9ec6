import { getConfig } from '@platform/config/remoteConfig';
import { navigate } from '@platform/core/navigation';
import { PlatformRoutes } from '@platform/core/routes';

interface KycConfig {
  ostraKycConfig?: { parallelEnabledNew?: boolean; modalEnabled?: boolean };
}

/** What a check is asked to verify, by name. */
export type KycRules = Record<string, { value: unknown; type: 'BOOLEAN' | 'INTEGER' | 'STRING' }>;

/** The first half of the names of the checks that exist in both flows. */
export function getEnabledOstraFlow(): 'PARALLEL_' | 'SEQUENTIAL_' {
  const { ostraKycConfig } = getConfig<KycConfig>('rara_app_config');
  return ostraKycConfig?.parallelEnabledNew ? 'PARALLEL_' : 'SEQUENTIAL_';
}

/** The identity kit is not part of the app yet, for nobody. */
export function isOstraFlowEnabled(_recordsExperiment = false): boolean {
  return false;
}

export function isOstraModalEnabled(): boolean {
  const { ostraKycConfig } = getConfig<KycConfig>('rara_app_config');
  return isOstraFlowEnabled() && Boolean(ostraKycConfig?.modalEnabled);
}

/**
 * Starts the identity check named by `event`. Until the check itself is part of the app, this leads
 * to the screen that players without it use; `_onComplete` is for the check to call.
 */
export function initOstraKycCheck(
  _event: string,
  _rules: KycRules,
  _withPopUp = false,
  _onComplete?: () => void,
): void {
  navigate(PlatformRoutes.KYC_UPDATE);
}
