import { mixpanelEvent } from '@app/config/analytics';
import { getExperimentDetails } from '@app/server/api';
import { EXPERIMENT_ACTIONS } from '@app/store/actions';
import { storedMemory } from '@app/store/playerMemory';
import { rootStore } from '@app/store/rootStore';
import type { ExperimentGroup } from '@app/store/slices/experiment';
import { setKycExpData } from '@platform/core/actions/profile';
import { dispatchAction, sendAction } from '@platform/core/store';
import { MixpanelEvents } from '../events';

export const EXPERIMENT = {
  LOBBY_VARIANT: 'lobby_variant',
  ADD_CASH_PACKS: 'add_cash_packs',
  OSTRA_KYC_EXP: 'newKycFlow',
} as const;
type ExperimentName = (typeof EXPERIMENT)[keyof typeof EXPERIMENT];

/**
 * Fetches the player's group in each experiment, and returns whether the server replied. The
 * `experiment` slice keeps only the first group that arrives. The lobby group is also saved on the
 * phone for the next start, and the KYC group in `profileStore`.
 */
export async function callExperimentApiAndSendEvent(
  names: readonly ExperimentName[],
): Promise<boolean> {
  const result = await getExperimentDetails(names);
  const groups = result.isError ? undefined : result.data?.data;
  for (const name of names) {
    const group = groups?.[name];
    if (group?.targetGroupName) {
      applyGroup(name, group);
    }
  }
  sendAction(EXPERIMENT_ACTIONS.STOP_EXPERIMENT_LOADING);
  return groups !== undefined;
}

function applyGroup(name: ExperimentName, group: ExperimentGroup): void {
  if (rootStore.getState().experiment.loadingExperiment) {
    sendAction(EXPERIMENT_ACTIONS.UPDATE_EXPERIMENT, { [name]: group });
  }
  const { experimentName = name, isUserPresent = false, targetGroupName } = group;
  const experiment = {
    expName: experimentName,
    isUserPresent,
    targetGroupName: `${experimentName}_${targetGroupName}`,
  };
  if (name === EXPERIMENT.LOBBY_VARIANT) {
    storedMemory.setLobbyExperiment(group);
  }
  if (name === EXPERIMENT.OSTRA_KYC_EXP) {
    dispatchAction(setKycExpData(name, experiment));
  }
  mixpanelEvent(MixpanelEvents.EXPERIMENT_API, experiment);
}

const EXPERIMENT_BY_TYPE: Readonly<Record<string, ExperimentName>> = {
  ADD_CASH_EXP: EXPERIMENT.ADD_CASH_PACKS,
  KYC_EXP: EXPERIMENT.OSTRA_KYC_EXP,
};

/** Fetches a group again for a screen of the platform. Returns whether the server replied. */
export async function refreshApp(type: string): Promise<boolean> {
  const name = EXPERIMENT_BY_TYPE[type];
  return name !== undefined && callExperimentApiAndSendEvent([name]);
}
