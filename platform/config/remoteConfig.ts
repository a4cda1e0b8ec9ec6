import { readJson } from '@device/tools/readJson';
import { RemoteConfigService } from './RemoteConfigService';

export const remoteConfigConstants = {
  PAYMENT_CONFIG_NEW: 'payment_config_new',
  ADD_CASH_NEW_AMOUNT_CONFIG: 'add_cash_new_amount_config',
  APP_CONFIG: 'app_config',
  APP_CONTENT: 'app_content',
  RESPONSIBLE_GAMING_CONFIG: 'responsible_gaming_config',
  REFERRAL_CONFIG: 'referral_config',
  REFERRAL_CONFIG_NEW_WALLET: 'referral_config_new_wallet',
  MY_GAMES_DROP_DOWN: 'mygames_dropdown',
  POLICY_UPDATES_PLATFORM_CONFIG: 'policyUpdatesPlatform_config',
  WITHDRAW_CONFIG: 'withdraw_config',
  TDS_CONFIG: 'tds_config',
  TRANSACTION_CONFIGS: 'transaction_configs',
  TRANSACTION_TAB_CONFIGS: 'transactionTab_configs',
  GIF_STORIES_CONFIG: 'gif_stories_config',
  VIDEO_COMMS_CONFIG: 'videoComms_config',
  ADD_CASH_OFFER_DETAILS_CONFIG: 'add_cash_offer_details_config',
  APP_UPGRADE_CONFIG: 'app_upgrade_config',
  WALLET_TDS_CONFIG: 'wallet_tds_config',
  API_RETRY_CONFIG: 'api_retry_config',
} as const;

/** Current value of one key. Brand and app type are part of the URL from which it is fetched. */
export interface ConfigEntry {
  config: unknown;
  /** Default that comes with the app, used until another value has been loaded. */
  builtIn?: unknown;
  brand: string;
  appType: string;
}

/** Values of all keys. `ConfigQuorvan` fills this map when the app starts. */
export const configEntries = new Map<string, ConfigEntry>();

function parse(text: string): unknown {
  try {
    return readJson(text);
  } catch {
    return undefined;
  }
}

let cachedSwitch = { text: '', on: true };

/**
 * Returns false if the external service has taken over all keys, by setting
 * `isConfigQuorvanEnabled` to false in its own "app_config".
 */
function isConfigQuorvanEnabled(): boolean {
  const text = RemoteConfigService.getRemoteValue(remoteConfigConstants.APP_CONFIG);
  if (text !== cachedSwitch.text) {
    const config = parse(text) as { isConfigQuorvanEnabled?: unknown } | undefined;
    cachedSwitch = { text, on: Boolean(config?.isConfigQuorvanEnabled ?? true) };
  }
  return cachedSwitch.on;
}

/**
 * Returns the current value of a key. Any of its fields may be missing, and a key without a value
 * returns an empty string, which has no fields. So use a fallback for each field, or call
 * `getSettings` instead.
 */
export function getConfig<Value extends object>(name: string): Partial<Value> {
  const value = isConfigQuorvanEnabled()
    ? configEntries.get(name)?.config || ''
    : (parse(RemoteConfigService.getRemoteValue(name)) ?? {});
  return value as Partial<Value>;
}
