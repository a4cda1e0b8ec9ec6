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

/** What the configuration service holds for a key; brand and app type are part of its address. */
export interface ConfigEntry {
  config: unknown;
  /** The app's own value, in force before anything was fetched. */
  builtIn?: unknown;
  brand: string;
  appType: string;
}

/** Filled at the start by `ConfigQuorvan`; the order of the names is that of its requests. */
export const configEntries = new Map<string, ConfigEntry>();

function parse(text: string): unknown {
  try {
    return readJson(text);
  } catch {
    return undefined;
  }
}

let lastSwitch = { text: '', on: true };

/** The outside service can take all keys over, by a field of its own "app_config". */
function isConfigQuorvanEnabled(): boolean {
  const text = RemoteConfigService.getRemoteValue(remoteConfigConstants.APP_CONFIG);
  if (text !== lastSwitch.text) {
    const config = parse(text) as { isConfigQuorvanEnabled?: unknown } | undefined;
    lastSwitch = { text, on: Boolean(config?.isConfigQuorvanEnabled ?? true) };
  }
  return lastSwitch.on;
}

/**
 * The value of a key as it stands now. Any field may be missing, and a key without a value answers
 * an empty text, which has no fields either: give every field that you read a fallback.
 */
export function getConfig<Value extends object>(name: string): Partial<Value> {
  const value = isConfigQuorvanEnabled()
    ? configEntries.get(name)?.config || ''
    : (parse(RemoteConfigService.getRemoteValue(name)) ?? {});
  return value as Partial<Value>;
}
