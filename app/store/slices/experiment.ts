/*
 * Stores the experiment groups that the player belongs to, starting from built-in ones so that
 * readers find a group before the reply and after a failure. Either outcome ends the loading
 * state, and a sign-out starts it again.
 */
import type { SentAction } from '@platform/core/store';
import { EXPERIMENT_ACTIONS, GLOBAL_ACTIONS } from '../actions';

export interface ExperimentGroup {
  targetGroupName: string;
  experimentName?: string;
  isUserPresent?: boolean;
}

export interface ExperimentState {
  lobby_variant: ExperimentGroup;
  add_cash_packs: ExperimentGroup;
  /** True until the first group is known or the request has failed. Later groups are not stored. */
  loadingExperiment: boolean;
}

declare module '@platform/core/store' {
  interface ActionPayloads {
    UPDATE_EXPERIMENT: Record<string, ExperimentGroup>;
    STOP_EXPERIMENT_LOADING: undefined;
  }
}

const initialState: ExperimentState = {
  lobby_variant: { targetGroupName: 'expVariant' },
  add_cash_packs: { targetGroupName: 'default' },
  loadingExperiment: true,
};

export function experimentReducer(
  state: ExperimentState = initialState,
  action: SentAction,
): ExperimentState {
  switch (action.type) {
    case EXPERIMENT_ACTIONS.UPDATE_EXPERIMENT:
      // Spreads `initialState`, not `state`: a payload with only `add_cash_packs` sets
      // `lobby_variant` back to 'expVariant'. The flag comes last so that the payload can't
      // override it.
      return { ...initialState, ...action.payload, loadingExperiment: false };
    case EXPERIMENT_ACTIONS.STOP_EXPERIMENT_LOADING:
      return { ...state, loadingExperiment: false };
    case GLOBAL_ACTIONS.CLEAR_APP:
      return initialState;
    default:
      return state;
  }
}
