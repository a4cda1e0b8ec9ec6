import { createStateHolder, useStateHolder } from '@device/tools/stateHolder';
import { session } from '@kyc/base/session';
import type { Workflow, WorkflowType } from './types';
import type {
  BankWorkflowConfig,
  LandingConfig,
  MinPoaConfig,
  MinPoiConfig,
  UIConfig,
  UpiConfig,
} from './uiConfig';
import { PARALLEL_FLOW } from './vocabulary';

/** UI configurations, by kind of workflow. */
interface Configurations {
  landing: LandingConfig;
  bank: BankWorkflowConfig;
  upi: UpiConfig;
  minPoi: MinPoiConfig;
  minPoa: MinPoaConfig;
}

const KINDS = {
  PARALLEL: 'landing',
  SEQUENTIAL: 'landing',
  BANK: 'bank',
  UPI: 'upi',
  MIN_POI: 'minPoi',
  MIN_POA: 'minPoa',
} as const satisfies Record<WorkflowType, keyof Configurations>;

/** State of the signed-in user's identity check. */
interface Check {
  workflow?: Workflow;
  /**
   * The latest configuration of each kind. Screens of two workflows can be open one above the
   * other, so each kind has its own entry.
   */
  configurations: Partial<Configurations>;
  /**
   * Counts the returns to the landing screen. With its parameter `reload`, the screen then fetches
   * its workflow again.
   */
  reloadMainScreen: number;
  /** Error of an address document. The landing screen shows it once. */
  addressErrorMsg: string;
}

export const kycState = createStateHolder<Check>({
  configurations: {},
  reloadMainScreen: 0,
  addressErrorMsg: '',
});

// Keep the configurations: they contain no user data, and closing screens still render with them.
session.onEnd(() => kycState.update({ workflow: undefined, addressErrorMsg: '' }));

export const workflowTypeOf = (workflow?: Workflow): WorkflowType =>
  workflow?.workflowConfigDetails.workflowConfigDetails.workflowType ?? PARALLEL_FLOW;

export const configurationKindOf = (workflow?: Workflow): keyof Configurations =>
  KINDS[workflowTypeOf(workflow)];

/** Returns the configuration of the current workflow, or an empty object before the first one. */
export const uiConfigOf = ({ workflow, configurations }: Check): UIConfig =>
  configurations[configurationKindOf(workflow)] ?? {};

export const useKycState = (): Check => useStateHolder(kycState);

export const useUIConfig = (): UIConfig => uiConfigOf(useKycState());

function useConfiguration<Kind extends keyof Configurations>(kind: Kind): Configurations[Kind] {
  const configuration = useKycState().configurations[kind];
  if (!configuration) {
    throw new Error(`UI configuration "${kind}" is missing: no workflow of this kind was loaded`);
  }
  return configuration;
}

export const useLandingConfig = () => useConfiguration('landing');
/**
 * Configuration for bank accounts, which have a card on the landing screen and a workflow of their
 * own.
 */
export const useBankConfig = (isCard: boolean) => useConfiguration(isCard ? 'landing' : 'bank');
export const useUpiConfig = () => useConfiguration('upi');
export const useMinPoiConfig = () => useConfiguration('minPoi');
export const useMinPoaConfig = () => useConfiguration('minPoa');
