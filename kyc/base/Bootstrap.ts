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
import { eventHandler, onError } from './log';
import { session } from './session';
import {
  addHeadersInterceptor,
  addNetworkCheckInterceptor,
  addPerformanceInterceptors,
} from './steps';
import { DEFAULT_CONTEXT, NO_USER, type UserData } from './theme/context';
import type { Theme } from './theme/theme';
import { brandThemes } from './theme/themes';

/** What the app starts the kit with, as far as this layer reads it. */
export interface BaseInitProps {
  /** The app's own credential for the gateways. */
  clientToken: string;
  /** The gateways no longer accept that. */
  onSessionEnd?: () => void;
  tenantId: number;
  subOrgId: number;
  /** Chooses the theme. */
  brandName: string;
  /** "Stage" for the stage services, for the rest of the process. */
  env: string;
}

/** Starts the layer under all others: its settings, its log, the theme, and who the user is. */
export class Bootstrap {
  /** Shared with all controls, which draw by it. */
  static readonly globalConfig = DEFAULT_CONTEXT;
  static #lastInitProps?: BaseInitProps;
  static #start = Promise.resolve();
  static #isInitialized = false;
  static #isMeasured = false;
  static #removeHeaders = () => {};

  /** Whether the latest start has succeeded. */
  static isInitialized(): boolean {
    return Bootstrap.#isInitialized;
  }

  /** Never fails, see `isInitialized`. It runs once for a client token, and again after a failure. */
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
    // Somebody else may have signed in meanwhile, whose start this no longer is.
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
    const { eventHandlerConfig } = await readOwn<{ eventHandlerConfig: EventHandlerConfig }>(
      CONFIG,
    );
    await eventHandler.initialize(eventHandlerConfig);
    if (!Bootstrap.#isMeasured) {
      Bootstrap.#isMeasured = true;
      addPerformanceInterceptors(apiClient, eventHandler);
      addNetworkCheckInterceptor(apiClient);
      addSessionInterceptor(apiClient, Bootstrap.endSession);
    }
  }

  /** Tells the app, which alone can sign the user out. */
  static readonly endSession = () => Bootstrap.#lastInitProps?.onSessionEnd?.();

  static forgetUser(): void {
    Bootstrap.#lastInitProps = undefined;
    Bootstrap.#isInitialized = false;
    Bootstrap.globalConfig.userData = NO_USER;
  }

  /** Shows the brand's built-in theme until the served one is there. */
  static async updateTheme(brandName: string): Promise<void> {
    const { globalConfig } = Bootstrap;
    globalConfig.theme = brandThemes[brandName] ?? globalConfig.theme;
    globalConfig.theme = await readOwn<Theme>(`${brandName}Theme`);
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

const readOwn = <Details>(name: string) =>
  getConfigDetails<Details>(name, SDK_NAME, TENENT_ID, SUBORD_ID);
