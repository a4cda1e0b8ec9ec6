import { discardLeftovers } from '@device/files/discardFile';
import { openProductAnalytics, type ProductAnalytics } from '@device/services/productAnalytics';
import { addAuthInterceptor, addSessionInterceptor } from '@kyc/base/accessToken';
import { type ApiClient, createApiClient } from '@kyc/base/apiClient';
import { Bootstrap as BaseBootstrap, type BaseInitProps } from '@kyc/base/Bootstrap';
import { Env, ErrorType } from '@kyc/base/constants';
import { EventHandler, type EventHandlerConfig } from '@kyc/base/EventHandler';
import {
  addHeadersInterceptor,
  addNetworkCheckInterceptor,
  addPerformanceInterceptors,
} from '@kyc/base/interceptors';
import { onError as reportToBaseLog } from '@kyc/base/log';
import { parseError } from '@kyc/base/parseError';
import { session } from '@kyc/base/session';
import { DEFAULT_CONTEXT as BASE_CONTEXT } from '@kyc/base/theme/context';
import {
  COMPLIANCE_SDK_BASE_URL,
  COMPLIANCE_SDK_STAGE_BASE_URL,
  COMPLIANCE_SDK_VERSION,
} from './constants';
import { discardOldPictures } from './interruptedUpload';
import { configurationKindOf, kycState, uiConfigOf } from './kycState';
import { SCREENS } from './screens';
import type { NavigationCallbacks, Workflow } from './types';
import type { UIConfig } from './uiConfig';

/** The app's settings for the KYC SDK. */
export interface InitProps extends BaseInitProps {
  /** Whether user events are passed to listeners and to the event log. */
  emitUserEvent: boolean;
  /** Settings of the engine's event log. */
  eventHandlerConfig?: EventHandlerConfig;
  /**
   * Analytics client that also receives the user events. If it is missing, a client is created for
   * the project with `mixpanelToken`.
   */
  mixpanel?: ProductAnalytics;
  mixpanelToken?: string;
}

/** The app's settings, with the theme and user data that were loaded at the start. */
export type GlobalConfig = Partial<InitProps> & typeof BASE_CONTEXT & { isLoaded: boolean };

export const DEFAULT_CONTEXT: GlobalConfig = { ...BASE_CONTEXT, isLoaded: false };

/**
 * Limit for each attempt of a call to the gateway, even if the call has a longer one of its own.
 */
const GATEWAY_TIMEOUT_MS = 60_000;

/**
 * Starts and ends the KYC SDK, and gives access to its API client, event log and current workflow.
 * Components should read the workflow through the hooks in kycState.ts, so that they render again
 * when it changes.
 */
export class Bootstrap {
  static readonly eventHandler = new EventHandler({ logKey: 'OSTRA_SDK_LOG_COMPLIANCE' });
  /** The app's callbacks for the latest identity check. */
  static navigationCallbacks?: NavigationCallbacks;
  static #start?: Promise<void>;
  static #isInitialized = false;
  static #apiClient?: ApiClient;
  static #globalConfig?: GlobalConfig;
  static #screens: string[] = [SCREENS.ROOT];

  static isInitialized(): boolean {
    return Bootstrap.#isInitialized;
  }

  /** Calls during a running start return its promise. After a failure the start can be repeated. */
  static initialize(props: InitProps): Promise<void> {
    Bootstrap.#start ??= Bootstrap.#run(props);
    return Bootstrap.#start;
  }

  static async #run(props: InitProps): Promise<void> {
    const isSignedIn = session.createCurrentCheck();
    try {
      // The start waits for the deletion, so no screen can be using the pictures yet.
      await Promise.all([BaseBootstrap.initialize(props), discardOldPictures()]);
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
      logStart(config);
    } finally {
      if (isSignedIn()) {
        Bootstrap.#start = undefined;
      }
    }
  }

  /**
   * Clears all data of the user, who is signing out. Callers get no reply to requests that are
   * still running.
   */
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
      reportToBaseLog(error, error.message, ErrorType.FATAL);
      throw error;
    }
    return Bootstrap.#globalConfig;
  }

  /**
   * API client of the gateway. Exists after the first successful start, and is kept after a
   * sign-out.
   */
  static getApiClient(): ApiClient {
    if (!Bootstrap.#apiClient) {
      throw new Error('No API client: the KYC SDK has not been started');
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
    return kycState.get().workflow;
  }

  /** Replaces the current workflow. If it contains a UI configuration, that is applied, too. */
  static setWorkflow(workflow: Workflow): void {
    kycState.update({ workflow });
    const { uiConfig } = workflow.workflowConfigDetails.workflowConfigDetails;
    if (uiConfig) {
      Bootstrap.setUIConfig(uiConfig);
    }
  }

  static getUIConfig(): UIConfig {
    return uiConfigOf(kycState.get());
  }

  /** Sets the configuration for the type of the current workflow, so call `setWorkflow` first. */
  static setUIConfig(config: UIConfig): void {
    const { workflow, configurations } = kycState.get();
    kycState.update({
      configurations: { ...configurations, [configurationKindOf(workflow)]: config },
    });
  }

  /** Adds a screen to the history. User events contain the latest two screens. */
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
    kycState.update({ reloadMainScreen: kycState.get().reloadMainScreen + 1 });
  }

  static setAddressErrorMsg(addressErrorMsg: string): void {
    kycState.update({ addressErrorMsg });
  }

  static getAddressErrorMsg(): string {
    return kycState.get().addressErrorMsg;
  }

  static clearAddressErrorMsg(): void {
    Bootstrap.setAddressErrorMsg('');
  }
}

// Pictures of documents must not stay on the phone for the next user.
session.onEnd(discardLeftovers);

function openGateway(env: string): ApiClient {
  const baseURL = env === Env.STAGE ? COMPLIANCE_SDK_STAGE_BASE_URL : COMPLIANCE_SDK_BASE_URL;
  const client = createApiClient(baseURL, GATEWAY_TIMEOUT_MS);
  addSessionInterceptor(client, BaseBootstrap.endSession);
  addHeadersInterceptor(client, { 'ostra-sdk-compliance-version': COMPLIANCE_SDK_VERSION });
  addNetworkCheckInterceptor(client, GATEWAY_TIMEOUT_MS);
  addPerformanceInterceptors(client, Bootstrap.eventHandler);
  // Installed last, so it runs first: the time limit starts after the wait for a new token.
  addAuthInterceptor(client);
  return client;
}

/** Creates an analytics client if the app has none. A failure is only logged. */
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

function logStart({ clientToken, mixpanel, mixpanelToken, ...config }: GlobalConfig): void {
  const message = `global config initialized by ${JSON.stringify(config)}`;
  Bootstrap.eventHandler.emitInfoEvent(JSON.stringify({ message, timestamp: Date.now() }));
}
