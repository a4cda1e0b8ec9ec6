import { discardLeftovers } from '@device/files/discardFile';
import { openProductAnalytics, type ProductAnalytics } from '@device/services/productAnalytics';
import { addAuthInterceptor, addSessionInterceptor } from '@kyc/base/accessToken';
import { type ApiClient, createApiClient } from '@kyc/base/apiClient';
import { Bootstrap as BaseBootstrap, type BaseInitProps } from '@kyc/base/Bootstrap';
import { Env, ErrorType } from '@kyc/base/constants';
import { EventHandler, type EventHandlerConfig } from '@kyc/base/EventHandler';
import { onError as reportToBase } from '@kyc/base/log';
import { parseError } from '@kyc/base/parseError';
import { session } from '@kyc/base/session';
import {
  addHeadersInterceptor,
  addNetworkCheckInterceptor,
  addPerformanceInterceptors,
} from '@kyc/base/steps';
import { DEFAULT_CONTEXT as BASE_CONTEXT } from '@kyc/base/theme/context';
import { check, kindOf, uiConfigOf } from './check';
import {
  COMPLIANCE_SDK_BASE_URL,
  COMPLIANCE_SDK_STAGE_BASE_URL,
  COMPLIANCE_SDK_VERSION,
} from './constants';
import { SCREENS } from './screens';
import type { NavigationCallbacks, Workflow } from './types';
import type { UIConfig } from './uiConfig';

/** What the app starts the kit with. */
export interface InitProps extends BaseInitProps {
  /** Whether listeners hear of user events. */
  emitUserEvent: boolean;
  /** Of the engine's event log. */
  eventHandlerConfig?: EventHandlerConfig;
  /** Where user events go besides: a client that runs already, or the project to open one for. */
  mixpanel?: ProductAnalytics;
  mixpanelToken?: string;
}

/** What the app gave, and what has been learnt at the start. */
export type GlobalConfig = Partial<InitProps> & typeof BASE_CONTEXT & { isLoaded: boolean };

export const DEFAULT_CONTEXT: GlobalConfig = { ...BASE_CONTEXT, isLoaded: false };

/** Milliseconds after which no call to the gateway goes on, whatever its own limit. */
const DEFAULT_TIMEOUT = 60_000;

/** Runs the identity check, and answers what is asked between two draws; screens draw from `check`. */
export class Bootstrap {
  static readonly eventHandler = new EventHandler({ logKey: 'OSTRA_SDK_LOG_COMPLIANCE' });
  /** Those of the latest invocation. */
  static navigationCallbacks?: NavigationCallbacks;
  static #start?: Promise<void>;
  static #isInitialized = false;
  static #apiClient?: ApiClient;
  static #globalConfig?: GlobalConfig;
  static #screens: string[] = [SCREENS.ROOT];

  static isInitialized(): boolean {
    return Bootstrap.#isInitialized;
  }

  /** Who calls while a start is under way gets the outcome of that one. A failed one may be repeated. */
  static initialize(props: InitProps): Promise<void> {
    Bootstrap.#start ??= Bootstrap.#run(props);
    return Bootstrap.#start;
  }

  static async #run(props: InitProps): Promise<void> {
    const isSignedIn = session.createCurrentCheck();
    // No screen can be using a document yet.
    discardLeftovers();
    try {
      await BaseBootstrap.initialize(props);
      await Bootstrap.eventHandler.initialize(props.eventHandlerConfig, {
        complianceSDkVersion: COMPLIANCE_SDK_VERSION,
      });
      if (!BaseBootstrap.isInitialized() || !isSignedIn()) {
        throw new Error('Ostra-sdk initialization failed');
      }
      Bootstrap.#apiClient ??= openGateway(props.env);
      const config = { ...props, ...BaseBootstrap.globalConfig, isLoaded: true };
      Bootstrap.#globalConfig = config;
      Bootstrap.#isInitialized = true;
      void openAnalytics(config);
      reportStart(config);
    } finally {
      if (isSignedIn()) {
        Bootstrap.#start = undefined;
      }
    }
  }

  /** At sign-out: nothing of the user is left, and no answer to what he has sent is heard. */
  static terminateSdk(): void {
    session.end();
    Bootstrap.#start = undefined;
    Bootstrap.#isInitialized = false;
    Bootstrap.#globalConfig = DEFAULT_CONTEXT;
    Bootstrap.#screens = [SCREENS.ROOT];
    Bootstrap.navigationCallbacks = undefined;
  }

  static getGlobalConfig(): GlobalConfig {
    if (!Bootstrap.#globalConfig) {
      const error = new Error('Global config not set');
      reportToBase(error, error.message, ErrorType.FATAL);
      throw error;
    }
    return Bootstrap.#globalConfig;
  }

  /** The gateway's client; there is one from the first start on. */
  static getApiClient(): ApiClient {
    if (!Bootstrap.#apiClient) {
      throw new Error('The identity check has not been started');
    }
    return Bootstrap.#apiClient;
  }

  static onError(error: unknown, message: string, type: ErrorType): void {
    Bootstrap.eventHandler.emitErrorEvent(message, parseError(error), type);
  }

  static storeNavigationCallbacks(callbacks: NavigationCallbacks): void {
    Bootstrap.navigationCallbacks = callbacks;
  }

  static getWorkflow(): Workflow | undefined {
    return check.get().workflow;
  }

  /** A workflow that carries a UI configuration brings it into force. */
  static setWorkflow(workflow: Workflow): void {
    check.update({ workflow });
    const { uiConfig } = workflow.workflowConfigDetails.workflowConfigDetails;
    if (uiConfig) {
      Bootstrap.setUIConfig(uiConfig);
    }
  }

  static getUIConfig(): UIConfig {
    return uiConfigOf(check.get());
  }

  /** It has come with the current workflow. */
  static setUIConfig(config: UIConfig): void {
    const { workflow, configurations } = check.get();
    check.update({ configurations: { ...configurations, [kindOf(workflow)]: config } });
  }

  /** Screens say their names whenever they are drawn; user events tell the last two. */
  static pushScreen(name: string): void {
    if (name !== Bootstrap.getCurrentScreen()) {
      Bootstrap.#screens.push(name);
    }
  }

  static getCurrentScreen(): string {
    return Bootstrap.#screens.at(-1) ?? '';
  }

  static getFromScreen(): string {
    return Bootstrap.#screens.at(-2) ?? '';
  }

  static toggleReload(): void {
    check.update({ reloadMainScreen: check.get().reloadMainScreen + 1 });
  }

  static setAddressErrorMsg(addressErrorMsg: string): void {
    check.update({ addressErrorMsg });
  }

  static getAddressErrorMsg(): string {
    return check.get().addressErrorMsg;
  }

  static clearAddressErrorMsg(): void {
    Bootstrap.setAddressErrorMsg('');
  }
}

function openGateway(env: string): ApiClient {
  const address = env === Env.STAGE ? COMPLIANCE_SDK_STAGE_BASE_URL : COMPLIANCE_SDK_BASE_URL;
  const client = createApiClient(address, DEFAULT_TIMEOUT);
  addAuthInterceptor(client);
  addSessionInterceptor(client, BaseBootstrap.endSession);
  addHeadersInterceptor(client, { 'ostra-sdk-compliance-version': COMPLIANCE_SDK_VERSION });
  addNetworkCheckInterceptor(client, DEFAULT_TIMEOUT);
  addPerformanceInterceptors(client, Bootstrap.eventHandler);
  return client;
}

/** The check goes on without it when it can't be had. */
async function openAnalytics(config: GlobalConfig): Promise<void> {
  if (config.mixpanel || !config.mixpanelToken) {
    return;
  }
  try {
    const mixpanel = openProductAnalytics(config.mixpanelToken, { automaticEvents: false });
    await mixpanel.init();
    config.mixpanel = mixpanel;
    Bootstrap.eventHandler.emitInfoEvent('mixpanel initialized');
  } catch (error) {
    const message = `mixpanel initialization failed ${parseError(error).errorMsg}`;
    Bootstrap.onError(error, message, ErrorType.ERROR);
  }
}

function reportStart({ clientToken, mixpanel, mixpanelToken, ...config }: GlobalConfig): void {
  const message = `global config initialized by ${JSON.stringify(config)}`;
  Bootstrap.eventHandler.emitInfoEvent(JSON.stringify({ message, timestamp: Date.now() }));
}
