import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import type { ImageSourcePropType } from 'react-native';
import type { Store } from 'redux';
import { APP_TYPE, type AppType } from './constants';

export interface DynamicLinkConfig {
  domain: string;
  appLink?: string;
  appId: string;
  fallBackURL: string;
  paidFallBackURL?: string;
  bundleIdIos?: string;
  appStoreIdIos?: string;
  fallBackURLIos?: string;
  fallBackURLOther?: string;
}

export interface PlatformUrls {
  BASE_URL: string;
  HOST_URL: string;
  S3_URL: string;
  TERMS_CONDITIONS_URL: string;
  PRIVACY_POLICY_URL: string;
  FAIR_PLAY_POLICY_URL: string;
  TDS_POLICY_URL: string;
  GST_URL: string;
  RESPONSIBLE_GAMING_URL?: string;
  FAQ_URL?: string;
  CHAT_SUPPORT_URL?: string;
  IS_PROD_ENV: boolean;
  /** Whether this build is installed from a store. Only the free build of this app is. */
  IS_PLAYSTORE_APP?: boolean;
  /** URL of the app's own configuration file. Without this URL, the platform loads no such file. */
  APP_CONFIG_URL?: string;
}

export interface LoginConfig {
  logo?: ImageSourcePropType;
  logoWidth: number;
  topLogoWidth: number;
  logoAspectRatio: number;
  showTncCheckbox: boolean;
  truecallerConfig: { btnColor?: string; btnTextColor?: string };
  promotionalBarConfig: TrustBadges;
}

export interface TrustBadges {
  showIso?: boolean;
  showRNG?: boolean;
  showInstantWithDraw?: boolean;
  showNoBot?: boolean;
}

/**
 * Settings for the free build from the remote configuration. Untyped, because the server defines
 * them. Readers cast the fields they need.
 */
export type FreeAppConfig = Record<string, unknown>;

export interface PlatformConfig {
  appType: AppType;
  appName: string;
  bundleVersion: string;
  appMinimalIcon?: ImageSourcePropType;
  animatedAppLogo?: object;
  dynamicLinkConfig?: DynamicLinkConfig;
  supportEmail: string;
  /** The server's name and number for this app, by the bundle id of the installed package. */
  appTypeMapping: Record<string, { appType: string; appTypeId: number }>;
  useTestAppUpdateConfig: boolean;
  urls: PlatformUrls;
  loginConfig?: Partial<LoginConfig>;
  onLogout?: () => void;
  /**
   * Fetches the player's group in an experiment again, such as "KYC_EXP". Returns whether the
   * server replied.
   */
  refreshAppForType?: (type: string) => Promise<boolean>;
  /** Missing or null in the paid build. */
  freeAppConfig?: FreeAppConfig | null;
  googleServicesClientId?: string;
  homeRoute?: string;
  /** Returns whether a game is running that the player would lose by being signed out. */
  hasGameToLose?: () => boolean;
  mixpanelToken?: string;
}

export interface NavigationReference {
  readonly current: NavigationContainerRef<ParamListBase> | null;
}

const defaultConfig: LoginConfig = {
  logo: undefined,
  logoWidth: 150,
  topLogoWidth: 100,
  logoAspectRatio: 1.888,
  showTncCheckbox: true,
  truecallerConfig: { btnColor: '#481A85', btnTextColor: '#FFFFFF' },
  promotionalBarConfig: {
    showIso: true,
    showRNG: true,
    showInstantWithDraw: true,
    showNoBot: true,
  },
};

const defaultPlatformConfig: PlatformConfig = {
  appType: APP_TYPE.CASUAL,
  appName: 'RaraTarvine',
  bundleVersion: '',
  supportEmail: 'support@raratarvine.example',
  appTypeMapping: { 'com.kivora': { appType: 'app', appTypeId: 2 } },
  useTestAppUpdateConfig: false,
  urls: {
    BASE_URL: '',
    HOST_URL: '',
    S3_URL: '',
    TERMS_CONDITIONS_URL: '',
    PRIVACY_POLICY_URL: '',
    FAIR_PLAY_POLICY_URL: '',
    TDS_POLICY_URL: '',
    GST_URL: '',
    IS_PROD_ENV: false,
  },
  loginConfig: defaultConfig,
  onLogout: () => {},
};

/**
 * Holds what the app has registered with the platform: settings, URLs, callbacks, the store and the
 * navigation. The app calls `initialize` again whenever the remote configuration has changed, and each
 * call replaces all settings. So call the getters each time, not while a module loads.
 */
export class KivoraPlatform {
  static platformConfig: PlatformConfig = defaultPlatformConfig;
  static navigationRef: NavigationReference | undefined;
  static StoreInstance: Store | undefined;

  static initialize(config: PlatformConfig): void {
    KivoraPlatform.platformConfig = config;
  }

  static setNavigationRef(reference: NavigationReference): void {
    KivoraPlatform.navigationRef = reference;
  }

  static getnavigationRef(): NavigationReference | undefined {
    return KivoraPlatform.navigationRef;
  }

  static setStoreInstance(store: Store): void {
    KivoraPlatform.StoreInstance = store;
  }

  static getStoreInstance(): Store | undefined {
    return KivoraPlatform.StoreInstance;
  }

  static getAppType(): AppType {
    return KivoraPlatform.platformConfig.appType;
  }

  static getAppName(): string {
    return KivoraPlatform.platformConfig.appName;
  }

  static getBundleVersion(): string {
    return KivoraPlatform.platformConfig.bundleVersion;
  }

  static getAppMinimalIcon(): ImageSourcePropType | undefined {
    return KivoraPlatform.platformConfig.appMinimalIcon;
  }

  static getAnimatedAppLogo(): object | undefined {
    return KivoraPlatform.platformConfig.animatedAppLogo;
  }

  static getDynamicLinkConfig(): DynamicLinkConfig | undefined {
    return KivoraPlatform.platformConfig.dynamicLinkConfig;
  }

  static getAppTypeMapping(): PlatformConfig['appTypeMapping'] {
    return KivoraPlatform.platformConfig.appTypeMapping;
  }

  static getSupportEmail(): string {
    return KivoraPlatform.platformConfig.supportEmail;
  }

  static getGoogleSerivesClientId(): string | undefined {
    return KivoraPlatform.platformConfig.googleServicesClientId;
  }

  static getUrls(): PlatformUrls {
    return KivoraPlatform.platformConfig.urls;
  }

  static getLoginConfig(): LoginConfig {
    return { ...defaultConfig, ...KivoraPlatform.platformConfig.loginConfig };
  }

  static getOnLogoutCallback(): (() => void) | undefined {
    return KivoraPlatform.platformConfig.onLogout;
  }

  static getRefreshAppForType(): PlatformConfig['refreshAppForType'] {
    return KivoraPlatform.platformConfig.refreshAppForType;
  }

  static getFreeAppConfig(): FreeAppConfig | null | undefined {
    return KivoraPlatform.platformConfig.freeAppConfig;
  }

  static getUseTestAppUpdateConfig(): boolean {
    return KivoraPlatform.platformConfig.useTestAppUpdateConfig;
  }

  static getHomeRoute(): string | undefined {
    return KivoraPlatform.platformConfig.homeRoute;
  }

  static hasGameToLose(): boolean {
    return KivoraPlatform.platformConfig.hasGameToLose?.() ?? false;
  }
}
