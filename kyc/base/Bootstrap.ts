import { addSessionInterceptor, fetchUserData } from './accessToken';
import { apiClient } from './api';
import { getConfigDetails } from './configuration';
import {
  CONFIG,
  Env,
  ErrorType,
  EVENT_CONSTANTS,
  SDK_NAME,
  SUBORD_ID,
  TENENT_ID,
  VERSION,
} from './constants';
import type { EventHandlerConfig } from './EventHandler';
import { switchToStage } from './endpoints';
import {
  addHeadersInterceptor,
  addNetworkCheckInterceptor,
  addPerformanceInterceptors,
} from './interceptors';
import { eventHandler, onError } from './log';
import { session } from './session';
import { DEFAULT_CONTEXT, NO_USER, type UserData } from './theme/context';
import type { Theme } from './theme/theme';
import { brandThemes } from './theme/themes';

/** The app's settings for the KYC SDK, as far as the base layer reads them. */
export interface BaseInitProps {
  /** The app's session id, which the SDK exchanges for an access token (accessToken.ts). */
  clientToken: string;
  /** Called when the server no longer accepts `clientToken`. The app then signs the user out. */
  onSessionEnd?: () => void;
  tenantId: number;
  subOrgId: number;
  /** Code of the app's brand, such as "VD". Selects the theme. */
  brandName: string;
  /** "Stage" switches to the stage servers until the app is closed. */
  env: string;
}

/**
 * Starts the base layer of the KYC SDK: loads its settings, the theme and the user data, and opens
 * the event log. The engine's Bootstrap calls it first.
 */
export class Bootstrap {
  /** The theme and the user data. All controls read them from this object. */
  static readonly globalConfig = DEFAULT_CONTEXT;
  static #lastInitProps?: BaseInitProps;
  static #start = Promise.resolve();
  static #isInitialized = false;
  static #hasInterceptors = false;
  static #removeHeaders = () => {};

  static isInitialized(): boolean {
    return Bootstrap.#isInitialized;
  }

  /**
   * Never rejects: `isInitialized` tells whether it succeeded. Another call with the same client
   * token starts nothing new, unless the start has failed or the user has signed out.
   */
  static initialize(props: BaseInitProps): Promise<void> {
    if (Bootstrap.#lastInitProps?.clientToken !== props.clientToken) {
      Bootstrap.#lastInitProps = props;
      Bootstrap.#isInitialized = false;
      Bootstrap.#start = Bootstrap.#run(props);
    }
    return Bootstrap.#start;
  }

  static async #run(props: BaseInitProps): Promise<void> {
    const { clientToken, tenantId, subOrgId, brandName, env } = props;
    // Another user may have signed in while this start was running.
    const isCurrent = () => Bootstrap.#lastInitProps === props;
    if (env === Env.STAGE) {
      apiClient.baseURL = switchToStage();
    }
    Bootstrap.#removeHeaders();
    Bootstrap.#removeHeaders = addHeadersInterceptor(apiClient, {
      'Init-Id': `${clientToken}-${Date.now()}`,
      [SDK_NAME]: VERSION,
    });
    try {
      await Bootstrap.#startLog();
      await Promise.all([
        Bootstrap.updateTheme(brandName),
        Bootstrap.updateUserData(clientToken, tenantId, subOrgId),
      ]);
      if (isCurrent()) {
        Bootstrap.#isInitialized = true;
        eventHandler.emitInfoEvent(EVENT_CONSTANTS.INIT_SUCCESS);
      }
    } catch (error) {
      if (isCurrent()) {
        Bootstrap.#lastInitProps = undefined;
        onError(error, EVENT_CONSTANTS.INIT_FAILED, ErrorType.FATAL);
      }
    }
  }

  static async #startLog(): Promise<void> {
    const { eventHandlerConfig } = await loadSdkConfig<{ eventHandlerConfig: EventHandlerConfig }>(
      CONFIG,
    );
    await eventHandler.initialize(eventHandlerConfig);
    if (!Bootstrap.#hasInterceptors) {
      Bootstrap.#hasInterceptors = true;
      addPerformanceInterceptors(apiClient, eventHandler);
      addNetworkCheckInterceptor(apiClient);
      addSessionInterceptor(apiClient, Bootstrap.endSession);
    }
  }

  /** Notifies the app that the session has ended. Only the app can sign the user out. */
  static readonly endSession = () => Bootstrap.#lastInitProps?.onSessionEnd?.();

  static forgetUser(): void {
    Bootstrap.#lastInitProps = undefined;
    Bootstrap.#isInitialized = false;
    Bootstrap.globalConfig.userData = NO_USER;
  }

  /**
   * Sets the brand's built-in theme at once, and the theme from the server as soon as it is loaded.
   */
  static async updateTheme(brandName: string): Promise<void> {
    const { globalConfig } = Bootstrap;
    globalConfig.theme = brandThemes[brandName] ?? globalConfig.theme;
    globalConfig.theme = await loadSdkConfig<Theme>(`${brandName}Theme`);
    eventHandler.emitInfoEvent(EVENT_CONSTANTS.THEME_UPDATED);
  }

  static async updateUserData(clientToken: string, tenantId: number, subOrgId: number) {
    Bootstrap.globalConfig.userData = await fetchUserData<UserData>(
      clientToken,
      tenantId,
      subOrgId,
    );
    eventHandler.emitInfoEvent(EVENT_CONSTANTS.USER_DATA_UPDATED);
  }
}

session.onEnd(Bootstrap.forgetUser);

const loadSdkConfig = <Details>(name: string) =>
  getConfigDetails<Details>(name, SDK_NAME, TENENT_ID, SUBORD_ID);
