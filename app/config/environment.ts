/*
 * Selects one of five fixed builds by name and derives the app's addresses and flags from it. The
 * choice is made once, while the module loads, so the exported constants don't change afterwards.
 * The builds share the host in `backendOrigin` and differ in socket path, bundle version and
 * flags.
 */
import { backendOrigin } from '@device/network/backendOrigin';
import { getDeviceInfo } from '@device/phone/deviceInfo';

const socketOrigin = backendOrigin.replace(/^http/, 'ws');

const prod = {
  BASE_URL: `${backendOrigin}/`,
  BASE_URL_SUB: 'prod',
  WS_URL: `${socketOrigin}/v2/lobby`,
  S3_URL: `${backendOrigin}/`,
  ENV: 'prod',
} as const;
/**
 * The fields after the spread replace those of `prod`, so their order matters. `BASE_URL` and
 * `S3_URL` stay the same.
 */
const stage = {
  ...prod,
  BASE_URL_SUB: 'stage',
  WS_URL: `${socketOrigin}/lobby`,
  ENV: 'stage',
} as const;
const paid = { BUNDLE_VERSION: '62', IS_FREE_APP: false } as const;
const free = { BUNDLE_VERSION: '44', IS_FREE_APP: true } as const;

const CONFIG = {
  PRIMARY_PROD: { ...prod, ...paid, SENTRY_ENV: 'PROD' },
  JENKINS_PROD: { ...prod, ...paid, SENTRY_ENV: 'PROD_LIVE' },
  PRIMARY_STAGE: { ...stage, ...paid, SENTRY_ENV: 'DEV' },
  FREE_PROD: { ...prod, ...free, SENTRY_ENV: 'FREE_PROD' },
  FREE_STAGE: { ...stage, ...free, SENTRY_ENV: 'FREE_DEV' },
} as const;

export function chooseEnvironment(name: string | undefined) {
  // The cast only satisfies the compiler. A missing name, or one without an entry such as `null`,
  // ends at `PRIMARY_PROD`.
  return CONFIG[name as keyof typeof CONFIG] ?? CONFIG.PRIMARY_PROD;
}

/** In development, the URL can select another build, for example with `?env=FREE_STAGE`. */
function requestedEnvironment(): string | undefined {
  const search = __DEV__ ? globalThis.location?.search : undefined;
  // With `||`, an empty `?env=` also falls back to the build's own variable.
  return (search && new URLSearchParams(search).get('env')) || process.env.EXPO_PUBLIC_APP_ENV;
}

export const Config = chooseEnvironment(requestedEnvironment());

export const { BASE_URL, S3_URL, SENTRY_ENV, WS_URL, IS_FREE_APP } = Config;
export const IS_STAGE_APP = Config.ENV === 'stage';
export const isProdEnv = Config.ENV === 'prod';

export const FRAUD_ENV = IS_STAGE_APP ? 'dev' : 'prod';
export const FRAUD_LOG = false;
export const SENTRY_DSN = process.env.EXPO_PUBLIC_SENTRY_DSN ?? '';

export const HOST_URL = backendOrigin;
/**
 * Only the terms and the privacy policy depend on the kind of app.
 */
const legalPages = IS_FREE_APP ? `${HOST_URL}/free` : `${HOST_URL}/app`;
export const TERMS_CONDITIONS_URL = `${legalPages}/terms-and-conditions/`;
export const PRIVACY_POLICY_URL = `${legalPages}/privacy-policy/`;
export const TDS_POLICY_URL = `${HOST_URL}/app/tds-policy/`;
export const FAQ_URL = `${HOST_URL}/app/faqs/`;
export const RESPONSIBLE_GAMING_URL = `${HOST_URL}/app/responsible-gaming/`;
export const RNG_CERTIFICATE_URL = `${HOST_URL}/app/rng-certificate/`;
export const FAIR_PLAY_URL = `${HOST_URL}/app/fair-play-policy/`;
export const GST_POLICY_URL = `${HOST_URL}/gst-policy`;
export const SUPPORT_EMAIL = 'support@raratarvine.example';

/** A "TEST" build opens the game table at once, with a sample game that needs no server. */
export const BUILD_ENV: 'TEST' | 'NORMAL' =
  process.env.EXPO_PUBLIC_BUILD_ENV === 'TEST' ? 'TEST' : 'NORMAL';
export const USE_TEST_UPDATE_CONFIG = false;

export function getBundleVersion(): string {
  return Config.BUNDLE_VERSION;
}

/** Returns the name of this release for crash reports. */
export function getReleaseName(): string {
  const { bundleId, appVersion } = getDeviceInfo();
  return `${bundleId}@${appVersion}+${Config.BUNDLE_VERSION}`;
}
