import { createStateHolder, useHeld } from '@device/tools/stateHolder';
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

/** What the screens are configured with, by the kind of workflow that they belong to. */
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

/** The identity check of the player who is signed in, as its screens draw it. */
interface Check {
  workflow?: Workflow;
  /** The latest of each kind: a screen that lies below one of another workflow keeps its own. */
  configurations: Partial<Configurations>;
  /** The landing screen fetches its workflow again whenever this changes. */
  reloadMainScreen: number;
  /** Why an address document failed; the landing screen shows it once. */
  addressErrorMsg: string;
}

export const check = createStateHolder<Check>({
  configurations: {},
  reloadMainScreen: 0,
  addressErrorMsg: '',
});

// The texts are for everybody, and screens that are just closing still draw them.
session.onEnd(() => check.update({ workflow: undefined, addressErrorMsg: '' }));

export const workflowTypeOf = (workflow?: Workflow): WorkflowType =>
  workflow?.workflowConfigDetails.workflowConfigDetails.workflowType ?? PARALLEL_FLOW;

export const kindOf = (workflow?: Workflow): keyof Configurations =>
  KINDS[workflowTypeOf(workflow)];

/** What the configurations of all workflows have; empty before the first one. */
export const uiConfigOf = ({ workflow, configurations }: Check): UIConfig =>
  configurations[kindOf(workflow)] ?? {};

export const useCheck = (): Check => useHeld(check);

export const useUIConfig = (): UIConfig => uiConfigOf(useCheck());

function useConfiguration<Kind extends keyof Configurations>(kind: Kind): Configurations[Kind] {
  const configuration = useCheck().configurations[kind];
  if (!configuration) {
    throw new Error(`No workflow has brought the configuration "${kind}"`);
  }
  return configuration;
}

export const useLandingConfig = () => useConfiguration('landing');
/** The bank account has a workflow of its own, and a card on the landing screen. */
export const useBankConfig = (isCard: boolean) => useConfiguration(isCard ? 'landing' : 'bank');
export const useUpiConfig = () => useConfiguration('upi');
export const useMinPoiConfig = () => useConfiguration('minPoi');
export const useMinPoaConfig = () => useConfiguration('minPoa');
